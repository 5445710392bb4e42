using System.Text.RegularExpressions;

namespace Client.DataModel;

/// <summary>Texts by id.</summary>
public sealed partial class GameData
{
    /// <summary>The text, or the id itself, so that a missing one is noticed.</summary>
    public static string GetLocalizedText(string? id) => FindText(id) ?? id ?? "";

    public static string GetLocalizedText<T>(string? id, T argument)
    {
        var text = FindText(id);
        return text != null ? Counted(string.Format(text, argument)) : DebugHelper.IsDebugBuild ? id ?? "" : "";
    }

    /// <summary>Empty when there is no text.</summary>
    public static string GetLocalizedTextWithFormat(string? formatId, params object?[] arguments) =>
        FindText(formatId) is { } text ? Counted(string.Format(text, arguments)) : "";

    /// <summary>"{0} turn(|s)", "{0} stor(y|ies)": the first form is used only after a 1.</summary>
    public static string Counted(string text) => text.Contains('|') ? CountedWord().Replace(text, Inflect) : text;

    private static string Inflect(Match found) =>
        found.Groups["before"].Value + found.Groups[found.Groups["number"].Value == "1" ? "one" : "many"].Value;

    [GeneratedRegex(@"(?<before>(?<number>\d[\d,.]*)[^\d()]*)\((?<one>[^()|]*)\|(?<many>[^()|]*)\)")]
    private static partial Regex CountedWord();

    private static string? FindText(string? id)
    {
        if (string.IsNullOrEmpty(id)) return null;
        var text = TextTable?[id]?.ja;
        return string.IsNullOrEmpty(text) ? null : text;
    }
}
