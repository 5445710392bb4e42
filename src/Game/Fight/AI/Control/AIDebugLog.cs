using System.Text;
using System.Text.RegularExpressions;

namespace Client.Scenes.Fight;

/// <summary>
/// The route that a decision took through its graphs: states, nodes, and what each decided. Parts graphs are indented.
/// Nothing is written unless the developers' switch is on.
/// </summary>
public sealed partial class AIDebugLog
{
    public static readonly Color Yellow = new(1, 235 / 255f, 4 / 255f, 1), Cyan = new(0, 1, 1, 1), Magenta = new(1, 0, 1, 1), Green = new(0, 1, 0, 1), Red = new(1, 0, 0, 1);

    private static readonly string NodeRule = new('=', 51), BehaviorRule = new('-', 47);

    private readonly StringBuilder _text = new();

    public static bool IsOn => DebugOptions.GetFightAILog;
    public string LogText => _text.ToString();
    /// <summary>No state is open at this depth.</summary>
    public bool IsFirst { get; private set; } = true;
    public int Hierarchy { get; private set; }

    private string Indent => string.Concat(Enumerable.Repeat("    >", Hierarchy));

    public void Clear()
    {
        _text.Clear();
        (IsFirst, Hierarchy) = (true, 0);
    }

    public void AddLineText(string text, Color color, bool lineFeed = true)
    {
        if (IsOn) _text.Append($"<color=#{Hex(color)}>{Indent}{text}</color>\n");
    }

    public void AddLineText(string text)
    {
        if (IsOn) _text.Append($"{Indent}{text}\n");
    }

    public void AddLineFeed()
    {
        if (IsOn) _text.Append('\n');
    }

    public void EraseLineFeed()
    {
        while (IsOn && _text.Length > 0 && _text[^1] == '\n') _text.Length--;
    }

    public void UpHierarchy()
    {
        if (IsOn) Hierarchy++;
    }

    public void DownHierarchy()
    {
        if (IsOn) Hierarchy = Math.Max(0, Hierarchy - 1);
    }

    public void SetIsFirst(bool value)
    {
        if (IsOn) IsFirst = value;
    }

    public void AddStartNodeText(string stateName)
    {
        if (!IsOn || !IsFirst) return;
        IsFirst = false;
        AddLineText(NodeRule, Yellow);
        AddLineText("==== ノード開始 " + stateName, Yellow);
        AddLineText(NodeRule, Yellow);
        UpHierarchy();
    }

    public void AddEndNodeText(string stateComment)
    {
        if (!IsOn || IsFirst) return;
        IsFirst = true;
        DownHierarchy();
        AddLineText("==== ノード終了: " + stateComment, Yellow);
        AddLineText(NodeRule, Yellow);
    }

    public void AddBehaviorHeaderText(string name) => AddBehaviorHeaderText(name, Cyan);

    public void AddBehaviorHeaderText(string name, Color color)
    {
        if (!IsOn) return;
        AddLineText("-------------------- 挙動名 -------------------", color);
        AddLineText("--" + name, color);
        AddLineText(BehaviorRule, color);
    }

    public void AddBehaviorFooterText() => AddLineText(BehaviorRule, Cyan);

    public void AddBehaviorFooterText(Color color)
    {
        AddLineText(BehaviorRule, color);
        AddLineFeed();
    }

    /// <summary>Writes a finished run's route to the program's log.</summary>
    public void Dump()
    {
        if (IsOn && _text.Length > 0) Log.Info(LogText);
    }

    /// <summary>Without the colours.</summary>
    public override string ToString() => ColorTag().Replace(LogText, "");

    private static string Hex(Color color) =>
        string.Concat(new[] { color.R, color.G, color.B, color.A }.Select(channel => ((int)MathF.Round(channel * 255)).ToString("X2")));

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColorTag();
}
