using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Small pictures of the fighters: portraits, strips for deck lists, name plates.</summary>
public static class People
{
    private const int Side = 300, BarWidth = 560, BarHeight = 300, WindowWidth = 272, WindowHeight = 268;

    public static IEnumerable<Drawing> Portraits(Workshop w) => w.Book.Fighters.Values.SelectMany(f => new[]
    {
        Portrait(w, f),
        Face(w, f),
    });

    public static IEnumerable<Drawing> Bars(Workshop w) =>
        w.Book.Fighters.Values.Select(f =>
        {
            using var whole = w.Fighters.Whole(f, "normal");
            return Workshop.Cut($"skinbar@{f.Skin:D9}", whole, SKRect.Create(60, 186, 520, 520f * BarHeight / BarWidth), BarWidth, BarHeight);
        });

    /// <summary>Names in capitals: "Ilo" could be read as two small letters and an o.</summary>
    public static IEnumerable<Drawing> Names(Workshop w) =>
        w.Book.People.Select(f => w.Letters.Plate($"charanames@{f.Id}", f.Name.ToUpperInvariant(), 84, SKColors.White, new(255, 216, 130)));

    /// <summary>The view through a window: each Fold's first fighter, at home.</summary>
    public static IEnumerable<Drawing> Windows(Workshop w) => w.Book.People.OrderBy(f => f.Id).DistinctBy(f => f.Clan).Select(f =>
    {
        using var sky = Backdrop.Paint(w.Book.Scenes[f.Home], 300, 532);
        using var whole = w.Fighters.Whole(f, "smile");
        using var place = sky.Picture();
        using var figure = whole.Picture();
        return Easel.Draw($"charaselecticon@{f.Clan:D2}", WindowWidth, WindowHeight, c =>
        {
            var smooth = new SKSamplingOptions(SKCubicResampler.Mitchell);
            c.DrawImage(place, SKRect.Create(14, 92, WindowWidth, WindowHeight), new SKRect(0, 0, WindowWidth, WindowHeight), smooth);
            c.DrawImage(figure, SKRect.Create(-8, 10, 288, 288f * FighterPainter.Height / FighterPainter.Width), smooth);
        });
    });

    private static Drawing Portrait(Workshop w, Fighter f)
    {
        using var whole = w.Fighters.Fitted(f, "normal");
        return Workshop.Cut($"skin@{f.Skin:D9}", whole, SKRect.Create(80, 60, 480, 480), Side, Side);
    }

    /// <summary>A round face in front of the fighter's own sky.</summary>
    private static Drawing Face(Workshop w, Fighter f)
    {
        using var whole = w.Fighters.Whole(f, "smile");
        using var picture = whole.Picture();
        return Easel.Draw($"skin@fightresult_face_skin_{f.Skin:D9}", Side, Side, c => Badges.Medal(c, Side, w.Book.Scenes[f.Home].Fold, () =>
            c.DrawImage(picture, SKRect.Create(150, 150, 340, 340), new SKRect(0, 0, Side, Side), new SKSamplingOptions(SKCubicResampler.Mitchell))));
    }
}
