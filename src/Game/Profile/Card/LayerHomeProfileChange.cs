using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Changes the player's name, or the line about themselves.</summary>
public sealed class LayerHomeProfileChange : LayerMenuInputDialogBase
{
    /// <summary>Letters in one of two lines. If the text breaks between words, the second line may be a little longer.</summary>
    private const int LineLength = 15, LongestLine = 20;

    public bool IsNameChangeMode { get; private set; }

    public static Answer Open(StateStack s, IOpener from, InputDialogArgv question, bool isName) =>
        WayIn.Dialog<LayerHomeProfileChange>(s, from, "Home_ProfileChange", question, isName);

    /// <param name="argv">Answer, camera, the question, whether it is about the name.</param>
    public override void Initialize(object?[]? argv)
    {
        IsNameChangeMode = argv.SafeGetElementAt(3) is true;
        ShouldInitializeOnInput = IsNameChangeMode;
        base.Initialize(argv);
    }

    /// <summary>
    /// At most two lines. A long text breaks between words or, failing that, in the middle; a third line is dropped.
    /// Screens with room for only one line remove the break.
    /// </summary>
    public static string Fold(string comment)
    {
        if (comment.Contains('\n')) return string.Join('\n', comment.Split('\n').Take(2).Select(line => line[..Fit(line)]));
        if (comment.Length <= LineLength) return comment;
        var space = comment.LastIndexOf(' ', LineLength);
        return space > 0 && comment.Length - space - 1 <= LongestLine
            ? $"{comment[..(space + 1)]}\n{comment[(space + 1)..]}"
            : $"{comment[..Fit(comment)]}\n{comment[Fit(comment)..]}";
    }

    protected override IEnumerator CoAccept(StateStack s)
    {
        var text = Result?.ResultInputDialogText ?? "";
        yield return MenuStateDelegates.CoRequest(s, level =>
        {
            if (IsNameChangeMode) SharedStateDelegates.PushStateRequestChangeNameApi(level, text);
            else SharedStateDelegates.PushStateRequestChangeCommentApi(level, Fold(text));
        });
        if (IsNameChangeMode) GameData.LocalUserName = gv.Instance?.My?.Name ?? "";
    }

    /// <summary>How much of a line fits, without half a character at its end.</summary>
    private static int Fit(string line) => line.Length <= LineLength ? line.Length : char.IsHighSurrogate(line[LineLength - 1]) ? LineLength - 1 : LineLength;
}
