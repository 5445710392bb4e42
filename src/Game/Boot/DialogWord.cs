namespace Sixfold.Game.Boot;

internal static class DialogWord
{
    [ScriptWord("dialog", "PRESET [VALUE…]: opens a dialog from the tables")]
    public static IEnumerator Run(ScriptPlayer p, ScriptLine line)
    {
        if (SystemUI.Dialog(line.Arg(0), [.. line.Args[1..]], null) == null) throw new ScriptFailure("there is no such dialog");
        yield return null;
    }
}
