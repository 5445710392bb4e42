namespace Sixfold.Engine;

/// <summary>What a text field and the host's keyboard or input method tell each other.</summary>
public static partial class Input
{
    /// <summary>
    /// Where the focused text field shows what is typed, on the screen; null = nobody types. The host opens its keyboard or input method there.
    /// </summary>
    public static Rect? TypingAt { get; set; }

    /// <summary>
    /// All keys and pieces of text since the last frame, one after the other: a slow frame mustn't let a letter overtake the stroke that deletes.
    /// </summary>
    internal static IReadOnlyList<(string Key, string Text)> Typed => Written;

    /// <summary>What the input method is still composing. It belongs to the text only when it comes as typed text.</summary>
    public static string Composing { get; private set; } = "";

    public static void FeedComposing(string text) => Composing = text;
}
