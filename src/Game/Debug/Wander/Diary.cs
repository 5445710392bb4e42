namespace Sixfold.Game.Debug.Wander;

/// <summary>The last actions of a random player. When the game reports an error, they are printed as a script.</summary>
internal sealed class Diary
{
    private readonly ScriptPlayer _player;
    private readonly int _most;
    private readonly Queue<string> _last = new();

    public Diary(ScriptPlayer player, int most)
    {
        (_player, _most) = (player, most);
        Log.Written += Confess;
    }

    public void Note(string line, double now)
    {
        _last.Enqueue($"{line}    # {World.Active.Name} {now:0.0}");
        if (_last.Count > _most) _last.Dequeue();
    }

    /// <summary>The failure to throw when the player is stuck.</summary>
    public ScriptFailure Lost(string why)
    {
        Confess(LogLevel.Error, why);
        return new(why);
    }

    public void Close() => Log.Written -= Confess;

    private void Confess(LogLevel level, string text)
    {
        if (level != LogLevel.Error || _last.Count == 0) return;
        _player.Print("# the last touches");
        foreach (var line in _last) _player.Print(line);
        _last.Clear();
    }
}
