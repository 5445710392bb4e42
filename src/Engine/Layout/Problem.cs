namespace Sixfold.Engine;

/// <summary>A mistake in a text file of the content, for the person who will read it at midnight.</summary>
public readonly record struct Problem(string File, int Line, string Text)
{
    public override string ToString() => $"{File}:{Line}: {Text}";

    /// <summary>"; did you mean 'button'?", or nothing when no known word is close.</summary>
    public static string Near(string word, IEnumerable<string> known)
    {
        var best = known.Distinct().Select(k => (Word: k, Away: Distance(word.ToLowerInvariant(), k.ToLowerInvariant()))).OrderBy(k => k.Away).FirstOrDefault();
        return best.Word != null && best.Away <= Math.Max(1, word.Length / 3) ? $"; did you mean '{best.Word}'?" : "";
    }

    /// <summary>Letters to add, drop, change or swap.</summary>
    private static int Distance(string a, string b)
    {
        var d = new int[a.Length + 1, b.Length + 1];
        for (var i = 0; i <= a.Length; i++)
            for (var j = 0; j <= b.Length; j++)
            {
                if (i == 0 || j == 0)
                {
                    d[i, j] = i + j;
                    continue;
                }

                d[i, j] = Math.Min(Math.Min(d[i - 1, j], d[i, j - 1]) + 1, d[i - 1, j - 1] + (a[i - 1] == b[j - 1] ? 0 : 1));
                if (i > 1 && j > 1 && a[i - 1] == b[j - 2] && a[i - 2] == b[j - 1]) d[i, j] = Math.Min(d[i, j], d[i - 2, j - 2] + 1);
            }

        return d[a.Length, b.Length];
    }
}
