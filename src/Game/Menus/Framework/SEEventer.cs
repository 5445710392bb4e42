using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Sounds at moments of a clip.</summary>
public sealed class SEEventer : Component
{
    /// <param name="str">A cue of the common sheet, or "sheet,cue".</param>
    [SceneCall]
    public void OnPlaySE(string str)
    {
        if (str.Split(',') is [var sheet, var cue, ..]) SoundManager.Play(sheet, cue);
        else SoundManager.PlayCommon(str);
    }
}
