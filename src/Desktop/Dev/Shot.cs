using Sixfold.Engine;

namespace Sixfold.Desktop;

[Command("shot", "NAME FILE [--time S] [--scale K]: draws a scene, a class or a .ui file into a PNG")]
public static class Shot
{
    public static int Run(Options o)
    {
        if (o.Words.Count < 2)
        {
            o.Out.WriteLine("./dev shot NAME FILE [--time S] [--scale K]");
            return 2;
        }

        using var studio = new Studio(o);
        if (!studio.Load(o.Word(0))) return 1;
        while (Clock.SinceScene < o.Float("time", 1)) Loop.Frame();
        studio.Save(o.Word(1));
        return 0;
    }
}
