using System.Text.RegularExpressions;

namespace Client.Scenes.Menus;

/// <summary>
/// Lets scripts name a card in a list or deck by its own name (<c>tap "Moth Page"</c>), or a part of it (<c>"Moth Page/CountLabel"</c>).
/// Lists are searched before decks; <c>"Moth Page[1]"</c> is the second visible match, such as a special print.
/// </summary>
internal static partial class CardNames
{
    [ScriptNames]
    public static SceneObject? Find(string path)
    {
        var parts = Form().Match(path).Groups;
        var found = Cells().Where(cell => NameOf(cell) == parts[1].Value).ElementAtOrDefault(parts[2].Success ? int.Parse(parts[2].ValueSpan) : 0)?.Object;
        return found == null || !parts[3].Success ? found : found.All<Transform>(Reach.Below).Find(part => part.Name == parts[3].Value)?.Object;
    }

    [ScriptWord("cards", ": prints the names of the cards that lists and decks show")]
    public static IEnumerator Tell(ScriptPlayer p, ScriptLine line)
    {
        p.Print("  " + string.Join(", ", Cells().Select(NameOf)));
        yield break;
    }

    /// <summary>Only cells in sight: the neighbouring pages hold some, too.</summary>
    private static IEnumerable<CardCell> Cells() =>
        World.FindAll<CardCell>().Where(cell => NameOf(cell) != null && ScriptTarget.IsInPicture(cell.Object))
            .OrderBy(cell => cell.Object.Get<DeckCardEntity>() != null);

    private static string? NameOf(CardCell cell) => cell.MenuCard?.ModelCard?.Name;

    [GeneratedRegex(@"^([^\[/]+)(?:\[([0-9]+)\])?(?:/(\w+))?$")]
    private static partial Regex Form();
}
