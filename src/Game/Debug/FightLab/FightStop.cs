using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Stops a fight where a phase begins, written like "3 Main": the way from a strange fight to a test.</summary>
internal sealed class FightStop
{
    private readonly int _turn;
    private readonly FightPhase _phase;
    private readonly string? _file;
    private readonly SceneFights _fights;

    public FightStop(SceneFights fights, string words, string? file)
    {
        (_fights, _file) = (fights, file);
        if (words.Split(' ') is not [var turn, var phase] || !int.TryParse(turn, out _turn) || !Enum.TryParse(phase, ignoreCase: true, out _phase))
            throw new FormatException($"--until takes a turn and a phase, like \"3 Main\"; phases are {string.Join(' ', Enum.GetNames<FightPhase>().Skip(1))}");
        fights.Saving = Look;
    }

    /// <summary>The position as a fixture; null when the fight ended before.</summary>
    public string? Position { get; private set; }

    private void Look()
    {
        var fight = _fights.Scene.Context;
        if (Position != null || fight.Finished || fight.TurnCount < _turn || fight.FightPhase != _phase) return;
        Position = Fixture.Write(fight);
        if (_file != null) _fights.Scene.Model!.Save(_file);
    }
}
