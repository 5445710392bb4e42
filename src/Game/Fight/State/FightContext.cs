namespace Client.Scenes.Fight;

/// <summary>
/// The root of a fight's state. P1 is always the side of this client's user; who moves first is another number,
/// the preemptive id, by which commands and rooms name the sides.
/// </summary>
public sealed partial class FightContext : Component, IFightContext
{
    [Scene] public CommandManager? CommandManager;
    [Scene] public AbilityManager? AbilityManager { get; set; }

    public FightContext() => AttackContext = new() { Context = this };

    public SettingData? Settings { get; private set; }
    public PlayerContext[] Players { get; set; } = [new(), new() { Index = 1 }];
    public PlayerContext P1 => Players[0];
    public PlayerContext P2 => Players[1];
    /// <summary>The statistics that count: those of <see cref="P1"/>.</summary>
    public CollectedData? CollectedData { get; private set; }
    /// <summary>One for the whole fight.</summary>
    public AttackContext AttackContext { get; }

    /// <summary>Complete: only then may this state be sent to another client.</summary>
    public bool IsValid { get; private set; }
    public FightType FightType { get; private set; }
    public FightRole PlayerRole { get; private set; }
    public bool IsSinglePlayer { get; private set; } = true;
    public long OwnerUserId { get; private set; }
    public bool SkipMulligan { get; private set; }
    public int InitialDamage { get; private set; }
    public SettingData.Mission[] Missions { get; private set; } = [new(), new(), new()];
    /// <summary>The turn player has made this turn's ride.</summary>
    public bool IsDoneNormalRide { get; set; }
    /// <summary>The mulligan that was chosen on this client.</summary>
    public CommandMulligan? MulliganCommand { get; private set; }

    /// <summary>Begins a new fight; the setup and the first player are fixed before. Seeds are crossed: each side draws from the other's.</summary>
    public void Setup(SettingData settings)
    {
        Settings = settings;
        (FightType, PlayerRole, IsSinglePlayer, OwnerUserId) = (settings.FightType, settings.Role, settings.IsSinglePlayer, settings.P1!.UserId);
        (AutoModeEnabled, AutoMultiplier) =
            (settings.AutoMode != 0, settings.AutoMode == 2 ? FightDefines.AutoMultiplierHigh : FightDefines.AutoMultiplierDefault);
        (SkipMulligan, Missions) = (settings.SkipMulligan, settings.Missions);
        P1.Setup(settings.P1, this, P2, settings.P2!.RandSeed);
        P2.Setup(settings.P2, this, P1, settings.P1.RandSeed);
        CollectedData = P1.CollectedData;
        AbilityManager?.SetUp(this);
    }

    public void SetSettingData(SettingData settings) => Settings = settings;

    /// <summary>Resumes a stored fight.</summary>
    public void Resume(SettingData settings)
    {
        Settings = settings;
        RestorePlayerRole(settings);
        P1.RestoreSettings(settings.P1!);
        P2.RestoreSettings(settings.P2!);
    }

    public void SetPlayers(PlayerContext[] players) => Players = players;
    public void SetCollectedData(CollectedData data) => CollectedData = data;
    /// <summary>This client's role comes from the setup, not from a stored fight.</summary>
    public void RestorePlayerRole(SettingData settings) => (PlayerRole, IsSinglePlayer) = (settings.Role, settings.IsSinglePlayer);
    public void Validate() => IsValid = true;
    public void Invalidate() => IsValid = false;
    public void StoreMulliganCommand(CommandMulligan? command) => MulliganCommand = command;

    public PlayerContext? PreemptiveIdToPlayer(int preemptiveId) => P1.PreemptiveId == preemptiveId ? P1 : P2.PreemptiveId == preemptiveId ? P2 : null;
    public PlayerContext? UniqueIdToPlayer(int uniqueId) => uniqueId <= 0 ? null : PreemptiveIdToPlayer(uniqueId & 1);
    public UnitContext? UniqueIdToUnit(int uniqueId) => UniqueIdToPlayer(uniqueId)?.FindUnitWithUniqueId(uniqueId);

    /// <summary>Every card that is searched for abilities, the turn player's first.</summary>
    public void GetSearchUnitsToList(List<UnitContext> list)
    {
        TurnPlayer.GetSearchUnitsToList(list);
        NonTurnPlayer.AddSearchUnitsToList(list);
    }
}
