using System.Globalization;
using System.Text;

namespace Sixfold.Engine;

/// <summary>What may be typed.</summary>
public enum TextKind
{
    Text = 0, Lines = 1, Whole = 2,
    /// <summary>Onlookers can't read it, and it can't be copied.</summary>
    Secret = 3,
}

/// <summary>
/// Text that the player writes, in one line or several. At most one field has the focus:
/// a click gives it, a touch elsewhere, Escape or Enter takes it away. Where several lines may be written, Enter begins the next one.
/// </summary>
public partial class TextField : Control, IClick
{
    private string _text = "", _placeholder = "";

    /// <summary>Line feeds that don't belong there and everything beyond the limit are left out.</summary>
    [Scene]
    public string Text
    {
        get => _text;
        set
        {
            value = Fit(value ?? "");
            if (_text == value) return;
            _text = value;
            _caret = _mark = Math.Min(_caret, value.Length);
            ShowText();
            if (Created) Changed.Raise(value);
        }
    }

    /// <summary>Shown while there is no text.</summary>
    [Scene]
    public string Placeholder
    {
        get => _placeholder;
        set
        {
            _placeholder = value ?? "";
            ShowText();
        }
    }

    [Scene] public TextKind Kind { get; set; }
    /// <summary>The most characters, as a string's length counts them; none is cut in half. 0 = no limit.</summary>
    [Scene] public int Limit { get; set; }
    /// <summary>The label that shows the text.</summary>
    [Scene] public Label? Line { get; set; }
    [Scene] public ControlEvent<string> Changed { get; private set; } = new();
    /// <summary>Raised on Enter only: on lost focus it would swallow the next click.</summary>
    [Scene] public ControlEvent<string> Ended { get; private set; } = new();
    /// <summary>Raised when only letters were typed that can't be shown, as Korean, Arabic or Hebrew ones.</summary>
    public ControlEvent Refused { get; } = new();

    protected internal override void OnCreate() => ShowText();

    protected internal override void OnDisable()
    {
        Blur();
        base.OnDisable();
    }

    private string Fit(string text)
    {
        text = text.Replace("\r", "");
        if (Kind != TextKind.Lines) text = text.Replace("\n", "");
        return Limit > 0 ? Beginning(text, Limit) : text;
    }

    /// <summary>As many whole characters as fit. What is pasted may be a whole book.</summary>
    private static string Beginning(string text, int most)
    {
        if (text.Length <= most) return text;
        var end = 0;
        while (end + StringInfo.GetNextTextElementLength(text, end) is var next && next <= most) end = next;
        return text[..end];
    }

    /// <summary>Only what the kind allows and the font shows may be typed; code may set anything.</summary>
    private string Allowed(string typed)
    {
        if (Kind == TextKind.Whole) return string.Concat(typed.Select(Latin).Where((c, i) => char.IsAsciiDigit(c) || (c == '-' && i == 0 && First == 0)));
        var shown = string.Concat(Elements(typed.Replace("\r", "")).Where(Shown));
        if (shown == "" && typed.Any(c => !char.IsControl(c))) Refused.Raise();
        return shown;
    }

    private bool Shown(string element) => element == "\n" ? Kind == TextKind.Lines : element.EnumerateRunes().All(Shown);
    private bool Shown(Rune rune) => !Rune.IsControl(rune) && !IsHebrew(rune) && (Line == null || Line.Font.Has(rune));

    /// <summary>The font has these letters, but all texts run from left to right: they would stand backwards.</summary>
    private static bool IsHebrew(Rune rune) => rune.Value is >= 0x590 and < 0x600;

    /// <summary>What a reader sees as one character may be several.</summary>
    private static IEnumerable<string> Elements(string text)
    {
        for (var elements = StringInfo.GetTextElementEnumerator(text); elements.MoveNext();) yield return elements.GetTextElement();
    }

    /// <summary>Japanese keyboards write digits as wide as kanji, Persian and Arabic ones write their own.</summary>
    private static char Latin(char c) => CharUnicodeInfo.GetDecimalDigitValue(c) is >= 0 and var digit ? (char)('0' + digit) : c;
}
