namespace Client.Scenes.Menus;

/// <summary>How the lamp burns at noon, in the evening or at night. Below it hangs what one then sees in the window.</summary>
public sealed class RoomHour : Component
{
    [Scene] public float Everywhere, Strength;
}
