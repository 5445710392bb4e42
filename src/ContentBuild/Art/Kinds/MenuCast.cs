using System.Text.RegularExpressions;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// The cast of the menus' stages: each fighter in many moods ("pell@smile", small and round "pell@face"), each card whole, cut out and as a
/// medal ("card11101021@front", "@figure", "medal11101021@face"), and each scene as a stage ("texture=stage_rooftops").
/// </summary>
public sealed partial class MenuCast : Painting
{
    [GeneratedRegex("stage_([a-z]+)")]
    private static partial Regex Stages();

    private const int CardWidth = 378, CardHeight = 493;
    private static readonly string[] Moods = ["normal", "smile", "laugh", "think", "surprise", "sad"];

    public override IEnumerable<Unit> Units(string content)
    {
        var book = new ArtBook(content);
        // Only the stages that some screen or table names.
        var shown = Find(content, "ui", "*.ui").Concat(Find(content, "tables", "*.csv"))
            .SelectMany(file => Stages().Matches(File.ReadAllText(Path.Combine(content, file))))
            .Select(m => m.Groups[1].Value).ToHashSet();
        return
        [
            .. book.Scenes.Keys.Where(shown.Contains).Select(name => new Unit("stage " + name)),
            .. book.Fighters.Keys.Select(name => new Unit("fighter " + name)),
            .. book.Cards.Keys.Select(id => new Unit("card " + id)),
        ];
    }

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var workshop = new Workshop(content);
        var words = unit.Name.Split(' ');
        switch (words[0])
        {
            case "stage":
                using (var stage = Backdrop.Paint(workshop.Book.Scenes[words[1]], 640, 1136))
                    pack.Jpeg("menus/stage_" + words[1], "stage_" + words[1], stage.Jpeg(), 1);
                break;
            case "fighter":
                pack.SoftAtlas("menus/" + words[1], words[1], [.. Fighter(workshop.Book, words[1])]);
                break;
            case "card":
                var card = workshop.Book.Cards[words[1]];
                pack.SoftAtlas($"menus/card{card.Id}", $"card{card.Id}", Card(workshop, card));
                pack.SoftAtlas($"menus/medal{card.Id}", $"medal{card.Id}", [Medal(workshop.Book, card)]);
                break;
        }
    }

    private static IEnumerable<Drawing> Fighter(ArtBook book, string name)
    {
        var (painter, fighter) = (new FighterPainter(book), book.Fighters[name]);
        Drawing One(string sprite, string mood, bool raised, float tilt)
        {
            using var whole = painter.Fitted(fighter, mood, raised, tilt);
            return whole.Finish(sprite) with { Density = 1 };
        }

        // Other clothes are shown only where players choose them.
        foreach (var mood in fighter.Id == 0 ? ["smile"] : Moods) yield return One(mood, mood, false, mood == "smile" ? 2 : 0);
        if (fighter.Id == 0) yield break;
        yield return One("win", "pleased", true, 4);

        // A round face before the fighter's own sky.
        const int side = 192;
        using var smiling = painter.Whole(fighter, "smile");
        using var picture = smiling.Picture();
        yield return Easel.Draw("face", side, side, c => Badges.Medal(c, side, book.Scenes[fighter.Home].Fold, () =>
            c.DrawImage(picture, SKRect.Create(150, 150, 340, 340), new SKRect(0, 0, side, side), new SKSamplingOptions(SKCubicResampler.Mitchell)))) with
        { Density = 1 };
    }

    private static Drawing[] Card(Workshop w, CardArt card)
    {
        using var dress = new FinishedCard(w.Book, w.Letters);
        using var front = w.Cards.Card(card);
        dress.Dress(front, card);
        using var figure = w.Cards.Body(card);
        var all = new SKRect(0, 0, CardPainter.Width, CardPainter.Height);
        return
        [
            Workshop.Cut("front", front, all, CardWidth, CardHeight) with { Density = 1 },
            Workshop.Cut("figure", figure, all, CardWidth, CardHeight) with { Density = 1 },
        ];
    }

    private static Drawing Medal(ArtBook book, CardArt card)
    {
        // No screen shows a medal larger than 256.
        const int side = 320, drawn = 448;
        var (figure, fold) = (book.Figures[card.Figure], book.Scenes[card.Scene].Fold);
        return Easel.Draw("face", side, side, c =>
        {
            c.Scale((float)side / drawn);
            Badges.Medal(c, drawn, fold, () =>
            {
                c.Translate(224 - figure.Head.X * 206, 232 - (figure.Head.Y + .06f) * 206);
                c.Scale(206);
                figure.Paint(c, fold, true);
            });
        });
    }
}
