using Sixfold.Shared;

namespace Sixfold.ContentBuild.Art;

/// <summary>Numbers that change with any text which a poster is made of.</summary>
public sealed class Traces(string content)
{
    private readonly ArtBook _book = new(content);
    private readonly Dictionary<string, CardArt> _cards = CardArt.ReadAll(content).ToDictionary(card => $"{card.Id}");
    private readonly Dictionary<(string Kind, string Name), string> _texts = Directory.GetFiles(Path.Combine(content, "art"), "*.art").Order(StringComparer.Ordinal)
        .SelectMany(file => ArtFile.Read("", file)).DistinctBy(b => (b.Kind, b.Name)).ToDictionary(b => (b.Kind, b.Name), Text);

    public uint Of(Poster p) => Stable.Hash(string.Join('\n', p.Cast.Select(Somebody).Prepend(Place(p.Scene))));

    private string Place(string scene) => _texts.GetValueOrDefault(("scene", scene)) + (_book.Scenes.TryGetValue(scene, out var s) ? _texts[("fold", s.Home.Name)] : "");

    private string Somebody(string name)
    {
        var who = name.Split('@');
        if (_cards.TryGetValue(who[0], out var card)) return $"{_book.Trace(card):x8} {card.Rarity} {card.Grade} {card.Mark} {card.Power}";
        // Who is dressed like another has that one's text in his own.
        if (_book.Figures.TryGetValue(who[0], out var figure)) return Text(figure.Text);
        return name + _texts.GetValueOrDefault(("fighter", who[0])) + _texts.GetValueOrDefault(("face", who[^1]));
    }

    private static string Text(Block block) => block.Rest + string.Concat(block.Lines.Select(l => l.Text));
}
