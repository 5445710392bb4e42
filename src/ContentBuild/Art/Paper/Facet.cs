using System.Globalization;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// One flat piece of folded paper: <c>-.10 b 0,-.10 .42,-.55 .95,-.62</c> is tone, colour letter, corners.
/// With a number after the letter it is a line of that width; instead of corners there may be a path as in SVG.
/// </summary>
public sealed record Facet(float Tone, char Colour, float Stroke, SKPath Path)
{
    public static Facet Read(Block block, string text, int line)
    {
        var words = text.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
        if (words.Length < 3 || !float.TryParse(words[0], CultureInfo.InvariantCulture, out var tone))
            throw block.Wrong(line, $"'{text}' isn't 'tone colour x,y x,y x,y'");
        var stroke = words[1].Length > 1 ? float.Parse(words[1][1..], CultureInfo.InvariantCulture) : 0;
        return new(tone, words[1][0], stroke, char.IsLetter(words[2][0]) ? Curve(block, words[2], line) : Corners(block, words[2], line, stroke == 0));
    }

    public static Facet[] ReadAll(Block block) => [.. block.Lines.Select(l => Read(block, l.Text, l.Line))];

    private static SKPath Curve(Block block, string text, int line) =>
        SKPath.ParseSvgPathData(text) ?? throw block.Wrong(line, $"'{text}' is no path");

    private static SKPath Corners(Block block, string text, int line, bool closed)
    {
        var numbers = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
            .Select(n => float.TryParse(n, CultureInfo.InvariantCulture, out var v) ? v : throw block.Wrong(line, $"'{n}' is no number")).ToArray();
        if (numbers.Length % 2 != 0 || numbers.Length < 4) throw block.Wrong(line, "a corner needs two numbers");
        using var path = new SKPathBuilder();
        path.AddPoly([.. numbers.Chunk(2).Select(p => new SKPoint(p[0], p[1]))], closed);
        return path.Detach();
    }
}
