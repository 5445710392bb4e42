namespace Client.Scenes.Menus;

/// <summary>How the lamp burns at noon, in the evening or at night. Its children are what the window shows then.</summary>
public sealed class RoomHour : Component
{
    [Scene] public float Everywhere, Strength;
}
