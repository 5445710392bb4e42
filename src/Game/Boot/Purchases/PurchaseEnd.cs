namespace Client.Scripts.IAP;

/// <summary>Stops a purchase at a certain step, as if the program had ended there. Scripts then use <c>crash</c>.</summary>
public static class PurchaseEnd
{
    private static readonly string[] Steps = ["", "", "paid", "reported", "confirmed"];
    private static readonly PerWorld<int> At = new(() => 0);
    private static readonly PerWorld<bool> Gone = new(() => false);

    /// <summary>The purchase has stopped there: none of it continues.</summary>
    public static bool IsGone => Gone.Value;

    public static bool Comes(int step) => step == At.Value && (Gone.Value = true);

    [ScriptWord("purchase", "paid|reported|confirmed: the next purchase stops at this step, until the program has crashed")]
    public static IEnumerator Purchase(ScriptPlayer p, ScriptLine line)
    {
        At.Value = Array.IndexOf(Steps, line.Arg(0));
        if (At.Value < 0) throw new ScriptFailure($"a purchase gets no further than {string.Join(", ", Steps[2..])}");
        yield break;
    }
}
