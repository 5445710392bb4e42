using Sixfold.Engine;
using Sixfold.Game.Demo.Gallery;

namespace Sixfold.Desktop;

[Command("board", "[POSITION [COMMAND …]] FILE [--card NAME] [--time S] [--scale K] [--film S]: "
    + "draws a position on the board, after commands if there are any; --card is the card in place of an @; "
    + "--film shows on one sheet how it moves, with a picture every S seconds, until --time after the end")]
public static class BoardShot
{
    public static int Run(Options o)
    {
        if (o.Words.Count == 0)
        {
            o.Out.WriteLine("./dev board 'P1 S=3 hand=1,2 | P2 S=3' 'Rest([2],None,0)' FILE");
            return 2;
        }

        using var studio = new Studio(o);
        if (o.Words.Count > 1) SceneGalleryBoard.Position = o.Word(0);
        SceneGalleryBoard.Card = o["card"] ?? "";
        SceneGalleryBoard.Commands = [.. o.Words.Skip(1).SkipLast(1)];
        if (!studio.Load("Gallery_Board") || !studio.Until("the board", () => Board is { IsReady: true } or { Mistake: not null })) return 1;
        if (Board!.Mistake is { } mistake) throw new FormatException(mistake);
        if (o.Float("film", 0) is > 0 and var step)
        {
            var (after, end) = (o.Float("time", 0), double.MaxValue);
            studio.Film(step, () => Board!.IsDone && Clock.SinceStart >= (end = Math.Min(end, Clock.SinceStart + after)), o.Words[^1]);
            return 0;
        }

        if (!studio.Until("the last command", () => Board!.IsDone)) return 1;
        studio.Wait(o.Float("time", 1));
        studio.Save(o.Words[^1]);
        return 0;
    }

    private static SceneGalleryBoard? Board => World.Find<SceneGalleryBoard>();
}
