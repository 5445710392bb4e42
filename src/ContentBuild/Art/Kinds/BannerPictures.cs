using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>The banners of content/home/banners.art: a place, and on it cards or fighters beside what it says.</summary>
public sealed class BannerPictures : Painting
{
    private const int Width = 608, Height = 110;

    private const string File = "home/banners.art";

    public override IEnumerable<Unit> Units(string content)
    {
        string[] art = [.. Find(content, "art", "*.art"), File];
        var book = new ArtBook(content);
        var cards = CardArt.ReadAll(content).ToDictionary(c => $"{c.Id}");
        return ArtFile.Read(content, File).Select(b => new Unit(string.Join(' ', new Traits(b).Words("cards").Where(cards.ContainsKey).Select(id => $"{book.Trace(cards[id]):x8}").Prepend(b.Name)), [.. art, "fonts/bold.ttf"]));
    }

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var workshop = new Workshop(content);
        var name = unit.Name.Split(' ')[0];
        pack.Texture("banners/" + name, Draw(workshop, ArtFile.Read(content, File).First(b => b.Name == name)));
    }

    private static Drawing Draw(Workshop w, Block block)
    {
        var traits = new Traits(block);
        var (width, height) = traits.Numbers("size") is [var x, var y] ? ((int)x, (int)y) : (Width, Height);
        if (!w.Book.Scenes.TryGetValue(traits.Word("scene", ""), out var scene)) throw block.Wrong("a banner needs a scene");
        return Craft.Sheet(block.Name, width, height, c =>
        {
            using (var place = Backdrop.Paint(scene, 1280, 2272))
            using (var picture = place.Picture())
            {
                // The light stands in the upper half of a scene.
                var part = SKRect.Create(0, 520 - 640f * height / width, 1280, 1280f * height / width);
                c.DrawImage(picture, part, new SKRect(0, 0, width, height), new SKSamplingOptions(SKCubicResampler.Mitchell));
            }

            var title = string.Join(' ', traits.Words("title"));
            if (title != "") Darken(c, width, height);
            Cards(c, w, traits.Words("cards"), width, height, title == "");
            Fighters(c, w, traits.Words("fighters"), width, height);
            Say(c, w.Content, title, height * .48f, 32, new(255, 240, 205));
            Say(c, w.Content, string.Join(' ', traits.Words("note")), height * .78f, 20, new(255, 246, 227));
        });
    }

    private static void Say(SKCanvas c, string content, string text, float y, float size, SKColor colour)
    {
        using var type = SKTypeface.FromFile(Path.Combine(content, "fonts", "bold.ttf"));
        using var font = new SKFont(type, size);
        using var dark = new SKPaint { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = size * .14f, StrokeJoin = SKStrokeJoin.Round, Color = Tint.Dark.Alpha(.9f) };
        using var fill = new SKPaint { IsAntialias = true, Color = colour };
        c.DrawText(text, 22, y + 1, SKTextAlign.Left, font, dark);
        c.DrawText(text, 22, y, SKTextAlign.Left, font, fill);
    }

    private static void Darken(SKCanvas c, float width, float height)
    {
        using var shade = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(width * .72f, 0), [Tint.Dark.Alpha(.82f), Tint.Dark.Alpha(.55f), Tint.Dark.Alpha(0)], [0, .55f, 1], SKShaderTileMode.Clamp) };
        c.DrawRect(0, 0, width, height, shade);
    }

    /// <summary>Fanned out, the first on top.</summary>
    private static void Cards(SKCanvas c, Workshop w, string[] ids, float width, float height, bool inTheMiddle)
    {
        if (ids.Length == 0) return;
        var all = CardArt.ReadAll(w.Content).ToDictionary(card => $"{card.Id}");
        using var dress = new FinishedCard(w.Book, w.Letters);
        var wide = inTheMiddle ? 96f : 128;
        for (var i = ids.Length - 1; i >= 0; i--)
        {
            using var front = w.Cards.Card(all[ids[i]]);
            dress.Dress(front, all[ids[i]]);
            using var picture = front.Picture();
            var place = ids.Length == 1 ? 0 : i - (ids.Length - 1) / 2f;
            c.Save();
            c.Translate(inTheMiddle ? width / 2 + place * 84 : width - 92 - i * 88, height * (inTheMiddle ? .46f : .72f) + MathF.Abs(place) * 8);
            c.RotateDegrees(inTheMiddle ? place * 9 : -8 + i * 15);
            using (var box = Craft.Make(b => b.AddRoundRect(new SKRoundRect(SKRect.Create(-wide / 2, -wide * .65f, wide, wide * 1.3f), 6)))) Craft.Shadow(c, box, 4, 6, .7f);
            c.DrawImage(picture, SKRect.Create(-wide / 2, -wide * .65f, wide, wide * 1.3f), new SKSamplingOptions(SKCubicResampler.Mitchell));
            c.Restore();
        }
    }

    private static void Fighters(SKCanvas c, Workshop w, string[] names, float width, float height)
    {
        for (var i = 0; i < names.Length; i++)
        {
            var who = names[i].Split('@');
            using var whole = w.Fighters.Whole(w.Book.Fighters[who[0]], who[1]);
            using var picture = whole.Picture();
            const float size = 168;
            c.DrawImage(picture, SKRect.Create(width - 40 - (names.Length - i) * 84, height * .06f, size, size * picture.Height / picture.Width), new SKSamplingOptions(SKCubicResampler.Mitchell));
        }
    }
}
