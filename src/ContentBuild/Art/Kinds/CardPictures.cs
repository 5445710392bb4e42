namespace Sixfold.ContentBuild.Art;

/// <summary>
/// Three pictures for each card: the whole, the crop round the head, the figure alone. A unit's name holds all that they show
/// of the card, so nothing is drawn again when only its power changes.
/// </summary>
public sealed class CardPictures : Painting
{
    public override IEnumerable<Unit> Units(string content) =>
        CardArt.ReadAll(content).Values.Select(c => new Unit($"{c.Id} {c.Figure} {c.Pose} {c.Scene} {c.Name}"));

    public override void Build(string content, Unit unit, Pack pack)
    {
        var words = unit.Name.Split(' ', 5);
        Draw(new ArtBook(content), new(long.Parse(words[0]), words[4], words[1], words[2], words[3]), pack);
    }

    /// <summary>Packs a card's pictures under the names that the game forms from its number.</summary>
    private static void Draw(ArtBook book, CardArt card, Pack pack)
    {
        var number = card.Illustration;
        var place = $"{number / 100000:D5}/{number % 100000:D5}";
        var painter = new CardPainter(book);
        using var whole = painter.Card(card);
        using var crop = painter.Crop(card, whole);
        using var body = painter.Body(card);
        pack.Jpeg("units/card" + place, $"il{number:D10}m", whole.Jpeg(74));
        pack.Jpeg("units/card" + place, $"il{number:D10}t", crop.Jpeg(74));
        pack.SoftTexture("units/body" + place, body.Finish($"un{number:D10}_mask"));
    }
}
