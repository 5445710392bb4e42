namespace Sixfold.Game.FightLab;

/// <summary>The decks of accounts, and of scripts that play by hand. They stay the same, whatever happens to the game's own decks.</summary>
public static class KnownDecks
{
    private static readonly string Source = Path.Combine(Home.Sources, "accounts", "decks.txt");
    private static IReadOnlyList<DeckBlock> All =>
        field ??= DeckBlock.Read(
            Source, File.ReadAllText(Source), mistake => throw new InvalidDataException($"{mistake.File}:{mistake.Line}: {mistake.Fault.Message}"));

    public static DeckBlock? Of(long id) => All.FirstOrDefault(deck => deck.Id == id);
}
