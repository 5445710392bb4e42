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
        var now = PlayerText.Lines(player);
        var before = p.Notes.GetValueOrDefault("purse") as string[] ?? now;
        p.Notes["purse"] = now;
        var changes = string.Join("\n  ", PlayerText.Changes(before, now));
        if (changes != "" && line.Rest == "unchanged") throw new ScriptFailure("this has changed:\n  " + changes);
        p.Print("  " + (changes == "" ? "nothing has changed" : changes));
        yield break;
    }
}
