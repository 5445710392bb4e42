using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>An area that plays a sound when it is tapped.</summary>
public sealed class ClickableContent : Component, IClick
{
    /// <summary>A cue of the common sheet.</summary>
    [Scene] public string CueName = "";

    public void OnClick(PointerEvent e) => SoundManager.PlayCommon(CueName);
}
