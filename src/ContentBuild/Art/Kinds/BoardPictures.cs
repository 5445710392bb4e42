using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What fights are played on: mats, circles and the edges of decks. The player's side is ember, the enemy's is tide.</summary>
public sealed class BoardPictures : Painting
{
    private const string Bundle = "scenes/fight";

    public override IEnumerable<Unit> Units(string content) => [new("board")];

    public override void Build(string content, Unit unit, Pack pack)
    {
        foreach (var picture in Pictures(new(content)))
            if (picture.Name.StartsWith("board_mat", StringComparison.Ordinal)) pack.SoftTexture(Bundle, picture);
            else pack.Texture(Bundle, picture);
    }

    public static IEnumerable<Drawing> Pictures(ArtBook book)
    {
        foreach (var (side, name) in new[] { (1, "lamp"), (2, "tide") })
        {
            var fold = book.Folds[name];
            yield return Mats.Draw($"board_mat{side}", new(fold, side == 2));
            yield return Rings.Draw($"board_circle{side}", fold, lead: false);
            yield return Rings.Draw($"board_lead{side}", fold, lead: true);
        }

        yield return Rings.Halo("board_halo", lead: false);
        yield return Rings.Halo("board_leadhalo", lead: true);
        yield return Arrows.Band("board_arrow");
        yield return Arrows.Sling("board_sling", 110);
        foreach (var picture in Cutins.Pictures()) yield return picture;
        yield return Edge();
        yield return Shadow();
    }

    /// <summary>The side of a pile: forty cut edges.</summary>
    private static Drawing Edge() => Easel.Draw("board_edge", 64, 160, c =>
    {
        for (var i = 0; i < 40; i++)
        {
            using var paint = new SKPaint { Color = (i % 2 == 0 ? new SKColor(255, 244, 222) : new SKColor(186, 150, 132)).Tone(-.3f + i / 40f * -.25f) };
            c.DrawRect(0, i * 4, 64, 4, paint);
        }
    });

    /// <summary>The shadow of a dragged card on the board.</summary>
    private static Drawing Shadow() => Easel.Draw("board_shadow", 212, 264, c =>
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 10);
        using var paint = new SKPaint { Color = Tint.Dark.Alpha(.7f), MaskFilter = blur };
        c.DrawRoundRect(28, 28, 156, 208, 12, 12, paint);
    });
}
