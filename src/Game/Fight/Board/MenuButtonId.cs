namespace Client.Scenes.Fight;

/// <summary>Every button of the fight's screens. The names of zones end in the side's number.</summary>
public enum MenuButtonId
{
    None = 0, Next = 1, OpenMenu = 2, ExitMenu = 3, Camera = 4, AutoMode = 5, Drawer = 6, DrawerFrame = 7, Library1 = 11, DropZone1 = 12, DamageZone1 = 13,
    BindZone1 = 14, SoulZone1 = 15, ViewMode = 20, Library2 = 21, DropZone2 = 22, DamageZone2 = 23, BindZone2 = 24, SoulZone2 = 25, TriggerInfo = 30,
    FS = 101, AbilityActivate = 601, ActivatableMenu = 602, Decide = 1001, Cancel = 1002, Exit = 1009, Settings = 1101, LogViewer = 1102, GiveUp = 1103,
    LogInfo = 1111, FirstOption = 1201, SecondOption = 1202, Emotion = 1301, Emote_Final = 1302, Emote_Greeting = 1303, Emote_Praise = 1304,
    Emote_Think = 1305, Emote_Surprise = 1306, Emote_ButtonStart = 1302, Emote_ButtonEnd = 1306, Save = 9001, Disconnect = 9002, OpenDebug = 9901,
}
