using Sixfold.ContentBuild.Art;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Tests;

public sealed class PictureTests : IDisposable
{
    private readonly Workshop _workshop = new(Home.Sources);

    public void Dispose() => _workshop.Dispose();

    [Fact]
    public void The_same_texts_give_the_same_pictures_on_any_thread()
    {
        var card = new CardArt(11101031, "Sample", "fox", "pair", "festival", 3, 2, 5, 9000);
        byte[][] Draw()
        {
            using var whole = _workshop.Cards.Card(card);
            using var crop = _workshop.Cards.Crop(card, whole);
            using var fighter = _workshop.Fighters.Whole(_workshop.Book.Fighters["pell"], "laugh", true);
            return [whole.Jpeg(), crop.Jpeg(), fighter.Png(), Frames.Draw(4, true).Pixels];
        }

        var first = Draw();
        foreach (var again in Enumerable.Range(0, 4).AsParallel().Select(_ => Draw())) Assert.Equal(first, again);
    }

    [Fact]
    public void Only_what_a_card_shows_draws_it_again()
    {
        var looked = Reads.During(() => _workshop.Cards.Card(new(0, "", "fox", "stand", "festival")).Dispose());
        string[] Seen(string file, string from, string to)
        {
            using var folder = new TempFolder();
            Directory.CreateDirectory(folder.Path + "/art");
            foreach (var f in Directory.GetFiles(Home.Sources + "/art", "*.art"))
            {
                var text = File.ReadAllText(f);
                folder.Write("art/" + Path.GetFileName(f), Path.GetFileName(f) == file ? text.Replace(from, to) : text);
            }

            var book = new ArtBook(folder.Path);
            return [.. looked.Select(read => read.Split(' ')).Select(words => book.TextOf(words[0], words[1]))];
        }

        var same = Seen("", "", " ");
        Assert.Equal(same, Seen("tide.art", "light high", "light low"));
        Assert.Equal(same, Seen("lamp.art", "light big", "light low"));
        Assert.NotEqual(same, Seen("lamp.art", "props rockets flags", "props rockets"));
        Assert.NotEqual(same, Seen("poses.art", ".50 .48 1 0 0", ".50 .48 1 1 0"));
        Assert.NotEqual(same, Seen("lamp.art", "far #9a3450", "far #9a3451"));
    }

    [Fact]
    public void A_pose_turns_what_hangs_on_a_joint_and_shuts_eyes()
    {
        var fold = _workshop.Book.Folds.Values.First();
        var block = ArtFile.Parse("figure vole\n  .0 k -.1,0 .1,0 .1,.2\n  joint wing .5,0\n  .0 k .5,-.4 .6,-.4 .6,0\n  joint\n  use eye .3,.5", "vole").Single();
        var figure = new Figure(block, fold, _workshop.Book.Parts);
        SKRect Ink(Bend? bend)
        {
            var picture = Easel.Draw("", 200, 200, c => { c.Translate(100, 100); c.Scale(90); figure.Paint(c, fold, true, 0, bend); });
            var dots = Enumerable.Range(0, 200 * 200).Where(i => picture.Pixels[i * 4 + 3] > 128).Select(i => (X: i % 200, Y: i / 200)).ToArray();
            return new(dots.Min(d => d.X), dots.Min(d => d.Y), dots.Max(d => d.X), dots.Max(d => d.Y));
        }

        var (still, spread, asleep) = (Ink(null), Ink(new(new Dictionary<string, float> { ["wing"] = 90 }, default, false)), Ink(new(new Dictionary<string, float>(), default, true)));
        Assert.True(spread.Left < still.Left - 20 && spread.Right > still.Right + 20, "both wings open outwards");
        Assert.True(asleep.Bottom < still.Bottom - 5, "a shut eye is lower than an open one is high");
    }

    [Fact]
    public void Other_clothes_replace_whole_sections_and_keep_the_face()
    {
        using var folder = new TempFolder();
        folder.Write("fighters.art", File.ReadAllText(Home.Sources + "/art/fighters.art") + "fighter pellwinter: like pell, skin 7, coat #204060\n  arms\n    .0 c .5,.8 1,1 1,2\n");
        var (pell, winter) = (_workshop.Book.Fighters["pell"], new ArtBook(folder.Path, ["fighters.art"]).Fighters["pellwinter"]);
        Assert.Equal((pell.Id, 7), (winter.Id, winter.Skin));
        Assert.Equal(pell.Box("front", 1), winter.Box("front", 1));
        Assert.Equal(new SKRect(.5f, .8f, 1, 2), winter.Box("arms", 1));
    }

    public static TheoryData<string> AtlasNames => [.. Atlases.Known.Keys];

    [Theory, MemberData(nameof(AtlasNames))]
    public void Every_small_picture_has_a_name_a_size_and_something_on_it(string atlas)
    {
        var names = new HashSet<string>();
        foreach (var picture in Atlases.Known[atlas](_workshop))
        {
            Assert.True(names.Add(picture.Name), picture.Name + " twice");
            Assert.InRange(picture.Width, 16, 1200);
            Assert.InRange(picture.Height, 16, 1200);
            Assert.True(picture.Pixels.Where((_, i) => i % 4 == 3).Count(a => a > 128) > picture.Width * picture.Height / 20, picture.Name + " is empty");
        }
    }

    [Fact]
    public void No_figure_is_cut_at_an_edge()
    {
        var cut = new List<string>();
        void Look(string name, Easel easel)
        {
            using (easel)
            {
                var d = easel.Finish(name);
                bool Full(int x, int y) => d.Pixels[(y * d.Width + x) * 4 + 3] > 200;
                if (Enumerable.Range(0, d.Width).Any(x => Full(x, 0) || Full(x, d.Height - 1)) || Enumerable.Range(0, d.Height).Any(y => Full(0, y) || Full(d.Width - 1, y))) cut.Add(name);
            }
        }

        foreach (var f in _workshop.Book.Figures.Values) Look(f.Name, _workshop.Cards.Body(new(0, f.Name, f.Name, "stand", _workshop.Book.Scenes.Values.First(s => s.Home == f.Home).Name)));
        foreach (var f in _workshop.Book.Fighters.Values)
            foreach (var raised in new[] { false, true }) Look(f.Name, _workshop.Fighters.Whole(f, "normal", raised, raised ? 4 : -9));
        foreach (var icon in ArtFile.Read(Home.Sources, "art/icons.art"))
        {
            var d = Icons.Draw(icon.Name, icon, 96);
            if (Enumerable.Range(0, 96).Any(i => d.Pixels[i * 4 + 3] > 200 || d.Pixels[(95 * 96 + i) * 4 + 3] > 200 || d.Pixels[i * 96 * 4 + 3] > 200 || d.Pixels[(i * 96 + 95) * 4 + 3] > 200)) cut.Add(icon.Name);
        }

        Assert.Equal([], cut);
    }

    /// <summary>Menus cut their stages 80 px below the picture's upper edge.</summary>
    [Fact]
    public void Every_hat_is_whole_on_a_stage()
    {
        var cut = _workshop.Book.Fighters.Values.Where(f =>
        {
            using var fitted = _workshop.Fighters.Fitted(f, "normal");
            var d = fitted.Finish(f.Name);
            return Enumerable.Range(0, d.Width * 80).Any(i => d.Pixels[i * 4 + 3] > 0);
        });
        Assert.Equal([], cut.Select(f => f.Name));
    }

    [Fact]
    public void Panels_stretch_without_touching_their_corners()
    {
        foreach (var panel in UiAtlas.Sprites(Home.Sources).Where(p => p.Border != default))
        {
            var (b, size) = (panel.Border * panel.Density, (panel.Width, panel.Height));
            Assert.True(b.X + b.Z < size.Width && b.Y + b.W < size.Height, panel.Name);
            // The middle column repeats: its neighbours on both sides are the same there.
            for (var y = 0; y < panel.Height; y++)
            {
                var row = panel.Pixels.AsSpan(y * panel.Width * 4);
                Assert.True(row.Slice((int)b.X * 4, 4).SequenceEqual(row.Slice((panel.Width - (int)b.Z - 1) * 4, 4)), $"{panel.Name}, row {y}");
            }
        }
    }
}
