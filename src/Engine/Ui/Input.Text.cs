namespace Sixfold.Engine;

/// <summary>What a text field and the host's keyboard or input method exchange.</summary>
public static partial class Input
{
    /// <summary>
    /// Where on the screen the focused text field shows what is typed; null = none has the focus. The host opens its keyboard or input method there.
    /// </summary>
    public static Rect? TypingAt { get; set; }

    /// <summary>
    /// All keys and pieces of text since the last frame, in order: even in a slow frame, no letter may overtake the key that deletes.
    /// </summary>
    internal static IReadOnlyList<(string Key, string Text)> Typed => Written;

    /// <summary>What the input method is still composing. It isn't part of the text until it arrives as typed text.</summary>
    public static string Composing { get; private set; } = "";

    public static void FeedComposing(string text) => Composing = text;
}
