namespace Client.Scenes.DebugMenu;

internal static class DebugWord
{
    [ScriptWord("debug", ": from now on the game runs as if started with --debug")]
    public static IEnumerator Debug(ScriptPlayer p, ScriptLine line)
    {
        Device.Debug = true;
        yield break;
    }
}
