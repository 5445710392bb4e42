using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Asks whether to open a new table or to join another player's.</summary>
public sealed class LayerFightReceptionFriendFightDialog : LayerMenuDialogBase
{
    public static Answer Open(StateStack s, IOpener from) => WayIn.Dialog<LayerFightReceptionFriendFightDialog>(s, from, "FightReception_FriendFightDialog");

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        // The first button is the least conspicuous one.
        SetButton(
            GameData.GetLocalizedText("FRIENDS_TABLE_NOT_NOW") + "@2",
            GameData.GetLocalizedText("FRIENDS_TABLE_NEW") + "@0",
            GameData.GetLocalizedText("FRIENDS_TABLE_NUMBER") + "@1");
        BackKeyId = DialogButtonId.Button3;
        Open();
    }
}

public enum RoomJoinDialogButtonId { None = 0, Entry = 1, Watching = 2, Cancel = 3 }

/// <summary>Asks for a table's number, and whether to sit down or to watch.</summary>
public sealed class LayerFightReceptionRoomJoinDialog : LayerMenuButtonsDialog<RoomJoinDialogButtonId>
{
    [Scene] private TextField? _inputField;

    /// <summary>The answer's choice is a <see cref="RoomJoinDialogButtonId"/>, its text the number.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="typed">The number that was typed before and didn't work.</param>
    public static Answer Open(StateStack s, IOpener from, string typed) =>
        WayIn.Dialog<LayerFightReceptionRoomJoinDialog>(s, from, "FightReception_RoomJoinDialog", typed);

    /// <param name="argv">Answer, camera, the number that was typed before.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _inputField?.Text = argv?.ElementAtOrDefault(2) as string ?? "";
        Open();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        var button = Clicked.Id;
        if (button == RoomJoinDialogButtonId.None) return StateStackResult.Yield;
        SoundManager.PlayCommon(button == RoomJoinDialogButtonId.Cancel ? "cancel" : "decide_small");
        if (button != RoomJoinDialogButtonId.Cancel && Result != null)
            (Result.ResultDialogSelectId, Result.ResultInputDialogText) = ((int)button, _inputField?.Text ?? "");
        Close(s);
        return StateStackResult.Yield;
    }
}
