namespace Scenario;

/// <summary>Carries out one command after another, page by page, label by label.</summary>
public sealed class ScenarioPlayer(ScenarioEngine engine)
{
    private const int MostInAFrame = 200;

    private ScenarioLabel? _label;
    private int _page, _command;
    private bool _done;

    /// <summary>Seconds left to wait.</summary>
    public float Timer { get; set; }
    /// <summary>The next command needs a file that hasn't loaded yet.</summary>
    public bool IsLoading { get; private set; }

    private ScenarioCommand? Current => _label?.Pages.ElementAtOrDefault(_page)?.Commands.ElementAtOrDefault(_command);

    public void Begin(ScenarioLabel label)
    {
        Clear();
        _label = label;
        engine.Page.Begin(label, 0);
        Load(label);
    }

    public void Clear()
    {
        (_label, _page, _command, _done, Timer, IsLoading) = (null, 0, 0, false, 0, false);
    }

    /// <summary>The player doesn't want to wait.</summary>
    public void Hurry()
    {
        engine.Page.IsHurried = true;
        if (_done) Current?.Hurry(engine);
    }

    public void Tick(float seconds)
    {
        Timer = MathF.Max(0, Timer - seconds);
        for (var i = 0; i < MostInAFrame && _label != null && !engine.Ended; i++)
        {
            if (Current is not { } command)
            {
                Next();
                continue;
            }

            if (!_done)
            {
                // Loaded or failed: what is missing isn't drawn.
                IsLoading = command.Files.Exists(f => !engine.Files.IsReady(f));
                if (IsLoading) return;
                _done = true;
                command.DoCommand(engine);
                if (Current != command) continue;
            }

            if (command.Wait(engine)) return;
            (_command, _done) = (_command + 1, false);
        }
    }

    private void Next()
    {
        (_page, _command, _done) = (_page + 1, 0, false);
        if (_page >= _label!.Pages.Count)
        {
            (_label, _page) = (engine.After(_label), 0);
            if (_label == null)
            {
                engine.End();
                return;
            }

            Load(_label);
        }

        engine.Page.Begin(_label, _page);
    }

    /// <summary>Loads this section's files now, and the next one's while the player reads.</summary>
    private void Load(ScenarioLabel label)
    {
        foreach (var part in new[] { label, engine.After(label) }.OfType<ScenarioLabel>())
            foreach (var file in part.Pages.SelectMany(p => p.Commands).SelectMany(c => c.Files)) engine.Files.Load(file);
    }
}
