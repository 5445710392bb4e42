using System.Text.RegularExpressions;

namespace Sixfold.Engine;

/// <summary>Finds texts on the screen that still have gaps or choices, or are only an id: "{0} left", "3 win(|s)", "HOME_TITLE".</summary>
internal static partial class UnfinishedTexts
{
    public static string? First()
    {
        foreach (var label in World.FindAll<Label>())
        {
            if (label.Object.Showing && label.Running && Unfinished().IsMatch(label.Text)) return $"{label.Object.Transform.Path} reads \"{label.Text}\"";
        }

        return null;
    }

    [GeneratedRegex(@"\{\d+(:[^}]*)?\}|\([a-z]*(\||$)|^[A-Z]{3,}[A-Z0-9]*([_-][A-Z0-9]+){2,}$")]
    private static partial Regex Unfinished();
}
