namespace Client.Scenes.Fight;

/// <summary>Whose turn it is, and whose time ran out.</summary>
public sealed partial class FightContext
{
    private readonly bool[] _warningVoicePlayed = new bool[2];
    private int _initiativeIndex;
    private bool _hasTimedOut;

    /// <summary>Of the side that moves first.</summary>
    public int PreemptiveIndex { get; private set; }
    /// <summary>Both sides' turns count as one.</summary>
    public int TurnCount { get; private set; } = 1;

    public int InitiativeIndex
    {
        get => _initiativeIndex;
        set
        {
            _initiativeIndex = value;
            foreach (var player in Players) player.SetTurnFighter(player.Index == value);
        }
    }

    public PlayerContext TurnPlayer => Players[_initiativeIndex];
    public PlayerContext NonTurnPlayer => Players[_initiativeIndex ^ 1];
    /// <summary>Who has to decide now: until the stand-up both do, so each client looks at its own side.</summary>
    public PlayerContext InitiativePlayer => StandUpFinished ? TurnPlayer : P1;

    public bool TimeLimitRequired => Settings?.TimeLimitRequired == true
        || FightType is FightType.Rank or FightType.Shop or FightType.ShopSenior || (FightType == FightType.Debug && DebugOptions.GetFightTimeLimit);
    public bool HasTimedOut => _hasTimedOut && TimeLimitRequired;
    public bool TimedOut { set => SetTimeOut(value); }
    public bool IsTimeOut => TimeLimitRequired && InitiativePlayer.TimerEnabled && InitiativePlayer.RestTime <= 0;

    public void SetPreemptiveIndex(int index)
    {
        PreemptiveIndex = index;
        Players[index].SetPreemptiveId(0);
        Players[index ^ 1].SetPreemptiveId(1);
        ResetInitiative();
    }

    public void ResetInitiative() => GiveInitiative(PreemptiveIndex);
    public void SwitchInitiative() => GiveInitiative(_initiativeIndex ^ 1);

    public void GoNextTurn()
    {
        P1.GoNextTurn();
        P2.GoNextTurn();
        TurnCount++;
        ResetInitiative();
    }

    public void SetTimeOut(bool value) => _hasTimedOut = value;

    /// <summary>Each warning is spoken once a turn.</summary>
    public bool WarningVoicePlayed(int index) => _warningVoicePlayed.SafeGetElementAt(index);
    public void SetWarningVoicePlayed(int index, bool value) => _warningVoicePlayed[index] = value;
    public void ResetWarningVoicePlayed(int index) => SetWarningVoicePlayed(index, false);
    public void ResetAllWarningVoicesPlayed() => Array.Clear(_warningVoicePlayed);

    private void GiveInitiative(int index)
    {
        InitiativeIndex = index;
        _hasTimedOut = false;
        P1.StopCountDown();
        P2.StopCountDown();
        InitiativePlayer.OnInitiativeChanged();
        ResetAllWarningVoicesPlayed();
    }
}
