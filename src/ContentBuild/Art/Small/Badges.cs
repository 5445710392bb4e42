using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>Emblems, titles, ranks and items: what players collect and wear.</summary>
public static class Badges
{
    private const int Emblem = 128, Rank = 256, Item = 160;
    private static readonly SKSizeI Honour = new(480, 88);

    /// <summary>Metals of the ranks from the first step up: paper, bark, copper, silver, gold, ember, teal, violet.</summary>
    private static readonly (string Name, SKColor Metal, SKColor Ground, int Points)[] Steps =
    [
        ("Rookie", new(236, 216, 184), new(128, 92, 120), 4), ("E", new(196, 138, 92), new(92, 56, 62), 4),
        ("D", new(226, 132, 82), new(120, 48, 58), 5), ("C", new(196, 212, 236), new(66, 76, 130), 5),
        ("B", new(255, 206, 84), new(140, 66, 40), 6), ("A", new(255, 140, 84), new(136, 28, 52), 6),
        ("S", new(110, 226, 222), new(22, 80, 124), 8), ("Legend", new(255, 236, 170), new(104, 50, 172), 12),
    ];

    /// <summary>A round picture in a gold ring, before a Fold's sky.</summary>
    public static void Medal(SKCanvas c, float size, Fold fold, Action draw)
    {
        var r = size / 2;
        using (var builder = new SKPathBuilder())
        {
            builder.AddCircle(r, r, r * .93f);
            using var round = builder.Detach();
            c.Save();
            c.ClipPath(round, SKClipOperation.Intersect, true);
            using (var sky = new SKPaint { Shader = Tint.Down(0, size, fold.Sky) }) c.DrawRect(0, 0, size, size, sky);
            Lights.Glow(c, r, r, r, fold.Glow.Alpha(.8f), SKBlendMode.Plus);
            draw();
            c.Restore();
        }

        foreach (var (width, at, colour) in new[]
        {
            (.11f, .92f, new SKColor(150, 78, 30)), (.075f, .925f, new(255, 214, 110)), (.018f, .955f, new(255, 250, 224)),
        })
        {
            using var ring = new Pen(r * width, colour);
            c.DrawCircle(r, r, r * at, ring);
        }
    }

    /// <summary>An emblem for each card: its figure's head. The number is 80 followed by that of the card's illustration.</summary>
    public static IEnumerable<Drawing> Emblems(Workshop w) => w.Book.Cards.Values.Where(w.Book.Knows).Select(card =>
    {
        var (figure, fold) = (w.Book.Figures[card.Figure], w.Book.Scenes[card.Scene].Fold);
        return Easel.Draw($"emblems@80{card.Illustration:D10}", Emblem, Emblem, c => Medal(c, Emblem, fold, () =>
        {
            c.Translate(Emblem / 2f - figure.Head.X * 62, Emblem / 2f - (figure.Head.Y + .06f) * 62);
            c.Scale(62);
            figure.Paint(c, fold, true);
        }));
    });

    public static IEnumerable<Drawing> Honours(Workshop w) => w.Book.Of("honour").Values.Select(b =>
        Easel.Draw($"honours@{long.Parse(b.Name):D10}", Honour.Width, Honour.Height, c =>
        {
            Ribbon(c, Cloth(b));
            w.Letters.Fit(c, b.Rest, 240, 56, 44, 400);
        }));

    /// <summary>
    /// Cloth by the hundreds of a title's number: what everybody does, then the four Folds, then what few can say of themselves, then events.
    /// </summary>
    private static readonly (SKColor Light, SKColor Deep)[] Cloths =
    [
        (new(206, 74, 84), new(134, 36, 72)), (new(232, 112, 48), new(160, 46, 44)), (new(44, 150, 178), new(22, 72, 128)),
        (new(112, 160, 58), new(46, 92, 50)), (new(150, 132, 190), new(78, 62, 128)), (new(236, 176, 62), new(170, 92, 30)),
        (new(104, 92, 206), new(48, 36, 116)),
    ];

    private static (SKColor Light, SKColor Deep) Cloth(Block honour) => Cloths[long.Parse(honour.Name) / 100 % 10 % Cloths.Length];

    private static void Ribbon(SKCanvas c, (SKColor Light, SKColor Deep) cloth)
    {
        foreach (var side in new[] { 1, -1 })
        {
            c.Save();
            c.Translate(side > 0 ? 0 : Honour.Width, 0);
            c.Scale(side, 1);
            Paper.Polygon(c, cloth.Deep.Tone(.05f), 2, 22, 50, 22, 50, 84, 2, 84, 16, 53);
            Paper.Polygon(c, cloth.Deep.Tone(-.5f), 28, 74, 50, 74, 50, 84);
            c.Restore();
        }

        using (var band = new SKPaint { Shader = Tint.Down(6, 76, cloth.Light, cloth.Deep) }) c.DrawRect(28, 6, 424, 68, band);
        using (var rim = new SKPaint { Shader = Tint.Down(6, 76, new(255, 236, 170), new(226, 144, 54)), Style = SKPaintStyle.Stroke, StrokeWidth = 4 })
            c.DrawRect(30, 8, 420, 64, rim);
    }

    public static IEnumerable<Drawing> Ranks(Workshop w)
    {
        foreach (var step in Steps)
        {
            yield return Easel.Draw($"rankicon@{step.Name}Base", Rank, Rank, c => Star(c, step.Metal, step.Ground, step.Points));
            var marks = step.Name is "Rookie" or "S" or "Legend" ? new[] { step.Name } : [.. new[] { 3, 2, 1 }.Select(n => step.Name + n)];
            foreach (var mark in marks) yield return w.Letters.Plate("rankicon@Rank" + mark, mark, mark.Length > 2 ? 52 : 92, SKColors.White, step.Metal);
        }

        for (var digit = 0; digit < 10; digit++)
            yield return w.Letters.Plate($"rankicon@RankLegend{digit}", digit.ToString(), 64, SKColors.White, Steps[^1].Metal);
    }

    /// <summary>A folded star with a shield in front: more points, more rank.</summary>
    private static void Star(SKCanvas c, SKColor metal, SKColor ground, int points)
    {
        c.Translate(Rank / 2f, Rank / 2f);
        Lights.Glow(c, 0, 0, 126, metal.Alpha(.45f));
        for (var i = 0; i < points; i++)
        {
            c.Save();
            c.RotateDegrees(i * 360f / points);
            Paper.Polygon(c, metal.Tone(.2f), 0, -118, -30, -46, 0, 0);
            Paper.Polygon(c, metal.Tone(-.28f), 0, -118, 30, -46, 0, 0);
            c.Restore();
        }

        c.Scale(1.42f);
        CardIcons.Gem(c, ground, metal);
    }

    /// <summary>Things of content/art/items.art, titles, and fighters, to take into fights or to live at home.</summary>
    public static IEnumerable<Drawing> Items(Workshop w) =>
    [
        .. w.Book.Of("item").Values.SelectMany(Recoloured)
        .Select(b => OnPaper(long.Parse(b.Name), b.Rest.Length > 0 ? b.Rest[0] : 'v', c => CardIcons.Sign(c, b, 4.4f))),
        .. w.Book.Of("honour").Values.Select(b => OnPaper(long.Parse(b.Name), 'v', c => Written(c, b))),
        .. w.Book.Fighters.Values.SelectMany(f => new[] { Worn(w, f, f.Skin, 'v', "normal"), Worn(w, f, f.HomeSkin, 't', "smile") }).OfType<Drawing>(),
    ];

    /// <summary>A title too small to read: a star, and below it the ribbon with a line of writing.</summary>
    private static void Written(SKCanvas c, Block honour)
    {
        for (var ray = 0; ray < 5; ray++)
        {
            c.Save();
            c.Translate(0, -Item * .14f);
            c.RotateDegrees(ray * 72);
            c.Scale(Item / 100f);
            Paper.Polygon(c, new(255, 226, 140), 0, -27, -7, -9, 0, 0);
            Paper.Polygon(c, new(232, 150, 52), 0, -27, 7, -9, 0, 0);
            c.Restore();
        }

        c.Translate(0, Item * .22f);
        c.Scale(Item * .9f / Honour.Width, Item * 1.5f / Honour.Width);
        c.Translate(-Honour.Width / 2f, -Honour.Height / 2f);
        Ribbon(c, Cloth(honour));
        using var ink = new Brush(new(255, 246, 227));
        foreach (var (x, width) in new[] { (100, 110), (230, 60), (310, 80) }) c.DrawRoundRect(x, 33, width, 14, 7, 7, ink);
    }

    private static Drawing? Worn(Workshop w, Fighter fighter, long skin, char paper, string face)
    {
        if (skin == 0) return null;
        using var whole = w.Fighters.Whole(fighter, face);
        using var picture = whole.Picture();
        const float Half = Item / 2f - 10;
        return OnPaper(skin, paper, c =>
        {
            using var round = new SKRoundRect(new(-Half, -Half, Half, Half), 20);
            c.ClipRoundRect(round, SKClipOperation.Intersect, true);
            c.DrawImage(picture, SKRect.Create(110, 120, 420, 420), new SKRect(-Half, -Half, Half, Half), new SKSamplingOptions(SKCubicResampler.Mitchell));
        });
    }

    /// <param name="id">The item's.</param>
    /// <param name="paper">Its colour: a letter of the icons.</param>
    /// <param name="draw">What lies on it, around its middle.</param>
    private static Drawing OnPaper(long id, char paper, Action<SKCanvas> draw) => Easel.Draw($"itemicon@{id:D9}", Item, Item, c =>
    {
        var colour = Icons.Colours[paper];
        using (var edge = new Brush { Shader = Tint.Down(0, Item, new(255, 248, 226), new(238, 190, 110)) })
            c.DrawRoundRect(4, 4, Item - 8, Item - 8, 26, 26, edge);
        using (var face = new Brush { Shader = Tint.Down(0, Item, colour.Tone(-.25f), colour.Tone(-.62f)) })
            c.DrawRoundRect(10, 10, Item - 20, Item - 20, 20, 20, face);
        Lights.Glow(c, Item / 2f, Item / 2f, Item * .44f, SKColors.White.Alpha(.35f));
        c.Translate(Item / 2f, Item / 2f);
        draw(c);
    });

    /// <summary>"w 17=e" after an item's id: number 17 is the same thing, with the colour e in place of v.</summary>
    public static IEnumerable<Block> Recoloured(Block item)
    {
        yield return item;
        foreach (var other in item.Rest.Split(' ').Skip(1))
        {
            var copy = new Block(item.Kind, other.Split('=')[0], item.Rest, item.File, item.Line);
            copy.Lines.AddRange(item.Lines.Select(line => (line.Text.Replace(" v ", $" {other.Split('=')[1]} "), line.Line)));
            yield return copy;
        }
    }
}
