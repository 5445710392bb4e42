using Sixfold.Shared;

namespace Sixfold.ContentBuild.Art;

/// <summary>Numbers that change with any text which a poster is made of.</summary>
public sealed class Traces(string content)
{
    private readonly ArtBook _book = new(content);
    private readonly Dictionary<string, CardArt> _cards = CardArt.ReadAll(content).ToDictionary(card => $"{card.Id}");

    public uint Of(Poster p) => Stable.Hash(string.Join('\n', p.Cast.Select(Somebody).Prepend(Place(p.Scene))));

    private string Place(string scene) => _book.TextOf("scene", scene) + (_book.Scenes.TryGetValue(scene, out var s) ? _book.TextOf("fold", s.Home.Name) : "");

    private string Somebody(string name)
    {
        var who = name.Split('@');
        if (_cards.TryGetValue(who[0], out var card)) return $"{_book.Trace(card):x8} {card.Rarity} {card.Grade} {card.Mark} {card.Power}";
        return name + _book.TextOf("figure", who[0]) + _book.TextOf("fighter", who[0]) + _book.TextOf("face", who[^1]);
    }
}
