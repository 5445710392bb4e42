using Server.Common;

namespace Sixfold.Game.Debug;

/// <summary>What a step has cost the player, and what it has brought.</summary>
internal static class PurseWord
{
    [ScriptWord("purse", "[unchanged]: prints what has changed for the player since the last purse; 'unchanged' fails if anything has")]
    public static IEnumerator Purse(ScriptPlayer p, ScriptLine line)
    {
        var player = gv.Instance;
        if (player == null || player.My == null) throw new ScriptFailure("nobody has logged in");
        // Each login brings another session.
        string[] now = [.. PlayerText.Lines(player).Where(line => !line.StartsWith("SessionId ", StringComparison.Ordinal))];
        var before = p.Notes.GetValueOrDefault("purse") as string[] ?? now;
        p.Notes["purse"] = now;
        var changes = string.Join("\n  ", PlayerText.Changes(before, now));
        if (changes != "" && line.Rest == "unchanged") throw new ScriptFailure("this has changed:\n  " + changes);
        p.Print("  " + (changes == "" ? "nothing has changed" : changes));
        yield break;
    }
}
