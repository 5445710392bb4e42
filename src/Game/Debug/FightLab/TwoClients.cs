using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>
/// One fight on two clients over a bad line: each issues its own turns and follows the other's. After every phase both must have the same state.
/// </summary>
public sealed class TwoClients
{
    private const int LoseEvery = 7, MaxWaits = 1000;

    private readonly Stage _stage;
    private readonly LabRoom _room = new(LoseEvery);
    private readonly Client[] _clients;

    public TwoClients(Stage stage, Func<SettingData> settings)
    {
        _stage = stage;
        var mirrored = settings();
        Array.Reverse(mirrored.Players);
        _clients = [new(stage, settings(), _room), new(stage, mirrored, _room)];
    }

    /// <summary>Also writes the first line in which the two differ.</summary>
    public JsonMap Play(TextWriter differences)
    {
        foreach (var client in _clients) client.Referee.Deal();
        foreach (var client in _clients) client.Referee.AnnounceMulligan();
        foreach (var client in _clients) FightUtil.TakeMulliganCommand(client.Lab.Fight);
        foreach (var client in _clients) client.Referee.Begin();

        var (turns, same) = (0, 0);
        var fight = _clients[0].Lab.Fight;
        for (; !fight.HasJudged && !LabFight.IsTooLong(fight); turns++)
        {
            var (issuer, follower) = _clients[0].Acts ? (_clients[0], _clients[1]) : (_clients[1], _clients[0]);
            PlayTurn(issuer, follower);
            if (Difference(issuer, follower) is not { } difference) same++;
            else if (same == turns) differences.WriteLine($"turn {turns + 1}: {difference}");
        }
        return new() { ["turns"] = turns, ["same"] = same, ["lost"] = _room.Lost, ["reason"] = LabFight.EndOf(fight) };
    }

    private void PlayTurn(Client issuer, Client follower)
    {
        while (issuer.Acts && !issuer.Lab.Fight.HasJudged)
        {
            issuer.Referee.Step();
            Exchange(follower);
        }

        for (var waits = 0; !issuer.Lab.Commands.IsSendBufferEmpty; waits++)
        {
            if (waits == MaxWaits) throw new InvalidOperationException("The other client never gets the turn's end");
            _stage.Frames();
            issuer.Lab.Commands.Resend();
            Exchange(follower);
        }
    }

    private void Exchange(Client follower)
    {
        _room.Deliver();
        follower.Lab.Execute();
        follower.Lab.Model.CommManager.SetPlayerCustomProperty(FightDefines.PlayerPropShippingNo, follower.Lab.Fight.LatestShippingNo);
    }

    private static string? Difference(Client issuer, Client follower)
    {
        var (here, there) = (issuer.TakePhases(), follower.TakePhases());
        return here.Length != there.Length
            ? $"{here.Length} phases against {there.Length}"
            : here.Zip(there, Fingerprint.Changes).SelectMany(lines => lines).FirstOrDefault();
    }

    private sealed class Client
    {
        private readonly List<SortedDictionary<string, string>> _phases = [];

        public Client(Stage stage, SettingData settings, LabRoom room)
        {
            settings.IsSinglePlayer = false;
            Lab = new(stage, settings, room.Join());
            Referee = new(Lab);
            Lab.Commands.Executed += command =>
            {
                if (command is CommandEndOfPhase or CommandJudgement) _phases.Add(Fingerprint.Of(Lab.Fight));
            };
        }

        public LabFight Lab { get; }
        public Referee Referee { get; }
        public bool Acts => Lab.Fight.TurnPlayer == Lab.Fight.P1;

        public SortedDictionary<string, string>[] TakePhases()
        {
            var phases = _phases.ToArray();
            _phases.Clear();
            return phases;
        }
    }
}
