using Sixfold.ContentBuild.Art;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild;

[Command("content sheet", "icons FILE  draws all of a kind on one sheet, to be looked at")]
public static class SheetCommand
{
    private sealed record Sheet(int Columns, int Width, int Height, Func<string, IEnumerable<Drawing>> Pictures);

    private static readonly Dictionary<string, Sheet> Sheets = new()
    {
        ["icons"] = new(8, 300, 160, Icons),
    };

    /// <summary>Panels as widgets show them, then everything else that is small.</summary>
    private static IEnumerable<Drawing> Icons(string content) =>
        UiAtlas.Sprites(content).Select(d => d.Border == default ? d : ContactSheet.Stretch(d, 300, 160));

    public static int Run(Options o)
    {
        if (!Sheets.TryGetValue(o.Word(0), out var sheet) || o.Words.Count < 2)
        {
            o.Out.WriteLine($"say what and where: {string.Join(" or ", Sheets.Keys)}, then a file");
            return 1;
        }

        var pictures = sheet.Pictures(Home.Sources).ToArray();
        ContactSheet.Write(o.Word(1), pictures, sheet.Columns, sheet.Width, sheet.Height, new SKColor(84, 40, 92));
        o.Out.WriteLine($"{pictures.Length} pictures in {o.Word(1)}");
        return 0;
    }
}
