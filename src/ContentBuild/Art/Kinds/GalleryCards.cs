using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Three finished cards for the gallery, as the atlas "samples".</summary>
public sealed class GalleryCards : Painting
{
    private const int Width = 384, Height = 500;

    private static readonly CardArt[] Cards =
    [
        new(1, "ray", "ray", "glide", "harbour", 2, 1, 2, 9000),
        new(2, "fox", "fox", "guard", "oldtown", 4, 3, 0, 11000),
        new(3, "stag", "stag", "stand", "fernhollow", 3, 2, 4, 10000),
    ];

    public override IEnumerable<Unit> Units(string content) => [new("gallery cards")];

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var workshop = new Workshop(content);
        using var dress = new FinishedCard(workshop.Book, workshop.Letters);
        pack.SoftAtlas("scenes/gallery", "samples", [.. Cards.Select(Draw)]);

        Drawing Draw(CardArt card)
        {
            using var easel = workshop.Cards.Card(card);
            dress.Dress(easel, card);
            using var picture = easel.Picture();
            return Easel.Draw(card.Name, Width, Height, c => c.DrawImage(
                picture, new SKRect(0, 0, Width, Height), new SKSamplingOptions(SKCubicResampler.Mitchell)));
        }
    }
}
