using System.Globalization;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Pictures that explain the game with its own cards, as described in content/art/tips.art.</summary>
public sealed class TipPictures : Painting
{
    private const int Width = 560, Height = 760, Density = 2;

    /// <summary>What a line may draw: its numbers, and the words after them.</summary>
    private static readonly Dictionary<string, (int Numbers, Action<Sheet, float[], string[]> Draw)> Words = new()
    {
        ["ring"] = (3, (sheet, n, words) => sheet.Ring(n[0], n[1], n[2], words.Contains("lead"))),
        ["card"] = (4, (sheet, n, words) => sheet.Card(
            $"{(long)n[0]}", n[1], n[2], n[3], words.Length > 0 ? float.Parse(words[0], CultureInfo.InvariantCulture) : 0)),
        ["arrow"] = (4, (sheet, n, _) => sheet.Arrow(new(n[0], n[1]), new(n[2], n[3]))),
        ["flames"] = (4, (sheet, n, _) => sheet.Flames(n[0], n[1], (int)n[2], (int)n[3])),
        ["word"] = (3, (sheet, n, words) => sheet.Letters.Fit(sheet.Canvas, string.Join(' ', words), n[0], n[1], n[2], Width - 24)),
    };

    public override IEnumerable<Unit> Units(string content) =>
        new ArtBook(content).Of("tip").Keys.Select(name => new Unit(name));

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var workshop = new Workshop(content);
        var tip = workshop.Book.Of("tip")[unit.Name];
        using var picture = Paint(workshop, tip);
        var bytes = picture.Jpeg();
        pack.Jpeg("scenes/fight", $"tip_{tip.Name}", bytes, Density);
        // The manual fetches its pictures one by one.
        pack.Jpeg($"help/desc/{tip.Name}", tip.Name, bytes, Density);
    }

    public static Easel Paint(Workshop workshop, Block tip)
    {
        var easel = Backdrop.Paint(workshop.Book.Scenes[new Traits(tip).Word("scene", "oldtown")], Width * Density, Height * Density);
        easel.Canvas.ResetMatrix();
        easel.Canvas.Scale(Density);
        using (var shade = new SKPaint { Shader = Tint.Down(0, Height, Tint.Dark.Alpha(.42f), Tint.Dark.Alpha(.86f)) })
            easel.Canvas.DrawRect(0, 0, Width, Height, shade);
        using var sheet = new Sheet(workshop, easel.Canvas);
        foreach (var (text, line) in tip.Lines)
        {
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (!Words.TryGetValue(words[0], out var word)) throw tip.Wrong(line, $"there is no '{words[0]}'{Problem.Near(words[0], Words.Keys)}");
            var numbers = words.Skip(1).Take(word.Numbers)
                .Select(w => float.TryParse(w, CultureInfo.InvariantCulture, out var n) ? n : throw tip.Wrong(line, $"'{w}' is no number")).ToArray();
            if (numbers.Length < word.Numbers) throw tip.Wrong(line, $"'{words[0]}' needs {word.Numbers} numbers");
            word.Draw(sheet, numbers, words[(1 + word.Numbers)..]);
        }

        return easel;
    }

    private sealed class Sheet(Workshop workshop, SKCanvas canvas) : IDisposable
    {
        private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
        private readonly FinishedCard _dress = new(workshop.Book, workshop.Letters);

        public SKCanvas Canvas => canvas;
        public Letters Letters => workshop.Letters;

        public void Ring(float x, float y, float width, bool isLead)
        {
            using var ring = ContactSheet.Image(Rings.Draw("", workshop.Book.Folds["lamp"], isLead));
            Put(ring, x, y, width, 0);
        }

        public void Card(string id, float x, float y, float width, float tilt)
        {
            if (!workshop.Book.Cards.TryGetValue(id, out var card)) throw new FormatException($"there is no card {id}");
            using var easel = workshop.Cards.Card(card);
            _dress.Dress(easel, card);
            using var picture = easel.Picture();
            Put(picture, x, y, width, tilt);
        }

        public void Arrow(SKPoint from, SKPoint to)
        {
            var way = to - from;
            canvas.Save();
            canvas.Translate(from.X, from.Y);
            canvas.RotateDegrees(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
            var (end, neck) = (way.Length, way.Length - 34);
            using var builder = new SKPathBuilder();
            builder.AddPoly([new(0, -6), new(neck, -10), new(neck - 4, -24), new(end, 0), new(neck - 4, 24), new(neck, 10), new(0, 6)], true);
            using var shape = builder.Detach();
            using var edge = new Pen(9, Tint.Dark) { Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
            using var fill = new Brush { Shader = Tint.Down(-24, 24, new(255, 238, 170), new(247, 160, 52)) };
            canvas.DrawPath(shape, edge);
            canvas.DrawPath(shape, fill);
            canvas.Restore();
        }

        /// <summary>A row of flames, some of them lit.</summary>
        public void Flames(float x, float y, int lit, int all)
        {
            for (var i = 0; i < all; i++)
            {
                var at = new SKPoint(x + (i - (all - 1) / 2f) * 52, y);
                var colour = i < lit ? new SKColor(247, 160, 52) : new SKColor(84, 58, 104);
                if (i < lit) Lights.Glow(canvas, at.X, at.Y, 40, new SKColor(255, 190, 90).Alpha(.5f), SKBlendMode.Plus);
                Paper.Polygon(canvas, colour.Tone(.3f), at.X, at.Y - 26, at.X, at.Y + 26, at.X - 21, at.Y);
                Paper.Polygon(canvas, colour.Tone(-.2f), at.X, at.Y - 26, at.X + 21, at.Y, at.X, at.Y + 26);
            }
        }

        private void Put(SKImage picture, float x, float y, float width, float tilt)
        {
            var height = width * picture.Height / picture.Width;
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(tilt);
            canvas.DrawImage(picture, SKRect.Create(-width / 2, -height / 2, width, height), Smooth);
            canvas.Restore();
        }

        public void Dispose() => _dress.Dispose();
    }
}
