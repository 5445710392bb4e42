namespace Client.Scenes.Menus;

internal static class GreetWord
{
    private const int Patience = 3600;

    [ScriptWord("greet", ": skips the day's hellos, however many there are, until the home screen is there")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        for (var frames = 0; Director.SceneFrames.LastOrDefault()?.TickLayer is not LayerHomeTop; frames++)
        {
            if (frames > Patience) throw new ScriptFailure("home isn't there");
            (Director.SceneFrames.LastOrDefault()?.TickLayer as LayerLoginBonusShowBase)?.OnClickedButton($"{LayerLoginBonusShowBaseButtonId.Skip}");
            yield return null;
        }
    }
}
