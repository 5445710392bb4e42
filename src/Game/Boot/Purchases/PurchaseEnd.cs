namespace Client.Scripts.IAP;

/// <summary>A purchase that gets only so far, as if the program had ended there. Scripts let it follow by <c>crash</c>.</summary>
public static class PurchaseEnd
{
    private static readonly string[] Steps = ["", "", "paid", "reported", "confirmed"];
    private static readonly PerWorld<int> At = new(() => 0);
    private static readonly PerWorld<bool> Gone = new(() => false);

    /// <summary>The purchase has ended there: nothing of it goes on.</summary>
    public static bool IsGone => Gone.Value;

    public static bool Comes(int step) => step == At.Value && (Gone.Value = true);

    [ScriptWord("purchase", "paid|reported|confirmed: the next one gets only so far, until the program has crashed")]
    public static IEnumerator Purchase(ScriptPlayer p, ScriptLine line)
    {
        At.Value = Array.IndexOf(Steps, line.Arg(0));
        if (At.Value < 0) throw new ScriptFailure($"a purchase gets no further than {string.Join(", ", Steps[2..])}");
        yield break;
    }
}
