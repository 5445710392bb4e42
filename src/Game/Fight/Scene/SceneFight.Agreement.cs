namespace Client.Scenes.Fight;

/// <summary>Both clients must have the same fight: the same setup before it begins, and the same state at each turn's start.</summary>
public sealed partial class SceneFight
{
    private const float GapSeconds = 3, LastWordSeconds = 8;
    /// <summary>How much longer than the longest turn an opponent may be silent.</summary>
    private const float SilenceSeconds = 15;

    /// <summary>Turn, side and fingerprint, as the opponent reads them.</summary>
    public event Action<string>? TurnBegan;

    private bool _isApart, _follows, _handsOver;
    private float _gap, _over, _idle, _silence;
    private string _turn = "";

    /// <summary>What both sides see of the setup, the same text on both clients.</summary>
    internal static string SetupOf(SettingData settings)
    {
        var sides = settings.Players.OrderBy(side => side.UserId).Select(side =>
            $"{side.UserId} {side.RandSeed} {side.PowerAdjustment} {side.MaxDamage} {side.InitialDamage} {side.InitialUsedCb} {side.ShouldShuffle} {string.Join(' ', side.DeckItems.Select(card => $"{card.UnitId}:{card.TriggerId}"))}");
        // Ranked and tournament fights play the same: a search in one may find an opponent from the other.
        var type = FightUtil.IsShopFight(settings.FightType) ? FightType.Rank : settings.FightType;
        return $"{type} {settings.PreemptiveUserId} {settings.TimerMode} {settings.SkipMulligan}\n{string.Join('\n', sides)}";
    }

    private void PublishSetup() =>
        Model!.CommManager.SetPlayerCustomProperty(FightDefines.PlayerPropSetup, Stable.Hash(SetupOf(Context.Settings!)).ToString("x8"));

    /// <summary>Equal user ids count as different setups, too: the sides couldn't be told apart.</summary>
    private bool HasSameSetup()
    {
        var (rooms, settings) = (Model!.CommManager, Context.Settings!);
        var others = rooms.GetPlayerCustomProperty(Model.OppoRoomsPlayer, FightDefines.PlayerPropSetup, "");
        return settings.P1!.UserId != settings.P2!.UserId
            && (others == "" || others == rooms.GetPlayerCustomProperty(rooms.Player, FightDefines.PlayerPropSetup, ""));
    }

    /// <summary>Published as each turn begins.</summary>
    private void PublishTurn()
    {
        if (Context.IsSinglePlayer || !Context.IsPlayerRole) return;
        PublishTurn($"{Context.TurnCount}.{Context.TurnPlayer.PreemptiveId} {Fingerprint.Hash(Context)}");
    }

    private void PublishTurn(string turn)
    {
        _turn = turn;
        Model!.CommManager.SetPlayerCustomProperty(FightDefines.PlayerPropTurn, turn);
        TurnBegan?.Invoke(turn);
    }

    /// <summary>With the opponent's fight, this client also takes over what the opponent published about the turn's beginning.</summary>
    private void TakeTurn()
    {
        if (Context.IsPlayerRole && Model!.CommManager.GetPlayerCustomProperty(Model.OppoRoomsPlayer, FightDefines.PlayerPropTurn, "") is not "" and var others)
            PublishTurn(others);
    }

    /// <summary>The player who isn't on turn follows, and gets the other's fight when the two have diverged.</summary>
    private void CompareTurn()
    {
        var others = Model!.CommManager.GetPlayerCustomProperty(Model.OppoRoomsPlayer, FightDefines.PlayerPropTurn, "");
        if (_turn == "" || others == "" || others == _turn || others.Split(' ')[0] != _turn.Split(' ')[0]) return;
        Part($"this client's turn began as {_turn}, the other's as {others}");
        _turn = "";
    }

    /// <summary>A gap in the other's commands that nothing closes.</summary>
    private void WatchGap()
    {
        _gap = Context.HasCommandLost && Context.IsPlayerRole ? _gap + Director.DeltaTime : 0;
        if (_gap < GapSeconds) return;
        _gap = 0;
        Part($"commands after {Context.LatestShippingNo} never came");
    }

    /// <summary>Both clients wait for each other: some command must have been misunderstood.</summary>
    private void WatchStandstill()
    {
        _idle = _follows && !_isCatchingUp && Context.IsPlayerRole && CommandManager.IsEmpty ? _idle + Director.DeltaTime : 0;
        _follows = false;
        var (rooms, waits) = (Model!.CommManager, _idle >= GapSeconds);
        if (rooms.GetPlayerCustomProperty(rooms.Player, FightDefines.PlayerPropWaits, false) != waits)
            rooms.SetPlayerCustomProperty(FightDefines.PlayerPropWaits, waits);
        if (_idle < GapSeconds * 2 || !rooms.GetPlayerCustomProperty(Model.OppoRoomsPlayer, FightDefines.PlayerPropWaits, false)) return;
        _idle = 0;
        Part("both wait");
    }

    /// <summary>An opponent who is present reports running out of time. A modified client may not, and nobody waits for it for ever.</summary>
    private void WatchSilence()
    {
        var isSilent = (_follows || _handsOver) && Context.TimeLimitRequired && Context.IsPlayerRole && !_isCatchingUp;
        _silence = isSilent ? _silence + Director.DeltaTime : 0;
        _handsOver = false;
        if (_silence >= GameData.GetFightMaxSeconds() + SilenceSeconds) Context.SetJudgement(Context.P1.PreemptiveId == 0 ? 1 : -1, JudgeReason.TimeOut);
    }

    /// <summary>The room knows how the fight ended, but the opponent's last commands are missing. They may still come, even after a reconnection.</summary>
    private void WatchEnd()
    {
        var isOver = Context.IsPlayerRole && CommandManager.IsEmpty && CommandManager.Executing == null
            && FightUtil.GetRoomSyncId(Context, FightSyncId.Default) == FightSyncId.EndOfGame;
        _over = isOver ? _over + Director.DeltaTime : 0;
        var limit = Model!.Rollcall == FightRollcall.NotEnoughPlayers ? ReconnectSeconds + LastWordSeconds : LastWordSeconds;
        if (_over >= limit && !Context.HasJudged && !Context.HasErrorOccurred) TakeVerdict();
    }

    private void Part(string why)
    {
        // The fight that counts is the other's.
        _wasAway = _isApart = true;
        Log.Info("The other client's fight is asked for: " + why);
    }
}
