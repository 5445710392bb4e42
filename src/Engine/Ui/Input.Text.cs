namespace Sixfold.Engine;

/// <summary>What a text field and the host's keyboard or input method tell each other.</summary>
public static partial class Input
{
    /// <summary>Where the focused text field shows what is typed, on the screen; null = nobody types. The host opens its keyboard or input method there.</summary>
    public static Rect? TypingAt { get; set; }

    /// <summary>What was typed since the last frame.</summary>
    public static string Typed { get; private set; } = "";

    /// <summary>What the input method is still composing. It belongs to the text only when it comes as typed text.</summary>
    public static string Composing { get; private set; } = "";

    public static void FeedComposing(string text) => Composing = text;
}
