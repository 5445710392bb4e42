namespace Client.DataModel;

/// <summary>Texts by id.</summary>
public sealed partial class GameData
{
    /// <summary>The id itself when there is no text: so a missing one is seen.</summary>
    public static string GetLocalizedText(string? id) => FindText(id) ?? id ?? "";

    public static string GetLocalizedText<T>(string? id, T argument)
    {
        var text = FindText(id);
        return text != null ? string.Format(text, argument) : DebugHelper.IsDebugBuild ? id ?? "" : "";
    }

    /// <summary>Empty when there is no text.</summary>
    public static string GetLocalizedTextWithFormat(string? formatId, params object?[] arguments) => FindText(formatId) is { } text ? string.Format(text, arguments) : "";

    private static string? FindText(string? id)
    {
        if (string.IsNullOrEmpty(id)) return null;
        var text = TextTable?[id]?.ja;
        return string.IsNullOrEmpty(text) ? null : text;
    }
}
