using System.Collections;

namespace Sixfold.Engine;

/// <summary>
/// Plays a script, one command per line. Call <see cref="Step"/> before each frame, with a window or without one.
/// It ends at the first command that can't be done and at the first error that the game reports.
/// </summary>
public sealed class ScriptPlayer : IDisposable
{
    private readonly Queue<ScriptLine> _lines;
    private readonly Action<string> _print;
    private readonly Stack<IEnumerator> _legs = new();
    private ScriptLine? _line;
    private string? _error;

    public ScriptPlayer(IEnumerable<ScriptLine> lines, Action<string> print)
    {
        (_lines, _print) = (new(lines), print);
        Log.Written += Hear;
    }

    /// <summary>Describes where the game is at; the game sets it. Printed when a script fails.</summary>
    public static Func<string>? Whereabouts { get; set; }

    public bool Done { get; private set; }
    /// <summary>File, line and what went wrong; null while all is well.</summary>
    public string? Failure { get; private set; }

    /// <summary>How this host takes a picture; null = it can't, and shots are skipped.</summary>
    public Action<string>? Shoot { get; init; }

    /// <summary>The game's notes and warnings since the script began.</summary>
    public List<string> Heard { get; } = [];

    /// <summary>The next frame has to be drawn.</summary>
    public bool Shooting { get; set; }

    /// <summary>For what lasts from one line to the next, such as the numbers of an earlier count.</summary>
    public Dictionary<string, object> Notes { get; } = [];

    public void Print(string text) => _print(text);

    /// <summary>Does what this text would do on a line of its own, for words that are made of others.</summary>
    public IEnumerator Do(string text) => ScriptWords.Get(text.Split(' ')[0])!(this, new(_line!.File, _line.Number, text));

    public void Step()
    {
        try
        {
            while (!Done && !Leg()) Next();
        }
        catch (Exception e)
        {
            Fail(e is ScriptFailure ? e.Message : e.ToString());
        }
    }

    public void Dispose() => Log.Written -= Hear;

    /// <summary>True when the current command wants a frame.</summary>
    private bool Leg()
    {
        if (_error != null) throw new ScriptFailure("the game reported: " + _error);
        while (_legs.TryPeek(out var top))
        {
            if (!top.MoveNext()) _legs.Pop();
            else if (top.Current is IEnumerator inner) _legs.Push(inner);
            else return true;
        }

        return false;
    }

    private void Next()
    {
        if (!_lines.TryDequeue(out _line))
        {
            End();
            return;
        }

        var word = ScriptWords.Get(_line.Word) ?? throw new ScriptFailure($"there is no such word{ScriptWords.Near(_line.Word)}; ./dev script lists them");
        if (_line.Word != "counts") _print(_line.Text);
        _legs.Push(word(this, _line));
    }

    private void Fail(string why)
    {
        Failure = _line?.Fail(why).Message ?? why;
        if (Whereabouts?.Invoke() is { } where) _print(where);
        End();
    }

    private void End()
    {
        Done = true;
        Dispose();
    }

    private void Hear(LogLevel level, string text)
    {
        if (level == LogLevel.Error) _error ??= text;
        else Heard.Add(text);
    }
}
