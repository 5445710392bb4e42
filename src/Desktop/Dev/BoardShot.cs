using Sixfold.Engine;
using Sixfold.Game.Demo.Gallery;

namespace Sixfold.Desktop;

[Command("board", "[POSITION] FILE [--time S] [--scale K]: draws a position on the board into a PNG; the words are those of ./dev fight try")]
public static class BoardShot
{
    public static int Run(Options o)
    {
        if (o.Words.Count == 0)
        {
            o.Out.WriteLine("./dev board 'P1 S=3 hand=1,2 | P2 S=3' FILE [--time S] [--scale K]");
            return 2;
        }

        return Shot.Draw(o, "Gallery_Board", o.Words[^1], () =>
        {
            if (o.Words.Count > 1) SceneGalleryBoard.Position = o.Word(0);
        }, () => World.Find<SceneGalleryBoard>()?.IsReady == true);
    }
}
