using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>
/// Stops a fight where a phase begins, written like "3 Main", or "3 Main P2" for the player who moves second: the way from a strange fight to a test.
/// </summary>
internal sealed class FightStop
{
    private readonly int _turn;
    private readonly FightPhase _phase;
    private readonly bool _isSecond;
    private readonly string? _file;
    private readonly SceneFights _fights;

    public FightStop(SceneFights fights, string words, string? file)
    {
        (_fights, _file) = (fights, file);
        if (words.Split(' ') is not [var turn, var phase, .. var second] || second is not ([] or ["P1" or "P2"])
            || !int.TryParse(turn, out _turn) || !Enum.TryParse(phase, ignoreCase: true, out _phase))
            throw new FormatException("--until takes a turn and a phase, like \"3 Main\" or \"3 Main P2\"; phases are "
                + string.Join(' ', Enum.GetNames<FightPhase>().Skip(1)));
        _isSecond = second is ["P2"];
        fights.Saving = Look;
    }

    /// <summary>The position as a fixture; null when the fight ended earlier.</summary>
    public string? Position { get; private set; }

    private void Look()
    {
        var fight = _fights.Scene.Context;
        if (Position != null || fight.Finished || fight.TurnCount < _turn || fight.FightPhase != _phase || _isSecond && fight.TurnPlayer.PreemptiveId == 0)
            return;
        Position = Fixture.Write(fight);
        if (_file != null) Save(_fights.Scene.Model!, _file);
    }

    /// <summary>P1 has the turn, as in the written position.</summary>
    private static void Save(ModelFight fight, string file)
    {
        if (!fight.Context.TurnPlayer.IsOwner)
        {
            var (turned, bytes) = (FightWiring.New(), new byte[16]);
            fight.Serialize(ref bytes, 0, saveSettings: true);
            turned.Deserialize(bytes, 0, swap: true);
            fight = turned;
        }

        fight.Save(file);
    }
}
