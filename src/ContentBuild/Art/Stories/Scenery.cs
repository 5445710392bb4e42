using Sixfold.ContentBuild.Tables;
using Sixfold.Shared;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>How a story begins: its first place, and the two who speak first. That is its picture on a letter, and moves in its chapter's theatre.</summary>
public sealed class Scenery
{
    private const string AnyPlace = "oldtown";
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly ArtBook _book;
    private readonly Scene _scene;
    private readonly (Fighter Who, string Face)[] _cast;

    public Scenery(string content, string? file)
    {
        _book = new(content);
        var words = StoryFolder.Words(content);
        var story = file == null ? null : StoryReader.Read(file, File.ReadAllText(Path.Combine(content, file)), words, _ => { });
        var lines = story?.Parts.SelectMany(p => p.Lines).ToArray() ?? [];
        var place = lines.FirstOrDefault(l => l.Deed == StoryDeed.Place)?.Text ?? AnyPlace;
        _scene = _book.Scenes[place];
        _cast = [.. lines.Where(l => l.Speakers.Length > 0 && words.Speakers.ContainsKey(l.Speakers[0])).DistinctBy(l => l.Speakers[0]).Take(2)
            .Select(l => (_book.Fighters[l.Speakers[0].ToLowerInvariant()], l.Motion.Split(' ').FirstOrDefault(words.Faces.Contains) ?? "normal"))];
        if (_cast.Length == 0) _cast = [(_book.Fighters["pell"], "think")];
    }

    /// <summary>The story's beginning as it looks on a stamp.</summary>
    public byte[] Stamp(int width, int height)
    {
        using var easel = new Easel(width, height);
        using var frame = new Frames(this, width, height);
        frame.Draw(easel.Canvas, 0);
        return easel.Jpeg();
    }

    /// <summary>A few seconds that end as they began: the place sways, and everybody breathes and blinks.</summary>
    public IEnumerable<byte[]> Film(int width, int height, int count)
    {
        using var frame = new Frames(this, width, height);
        for (var i = 0; i < count; i++)
        {
            using var easel = new Easel(width, height);
            frame.Draw(easel.Canvas, (float)i / count);
            yield return easel.Jpeg(66);
        }
    }

    private sealed class Frames : IDisposable
    {
        private readonly int _width, _height;
        private readonly SKImage[] _sheets;
        private readonly (SKImage Open, SKImage Shut)[] _figures;

        public Frames(Scenery scenery, int width, int height)
        {
            (_width, _height) = (width, height);
            _sheets = [.. new PlaceSheets(scenery._scene).Paint().Select(s => Take(s.Sheet))];
            var painter = new FighterPainter(scenery._book);
            _figures = [.. scenery._cast.Select(c => (Take(painter.Whole(c.Who, c.Face)), Take(painter.Whole(c.Who, "blink"))))];
        }

        /// <param name="c">A frame's canvas.</param>
        /// <param name="time">From 0 to 1, round and round.</param>
        public void Draw(SKCanvas c, float time)
        {
            var sway = MathF.Sin(time * MathF.Tau);
            var scale = _width * 1.14f / PlaceSheets.Width;
            for (var i = 0; i < _sheets.Length; i++)
            {
                var near = i / (float)Math.Max(1, _sheets.Length - 1);
                var (x, y) = (_width * (-.07f + .03f * near * sway), _height * .98f - PlaceSheets.Height * scale * .86f);
                c.DrawImage(_sheets[i], SKRect.Create(x, y, PlaceSheets.Width * scale, PlaceSheets.Height * scale), Smooth);
            }

            for (var i = _figures.Length - 1; i >= 0; i--)
            {
                var side = _figures.Length < 2 ? 0 : i == 0 ? -1 : 1;
                var size = _height * (i == 0 ? 1.62f : 1.48f) * (1 + .006f * MathF.Sin((time + i * .4f) * MathF.Tau * 2));
                var wide = size * FighterPainter.Width / FighterPainter.Height;
                // The two blink at different times, and never in the first picture.
                var shut = MathF.Abs(time - (i == 0 ? .3f : .72f)) < .02f;
                using var shade = i == 0 ? null : new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new(150, 128, 214), SKBlendMode.Modulate) };
                var place = SKRect.Create(_width * (.5f + side * .17f) - wide / 2, _height * 1.62f - size, wide, size);
                c.DrawImage(shut ? _figures[i].Shut : _figures[i].Open, place, Smooth, shade);
            }
        }

        public void Dispose()
        {
            foreach (var image in _sheets.Concat(_figures.SelectMany(f => new[] { f.Open, f.Shut }))) image.Dispose();
        }

        private static SKImage Take(Easel easel)
        {
            using (easel) return easel.Picture();
        }
    }
}
