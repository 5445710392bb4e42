using System.Globalization;
using System.Text.RegularExpressions;

namespace Sixfold.Desktop;

/// <summary>The log's colour tags as a terminal shows them. In a file they would only be in the way.</summary>
public static partial class Coloured
{
    public static string Text(string text, bool inTerminal) =>
        Tag().Replace(text, tag => !inTerminal ? "" : tag.Groups[1].Success ? Begin(tag.Groups[1].ValueSpan) : "\e[39m");

    private static string Begin(ReadOnlySpan<char> colour)
    {
        var rgb = int.Parse(colour, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return $"\e[38;2;{rgb >> 16};{rgb >> 8 & 255};{rgb & 255}m";
    }

    [GeneratedRegex("<color=#([0-9a-fA-F]{6})[0-9a-fA-F]{0,2}>|</color>")]
    private static partial Regex Tag();
}
