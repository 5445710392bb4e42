using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>All sources of tables, read into rows: first what the others refer to, then cards, decks and the rows that code generates.</summary>
public sealed class Compiler
{
    /// <summary>Texts are measured with the engine's fonts, which only one thread at a time may use.</summary>
    private static readonly Reading<Compiler> Reading = new(content => new(content));

    private readonly Sources _sources;

    public Compiler(string content, params IEnumerable<string> others)
    {
        _sources = new(content, others);
        foreach (var (path, text) in _sources.In("tables")) TableFile.Read(path, text, Rows);
        foreach (var (path, text) in _sources.In("dialogs")) TableFile.Read("DialogPreset", path, text, Rows);
        ReadTexts();
        TextNumbers.Add(Words, Rows);
        foreach (var (path, text) in _sources.In("manual")) Manual.Read(path, text, Rows);
        ReadLayouts();
        foreach (var text in Rows.Of<TextRecord>()) text.ja = Worded(text, text.ja);
        foreach (var dialog in Rows.Of<DialogPresetRecord>())
            (dialog.Caption, dialog.Descriptions[0]) = (Worded(dialog, dialog.Caption), Worded(dialog, dialog.Descriptions[0]));
        ReadCards();
        foreach (var deck in Decks) DeckRows.Write(deck, Cards, Rows);
        Boards.Add(Rows, _sources.In("boards"));
        Recipes.Add(Rows, Decks);
        foreach (var row in AbilityRows.Empty) Rows.Add(row, Place.Program);
        Crafting.Add(Rows);
        Ladder.Add(Rows);
        Tournaments.Add(Rows);
        Cameras.Add(Rows);
        Voices.Add(Rows, content);
        Motions.Add(Rows, content);
        Talks.Add(Rows, content, _sources.In("talk"));
        Stories.AddRange(StoryTexts.Add(Rows, content, _sources.In("story")));
        FightTalks.Add(Rows, Stories);
        FightSeats.Add(Rows, Stories);
        NewPlayers.Add(Rows);
        Packs.Add(Rows);
        EventDraws.Add(Rows);
        EventMissions.Add(Rows);
        Stall.Add(Rows);
        CardEmblems.Add(Rows);
        Furnishings.Add(Rows, _sources.In("room"));
        Data = Rows.ToTables();
        Rewards.Complete(Data);
    }

    public string Content => _sources.Content;

    public static Compiler Latest(string content) => Reading.Of(content);

    public Rows Rows { get; } = new();
    public MasterData Data { get; }
    public Dictionary<string, CardBlock> Cards { get; } = new(StringComparer.OrdinalIgnoreCase);
    public List<DeckBlock> Decks { get; } = [];
    public List<StoryText> Stories { get; } = [];
    /// <summary>What abilities can say.</summary>
    public AbilityWords Language { get; private set; } = null!;
    /// <summary>The game's own words, such as what a rear-guard is called.</summary>
    public Dictionary<string, string> Words { get; } = [];

    private void ReadTexts()
    {
        foreach (var (path, text) in _sources.In("texts"))
        {
            var words = Path.GetFileName(path) == TextFile.Words;
            foreach (var (place, key, said) in TextFile.Read(path, text, Rows))
            {
                if (words) Words[key] = said;
                else Rows.Add(new TextRecord { Id = key, ja = said }, place);
            }
        }
    }

    /// <summary>The texts of layouts. A line in texts/ with the same id wins.</summary>
    private void ReadLayouts()
    {
        Engine.Layouts.FromSources = true;
        var written = Rows.Of<TextRecord>().Select(t => t.Id).ToHashSet();
        foreach (var (path, id, said, line) in LayoutTexts.Of([.. _sources.In("ui").Where(f => Path.GetFileName(f.Path) != "styles.ui")])
            .Where(t => !written.Contains(t.Id)))
            Rows.Add(new TextRecord { Id = id, ja = said }, new(path, line));
    }

    private string Worded(object row, string text)
    {
        try
        {
            return text.Contains('[') ? new RulesText(Words).Worded(text) : text;
        }
        catch (SourceFault fault)
        {
            Rows.Wrong(Rows.PlaceOf(row), fault);
            return text;
        }
    }

    private void ReadCards()
    {
        foreach (var (path, text) in _sources.In("cards"))
            foreach (var card in CardBlock.Read(path, text, Rows.Wrong).Where(c => c.Group > 0))
                if (!Cards.TryAdd(card.Name, card) && Cards[card.Name] is var other)
                    Rows.Wrong(new Place(path, card.Line), $"there are two cards '{card.Name}': the other is in {other.File}:{other.Line}");
        ReadDecks();
        var texts = Rows.Of<TextRecord>().DistinctBy(t => t.Id).ToDictionary(t => t.Id, t => t.ja);
        var names = new CardNames(
            Rows.Of<RaceRecord>().DistinctBy(r => r.ja).ToDictionary(
                r => texts.GetValueOrDefault(r.ja, r.ja), r => (int)r.Id, StringComparer.OrdinalIgnoreCase),
            Rows.Of<NameGroupRecord>().DistinctBy(g => g.Ja).ToDictionary(g => g.Ja, g => (int)g.Id, StringComparer.OrdinalIgnoreCase),
            Cards.Values.ToDictionary(c => c.Name, c => (int)(c.Group / 10), StringComparer.OrdinalIgnoreCase));
        Language = new(File.ReadAllText(Path.Combine(_sources.Content, "kinds.csv")), names);
        var reader = new CardReader(
            Language, new(Words), Rows.Of<KeywordDefinitionRecord>().DistinctBy(k => k.Id).ToDictionary(k => k.Id, k => k.Text), names, Rows.Wrong);
        foreach (var card in Cards.Values)
            foreach (var row in reader.Rows(card)) Rows.Add(row, new(card.File, card.Line));
    }

    private void ReadDecks()
    {
        var written = _sources.In("decks").SelectMany(file => DeckBlock.Read(file.Path, file.Text, Rows.Wrong)).Where(deck => deck.Id > 0)
            .ToLookup(deck => deck.Id);
        Decks.AddRange(written.Select(same => same.First()));
        foreach (var deck in written.SelectMany(same => same.Skip(1)))
        {
            var free = Enumerable.Range(deck.Id, int.MaxValue - deck.Id).First(id => !written.Contains(id));
            Rows.Wrong(new Place(deck.File, deck.Line), $"{deck.Id} is taken; next free: {free}");
        }
    }
}
