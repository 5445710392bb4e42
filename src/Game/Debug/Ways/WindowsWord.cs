using Client.Scenes.Menus;

namespace Sixfold.Game.Debug;

/// <summary>How many windows a player has to close before they can play.</summary>
internal static class WindowsWord
{
    private const string Key = "windows";
    /// <summary>Greetings and dialogs over a menu. Not lessons, which teach something, and not a quest's level, which closes with its gift.</summary>
    private static readonly string[] Kinds = ["LoginBonus_Daily", "LoginBonus_Limited", "LoginBonus_Beginner", "Menus_Dialog", "Menus_ItemDialog"];

    [ScriptWord("windows", "[MOST]: counts the windows that the player has to close from now on; with a number, fails if there were more")]
    private static IEnumerator Windows(ScriptPlayer p, ScriptLine line)
    {
        if (line.Args.Length == 0)
        {
            var opened = new List<string>();
            p.Notes[Key] = opened;
            WayIn.Opening = name =>
            {
                if (Kinds.Any(kind => name.StartsWith(kind, StringComparison.Ordinal))) opened.Add(name);
            };
            yield break;
        }

        var seen = (List<string>)p.Notes[Key]!;
        p.Print($"windows to close: {seen.Count}");
        if (seen.Count > line.Float(0)) throw new ScriptFailure($"there were {seen.Count} windows to close: {string.Join(", ", seen)}");
    }
}
