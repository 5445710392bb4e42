namespace Sixfold.Engine;

/// <summary>
/// A clean headless world with a script player: what tests and <c>./dev script</c> run on.
/// Errors that the game reports are thrown at the end of the frame.
/// </summary>
public sealed class Stage
{
    private static Stage? _present;
    private readonly List<string> _errors = [];

    static Stage() => Log.Written += static (level, text) =>
    {
        if (level == LogLevel.Error) _present?._errors.Add(text);
        else _present?.Said.Add(text);
    };

    public Stage(HeadlessHost? host = null)
    {
        Host = host ?? new();
        _present = this;
        Device.Clipboard = "";
        Loop.Start(Host);
    }

    public HeadlessHost Host { get; }
    /// <summary>The game's notes and warnings.</summary>
    public List<string> Said { get; } = [];

    public void Frames(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            Loop.Frame();
            if (_errors.Count > 0) throw new InvalidOperationException(TakeErrors());
        }
    }

    /// <summary>Returns the errors and forgets them, for tests that expect some.</summary>
    public string TakeErrors()
    {
        var all = string.Join('\n', _errors);
        _errors.Clear();
        return all;
    }

    /// <summary>Plays a script to its end and returns what it printed. Throws if a step fails.</summary>
    public string Play(string script, string file = "script")
    {
        var printed = new List<string>();
        var failure = Play(ScriptLine.Read(file, script), printed.Add);
        return failure == null ? string.Join('\n', printed) : throw new ScriptFailure(failure);
    }

    /// <summary>Plays lines and returns what went wrong; null if all went well. With <paramref name="watch"/>, every frame is drawn and then watched.</summary>
    public string? Play(IEnumerable<ScriptLine> lines, Action<string> print, Action<string>? shoot = null, Action? watch = null)
    {
        using var player = new ScriptPlayer(lines, print) { Shoot = shoot };
        for (player.Step(); !player.Done; player.Step())
        {
            Loop.Frame(player.Shooting || watch != null);
            watch?.Invoke();
        }

        _errors.Clear();
        return player.Failure;
    }
}
