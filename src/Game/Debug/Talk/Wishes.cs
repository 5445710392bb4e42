namespace Sixfold.Game.Debug;

/// <summary>Arguments for calls: mostly ones that a screen would send, now and then nonsense.</summary>
public static class Wishes
{
    private const float Nonsense = 0.1f;

    private static readonly long[] Silly = [0, -1, 1, long.MinValue, long.MaxValue, int.MaxValue, 999_999_999, 11_999_999_999];
    private static readonly string[] SillyTexts = ["", " ", "'; DROP TABLE account; --", "\"}\\", "ünïcødé ✂", new('x', 500)];

    private static bool IsSilly => Chance.Decide.Float() < Nonsense;

    /// <summary>Usually one of these.</summary>
    public static long Of(IEnumerable<long>? sensible) =>
        sensible?.ToArray() is { Length: > 0 } ids && !IsSilly ? Chance.Decide.Pick(ids) : Chance.Decide.Pick(Silly);

    /// <summary>Usually a number from 1 on.</summary>
    public static int Number(int most) => IsSilly ? (int)Chance.Decide.Pick(Silly) : Chance.Decide.Int(1, most + 1);

    public static string Text(params string[] sensible) => Chance.Decide.Pick(IsSilly ? SillyTexts : sensible);
}
