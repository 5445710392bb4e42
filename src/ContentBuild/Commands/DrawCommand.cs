using Sixfold.ContentBuild.Art;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild;

[Command("content draw", "NAME [FILE]  draws one block of content/art alone into out/draw.png: "
    + "a figure large with its line numbers, as a card, and small beside those it might be mistaken for")]
public static class DrawCommand
{
    private const int Width = 1480, Height = 960, Small = 60;
    private static readonly SKColor Ground = new(84, 40, 92);
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private static readonly Dictionary<string, Action<SKCanvas, Workshop, string>> Kinds = new()
    {
        ["figure"] = Figure,
        ["part"] = Part,
        ["fighter"] = Fighter,
        ["scene"] = Scene,
        ["pose"] = Pose,
        ["icon"] = (c, w, name) => Icon(c, w.Book.Icons[name]),
        ["item"] = (c, w, name) => Icon(c, w.Book.Of("item").Values.First(b => b.Name == name)),
        ["sleeve"] = (c, w, name) => Put(c, Papers.Sleeve(w, w.Book.Of("sleeve").Values.First(b => b.Name == name)), SKRect.Create(400, 40, 680, 880)),
        ["ground"] = (c, w, name) => Put(c, Papers.Ground(w, w.Book.Of("ground").Values.First(b => b.Name == name)), SKRect.Create(440, 30, 600, 900)),
        ["thing"] = (c, w, name) => Put(c, StoryThings.Paint(w.Book, name), SKRect.Create(440, 180, 600, 600)),
        ["tip"] = (c, w, name) => Put(c, TipPictures.Paint(w, w.Book.Of("tip").Values.First(b => b.Name == name)), SKRect.Create(420, 30, 640, 900)),
    };

    public static int Run(Options o)
    {
        using var workshop = new Workshop(o["root"] ?? Home.Sources);
        var name = o.Word(0);
        var kind = Kinds.Keys.FirstOrDefault(k => workshop.Book.Has(k, name));
        if (kind == null)
        {
            o.Out.WriteLine($"content/art has no block '{name}'{Problem.Near(name, Kinds.Keys.SelectMany(workshop.Book.NamesOf))}");
            return 1;
        }

        using var easel = new Easel(Width, Height);
        easel.Canvas.Clear(Ground);
        Kinds[kind](easel.Canvas, workshop, name);
        var file = o.Words.Count > 1 ? o.Word(1) : Path.Combine("out", "draw.png");
        Files.Write(file, easel.Png());
        o.Out.WriteLine($"{kind} {name}: {file}");
        return 0;
    }

    private static void Figure(SKCanvas c, Workshop w, string name)
    {
        var figure = w.Book.Figures[name];
        c.Save();
        c.Translate(450, 470);
        c.Scale(370);
        figure.Paint(c, figure.Home, true);
        c.Restore();
        Numbers(c, w, figure);
        var scene = w.Book.Scenes.Values.First(s => s.Home == figure.Home).Name;
        Put(c, w.Cards.Card(new(0, name, name, "stand", scene)), SKRect.Create(930, 30, 500, 652));
        string[] all = [.. w.Book.Cards.Values.Select(card => card.Figure).Where(w.Book.Figures.ContainsKey)];
        var near = new Relatives(w.Book).Of(name, all).Take(6).ToArray();
        var x = 930f;
        foreach (var (who, alike) in near.Prepend((Name: name, Alike: 1f)))
        {
            var home = w.Book.Scenes.Values.First(s => s.Home == w.Book.Figures[who].Home).Name;
            Put(c, w.Cards.Card(new(0, who, who, "stand", home)), SKRect.Create(x, 730, Small, Small * 1.3f));
            Say(c, w, who, x + Small / 2f, 830, 13);
            if (who != name) Say(c, w, $"{alike:P0}", x + Small / 2f, 850, 13);
            x += Small + 14;
        }
    }

    /// <summary>Labels each facet with the number of its line; all facets of a part share one label.</summary>
    private static void Numbers(SKCanvas c, Workshop w, Figure figure)
    {
        foreach (var limb in figure.Limbs.DistinctBy(l => l.Line))
        {
            var box = limb.Facet.Path.Bounds;
            Say(c, w, $"{limb.Line}", 450 + (box.MidX + limb.At.X) * 370, 476 + (box.MidY + limb.At.Y) * 370, 14);
        }
    }

    private static void Say(SKCanvas c, Workshop w, string text, float x, float y, float size) =>
        w.Letters.Draw(c, text, x, y, size, SKColors.White, SKColors.White, 2);

    /// <summary>A part on a body of its own: open, looking aside, shut.</summary>
    private static void Part(SKCanvas c, Workshop w, string name)
    {
        var fold = w.Book.Folds.Values.First();
        var block = new Block("figure", name, "", "", 0);
        block.Lines.Add(($"use {name} .30,0 1.4", 0));
        var figure = new Figure(block, fold, w.Book.Parts);
        Bend?[] all = [null, new(new Dictionary<string, float>(), new(.9f, -.4f), false), new(new Dictionary<string, float>(), default, true)];
        for (var i = 0; i < all.Length; i++)
        {
            c.Save();
            c.Translate(250 + i * 490, 480);
            c.Scale(400);
            using (var body = new Brush(fold.Body)) c.DrawCircle(0, 0, .58f, body);
            figure.Paint(c, fold, true, 0, all[i]);
            c.Restore();
        }
    }

    private static void Fighter(SKCanvas c, Workshop w, string name)
    {
        var fighter = w.Book.Fighters[name];
        Put(c, w.Fighters.Whole(fighter, "normal"), SKRect.Create(0, 30, 640, 900));
        Put(c, w.Fighters.Whole(fighter, "pleased", true, 4), SKRect.Create(520, 30, 640, 900));
        string[] faces = ["laugh", "think", "sad", "cross", "surprise"];
        for (var i = 0; i < faces.Length; i++)
            Put(c, w.Fighters.Whole(fighter, faces[i]), SKRect.Create(1200, 10 + i * 186, 240, 338), SKRect.Create(1200, 10 + i * 186, 240, 180));
    }

    private static void Scene(SKCanvas c, Workshop w, string name)
    {
        var scene = w.Book.Scenes[name];
        Put(c, Backdrop.Paint(scene, 640, 1136), SKRect.Create(40, 30, 507, 900));
        var figures = w.Book.Figures.Values.Where(f => f.Home == scene.Home).Take(2).ToArray();
        for (var i = 0; i < figures.Length; i++)
            Put(c, w.Cards.Card(new(0, name, figures[i].Name, "stand", name)), SKRect.Create(590 + i * 430, 200, 400, 521));
    }

    /// <summary>A pose, taken by one figure of each Fold.</summary>
    private static void Pose(SKCanvas c, Workshop w, string name)
    {
        var folds = w.Book.Folds.Values.ToArray();
        for (var i = 0; i < folds.Length; i++)
        {
            var figure = w.Book.Figures.Values.First(f => f.Home == folds[i]);
            var scene = w.Book.Scenes.Values.First(s => s.Home == folds[i]);
            Put(c, w.Cards.Card(new(0, name, figure.Name, name, scene.Name)), SKRect.Create(20 + i * 365, 200, 345, 450));
        }
    }

    private static void Icon(SKCanvas c, Block icon)
    {
        foreach (var (x, size) in new[] { (60f, 840f), (960f, 240f), (1240f, 96f), (1370f, 32f) })
        {
            c.Save();
            c.Translate(x, 60);
            c.Scale(size / Icons.Grid);
            Icons.Paint(c, icon);
            c.Restore();
        }
    }

    private static void Put(SKCanvas c, Easel easel, SKRect place, SKRect? part = null)
    {
        using (easel)
        using (var picture = easel.Picture())
        {
            c.Save();
            c.ClipRect(part ?? place);
            c.DrawImage(picture, place, Smooth);
            c.Restore();
        }
    }
}
