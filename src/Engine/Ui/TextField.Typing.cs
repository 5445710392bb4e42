using System.Globalization;

namespace Sixfold.Engine;

public partial class TextField
{
    /// <summary>The selection is what lies between the caret and the mark.</summary>
    private int _caret, _mark;

    static TextField() => World.Resetting += () => Current = null;

    /// <summary>The field that has the focus.</summary>
    public static TextField? Current { get; private set; }
    public bool Focused => Current == this;

    private int First => Math.Min(_caret, _mark);
    private int Last => Math.Max(_caret, _mark);

    public virtual void OnClick(PointerEvent e)
    {
        if (!Usable) return;
        Focus();
        if (Line == null || _text == "" || !DrawList.CameraOf(Object).Meets(Line.Transform, e.Position, out var own)) return;
        _caret = _mark = Math.Min(Line.IndexAt(own), _text.Length);
        ShowCaret();
    }

    public void Focus()
    {
        if (Focused || !Usable) return;
        Current?.Blur();
        Current = this;
        _caret = _mark = _text.Length;
        ShowCaret();
    }

    /// <summary>All of the text is selected: what is typed replaces it.</summary>
    public bool AllMarked => Focused && First == 0 && Last == _text.Length && Last > 0;

    public void FocusAll()
    {
        Focus();
        _mark = 0;
    }

    public void Blur()
    {
        if (!ReferenceEquals(Current, this)) return;
        // A word that is still being composed can be read already: a tap on "Save" means it, too.
        var word = Input.Composing;
        Input.FeedComposing("");
        Write(word);
        Current = null;
        Input.TypingAt = null;
        ShowText();
    }

    /// <summary>Once a frame, with the frame's touches, keys and text.</summary>
    internal static void Type()
    {
        if (Current != null) Current.Follow();
    }

    private void Follow()
    {
        if (!Usable || Input.Touches.Any(t => t.Phase == TouchPhase.Began && !Holds(HitTest.Top(t.Position)))) Blur();
        else Take();
    }

    private bool Holds(SceneObject? touched) => touched?.All<TextField>(Reach.Above).Contains(this) == true;

    private static void Take()
    {
        var command = Input.Held("left ctrl") || Input.Held("right ctrl") || Input.Held("left gui") || Input.Held("right gui");
        foreach (var (key, text) in Input.Typed)
        {
            // In a slow frame, the key that leads on to another field and the text for that one arrive together.
            if (Current == null) return;
            var field = Current;
            if (text != "") field.Write(text);
            // While it is composing, the input method has its own use for all keys.
            else if (Input.Composing == "" && (command ? Commands : Keys).TryGetValue(key, out var act)) act(field);
        }

        if (Current != null) Current.ShowCaret();
    }

    private static readonly Dictionary<string, Action<TextField>> Keys = new()
    {
        ["left"] = f => f.Go(f.Before(f._caret)),
        ["right"] = f => f.Go(f.After(f._caret)),
        ["home"] = f => f.Go(0),
        ["end"] = f => f.Go(f._text.Length),
        ["backspace"] = f => f.Remove(f.Before(f._caret)),
        ["delete"] = f => f.Remove(f.After(f._caret)),
        ["escape"] = f => f.Blur(),
        ["tab"] = f => f.LeadOn(),
        ["up"] = f => f.Climb(1),
        ["down"] = f => f.Climb(-1),
        ["return"] = f => f.End(),
        ["keypad enter"] = f => f.End(),
    };

    private static readonly Dictionary<string, Action<TextField>> Commands = new()
    {
        ["a"] = f => (f._mark, f._caret) = (0, f._text.Length),
        ["c"] = f => f.Copy(),
        ["x"] = f =>
        {
            f.Copy();
            f.Put("");
        },
        ["v"] = f => f.Write(Device.Clipboard),
    };

    private void Copy()
    {
        if (First < Last && Kind != TextKind.Secret) Device.Clipboard = _text[First..Last];
    }

    /// <summary>Letters that may not be written, or an empty clipboard, leave the selection as it is.</summary>
    private void Write(string typed)
    {
        if (Allowed(typed) is not "" and var piece) Put(piece);
    }

    /// <summary>Replaces the selection. If the text gets too long, the new piece is cut, not what was there before.</summary>
    private void Put(string piece)
    {
        var (first, rest) = (First, _text[Last..]);
        if (Limit > 0) piece = Beginning(piece, Limit - first - rest.Length);
        var end = first + piece.Length;
        _caret = _mark = first;
        Text = _text[..first] + piece + rest;
        _caret = _mark = Math.Min(end, _text.Length);
    }

    private void Remove(int until)
    {
        if (First == Last) _mark = until;
        Put("");
    }

    private void Go(int place)
    {
        _caret = place;
        if (!Input.Held("left shift") && !Input.Held("right shift")) _mark = place;
    }

    /// <summary>Moves the caret to the line above or below.</summary>
    private void Climb(int lines)
    {
        if (Kind != TextKind.Lines || Line == null) return;
        var high = Line.Size * 1.2f;
        Go(Math.Min(Line.IndexAt(Line.CaretAt(_caret) + new Vector2(0, high * (lines + 0.2f))), _text.Length));
    }

    private void End()
    {
        if (Kind == TextKind.Lines)
        {
            Put("\n");
            return;
        }

        Blur();
        Ended.Raise(_text);
    }

    /// <summary>Leads to the screen's next field. If Tab stayed in this one, a passphrase typed after it could be read in the field for the name.</summary>
    private void LeadOn()
    {
        var screen = Object.All<Transform>(Reach.Above)[^1].Object;
        var fields = screen.All<TextField>(Reach.Below).FindAll(field => field.Usable);
        // The only field keeps its caret: if its text were selected, the next letter would replace it.
        if (fields.Count > 1) fields[(fields.IndexOf(this) + 1) % fields.Count].FocusAll();
    }

    private int After(int place) => place >= _text.Length ? _text.Length : place + StringInfo.GetNextTextElementLength(_text, place);
    private int Before(int place) => Before(_text, place);

    private static int Before(string text, int place)
    {
        var (before, next) = (0, 0);
        while (next < place)
        {
            before = next;
            next += StringInfo.GetNextTextElementLength(text, next);
        }

        return before;
    }
}
