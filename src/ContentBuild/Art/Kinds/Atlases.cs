namespace Sixfold.ContentBuild.Art;

/// <summary>
/// The atlases that the game asks for by name, each in a bundle of its own. Their sprites are named in full, as in "clanicon@11".
/// A new atlas is a row here.
/// </summary>
public sealed class Atlases : Painting
{
    public static readonly Dictionary<string, Func<Workshop, IEnumerable<Drawing>>> Known = new()
    {
        ["common"] = w => CardIcons.Single(w.Book, w.Letters).Concat(Clans.Nations(w)),
        ["skin"] = People.Portraits,
        ["skinbar"] = People.Bars,
        ["charanames"] = People.Names,
        ["charaselecticon"] = People.Windows,
        ["characterfight"] = SoloArt.FighterBadges,
        ["clanicon"] = Clans.Icons,
        ["clanselecticon"] = Clans.Tiles,
        ["deckbar"] = Clans.Bars,
        ["emblems"] = Badges.Emblems,
        ["honours"] = Badges.Honours,
        ["rankicon"] = Badges.Ranks,
        ["itemicon"] = Badges.Items,
        ["homemenuui"] = w => w.Book.Icons.Values.Select(icon => Icons.Draw($"homemenuui@{icon.Name}", icon, 96)),
        ["thumbsleeves"] = Papers.SmallSleeves,
        ["thumbfightbg"] = Papers.SmallGrounds,
    };

    /// <summary>Places, cards, things and people; the others are signs and words, which stay sharp.</summary>
    private static readonly string[] Painted =
        ["skin", "skinbar", "charaselecticon", "clanselecticon", "deckbar", "emblems", "itemicon", "thumbsleeves", "thumbfightbg"];

    public override IEnumerable<Unit> Units(string content) => Known.Keys.Select(name => new Unit(name));

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var workshop = new Workshop(content);
        Drawing[] sprites = [.. Known[unit.Name](workshop)];
        if (Painted.Contains(unit.Name)) pack.SoftAtlas("atlases/" + unit.Name, unit.Name, sprites);
        else pack.Atlas("atlases/" + unit.Name, unit.Name, sprites);
    }
}
