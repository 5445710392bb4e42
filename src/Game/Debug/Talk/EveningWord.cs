using System.Globalization;
using Server.Common;

namespace Sixfold.Game.Debug;

/// <summary>The end of a player's day. The evening before is kept in the player's folder, so that a month can be played in several scripts.</summary>
internal static class EveningWord
{
    private const int MostNames = 6;

    private static string Diary => Path.Combine(Loop.Host.DataFolder, "evening.txt");

    [ScriptWord("evening", "DAY: prints what the player has and what is new since the evening before, and fails if nothing is")]
    public static IEnumerator Evening(ScriptPlayer p, ScriptLine line)
    {
        if (gv.Instance?.My is not { } my) throw new ScriptFailure("nobody has logged in");
        var (now, before) = (PlayerText.Lines(gv.Instance), File.Exists(Diary) ? File.ReadAllLines(Diary) : []);
        string[] fresh = [.. PlayerText.Changes(before, now).Where(change => change[0] == '+').Select(change => change[2..].Split(' ', '.')[0]).Distinct()];
        if (fresh.Length == 0) throw new ScriptFailure("nothing has happened on this day");
        File.WriteAllLines(Diary, now);
        var cards = gv.Instance.UserCardList?.Sum(card => card.Count) ?? 0;
        var news = string.Join(", ", fresh.Take(MostNames)) + (fresh.Length > MostNames ? $" and {fresh.Length - MostNames} more" : "");
        p.Print(string.Create(
            CultureInfo.InvariantCulture,
            $"evening {line.Rest}: {cards} cards, {my.TotalGem} gems, grade {my.Fg}, rank {my.Rank}; new: {news}; {Clock.SinceStart / 60:0} minutes"));
        yield break;
    }
}
