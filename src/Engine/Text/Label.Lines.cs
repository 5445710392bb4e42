using System.Text;

namespace Sixfold.Engine;

/// <summary>The letters' places, worked out when asked for and kept until text or width change.</summary>
public sealed partial class Label
{
    private const float LeastShrink = 0.4f;

    private readonly TextLines _lines = new();
    private bool _unread = true;
    private float _width = -1, _shrink = 1;

    /// <summary>The text as a player reads it: without tags.</summary>
    internal string Shown
    {
        get
        {
            if (_unread) Read(1);
            var text = new StringBuilder();
            foreach (ref var letter in _lines.Letters) text.Append(letter.Rune == LetterReader.SecondHalf ? "" : new Rune(letter.Rune).ToString());
            return text.ToString();
        }
    }

    /// <summary>The size that its letters have in their box.</summary>
    internal float FittingSize
    {
        get
        {
            Fit(Transform.Box.Size);
            return Size * _shrink;
        }
    }

    private void Write<T>(ref T store, T value)
    {
        if (EqualityComparer<T>.Default.Equals(store, value)) return;
        store = value;
        _unread = true;
        Changed();
    }

    private TextLines Lines(float width)
    {
        if (_unread || _shrink != 1) Read(1);
        if (width != _width) Break(width);
        return _lines;
    }

    private void Read(float shrink)
    {
        (_unread, _shrink, _width) = (false, shrink, -1);
        _lines.Read(_text, Font, Size * shrink, _rich);
    }

    private void Break(float width)
    {
        _width = width;
        var size = Size * _shrink;
        if ((int)_align % 3 == 1) _lines.BreakEvenly(width, _lineSpacing, Font, size);
        else if (_typed) _lines.Break(width, _lineSpacing, Font, size);
        else _lines.BreakInCompany(width, _lineSpacing, Font, size);
    }

    /// <summary>Lays out the lines for a box: a text that is too long shrinks if it may, and so does one with a word that would break.</summary>
    private void Fit(Vector2 box)
    {
        var width = _wrap ? box.X : 0;
        Lines(width);
        if (_overflow != Overflow.Shrink || box.X <= 0 || box.Y <= 0) return;
        while (_shrink > LeastShrink && (_lines.Height > box.Y + 0.5f || _lines.IsTorn || (!_wrap && _lines.Natural > box.X + 0.5f)))
        {
            Read(_wrap ? _shrink * 0.95f : _shrink * Math.Clamp(MathF.Min(box.X / _lines.Natural, box.Y / _lines.Height), 0.5f, 0.99f));
            Break(width);
        }
    }

    /// <summary>Where the letter at this index begins: the left end of its baseline, in local pixels.</summary>
    public Vector2 CaretAt(int index)
    {
        var box = Transform.Box;
        Fit(box.Size);
        var letters = _lines.Letters;
        var top = Top(box);
        for (var l = 0; l < _lines.Lines.Count; l++)
        {
            var line = _lines.Lines[l];
            // At a line feed the caret stays at the end of the line; at a mere wrap it is at the start of the next.
            if (l == _lines.Lines.Count - 1 || letters[line.End].Source > index || (letters[line.End].Source == index && letters[line.End].Rune == '\n'))
            {
                var x = 0f;
                for (var i = line.Start; i < line.End && letters[i].Source < index; i++) x = letters[i].X + letters[i].Advance;
                return new(Left(box, line) + x, top - line.Ascent);
            }

            top -= line.Height;
        }

        return new(Left(box, default), top);
    }

    /// <summary>The index in the text that is nearest to a point in local pixels.</summary>
    public int IndexAt(Vector2 own)
    {
        var box = Transform.Box;
        Fit(box.Size);
        var letters = _lines.Letters;
        var top = Top(box);
        foreach (var line in _lines.Lines)
        {
            top -= line.Height;
            if (own.Y < top && line.End < letters.Length) continue;
            var x = own.X - Left(box, line);
            for (var i = line.Start; i < line.End; i++)
                if (x < letters[i].X + letters[i].Advance / 2) return letters[i].Source;
            return line.End < letters.Length ? letters[line.End].Source : _text.Length;
        }

        return _text.Length;
    }

    private float Left(Rect box, in TextLines.Line line) => ((int)_align % 3) switch
    {
        0 => box.X,
        1 => box.X + (box.Width - line.Width) / 2,
        _ => box.Right - line.Width,
    };

    private float Top(Rect box) => ((int)_align / 3) switch
    {
        // Text that is cut off still shows its first line.
        _ when _overflow == Overflow.Cut && _lines.Height > box.Height => box.Top,
        0 => box.Top,
        1 => box.Top - (box.Height - _lines.Height) / 2,
        _ => box.Y + _lines.Height,
    };
}
