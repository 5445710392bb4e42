namespace Client.Scenes.Menus;

/// <summary>An area that sounds when it is tapped.</summary>
public sealed class ClickableContent : Component
{
    [Scene] public string CueName = "";
}
