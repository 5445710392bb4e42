using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>
/// One side of a fight: its cards, the zones they are in, its counters and clocks.
/// Only the files about card objects need a board; everything else also works on a copy after a plain <c>new</c>.
/// </summary>
public sealed partial class PlayerContext
{
    public ModelFight? Model;
    public FightContext? Context { get; private set; }
    /// <summary>0 is the side of this client's user, drawn near and face up.</summary>
    public int Index;
    public long UserId { get; private set; }
    /// <summary>0 for the side that moves first.</summary>
    public int PreemptiveId { get; private set; }
    public PlayerContext? Oppo { get; private set; }
    public bool IsTurnFighter { get; private set; }
    public bool IsCpu { get; private set; }
    public bool IsUserDeck { get; private set; }
    /// <summary>Developers see this side's hand.</summary>
    public bool ShouldShowHand;
    public SettingData.Player? Settings { get; private set; }
    public AIPhaseController? AIController { get; private set; }

    /// <summary>Which hand cards may be picked now.</summary>
    public Func<PlayerContext, UnitContext, bool> IsSelectableHandUnit = DefaultSelectableHandUnit;

    public bool IsOwner => Index == 0;
    public bool IsFirstAttacker => PreemptiveId == 0;
    public bool IsHuman => !IsCpu;
    public bool IsFighter => Context?.IsPlayerRole ?? false;
    public bool IsCpuOperation { get => Context?.AutoModeEnabled == true || IsCpu; set => IsCpu = value; }
    public bool IsManualOperation => !IsCpuOperation;
    public bool ShouldOpenHand => !IsCpu && IsOwner || ShouldShowHand && DebugHelper.IsDebugBuild;

    public float LocalTimeScale = 1;
    public float TimeScale { get => LocalTimeScale * (Context?.TimeScale ?? 1); set => LocalTimeScale = value / (Context?.TimeScale ?? 1); }

    public static bool DefaultSelectableHandUnit(PlayerContext player, UnitContext unit) => true;
    public void ResetSelectableHandUnitCondition() => IsSelectableHandUnit = DefaultSelectableHandUnit;

    public void ToggleIndex() => Index ^= 1;
    public void SetTurnFighter(bool value) => IsTurnFighter = value;
    public void SetCpuOperation(bool value) => IsCpu = value;
    public void SetPhaseAI(AIPhaseController? controller) => AIController = controller;
    public void SetFightContext(FightContext context) => Context = context;
    public void RestoreOppo(PlayerContext oppo) => Oppo = oppo;
    public void RestoreSettings(SettingData.Player settings) => Settings = settings;

    /// <summary>Deals nothing yet: the deck becomes the library, with a grade 0 on top and, if shuffled, a grade 1 among the first five.</summary>
    public void Setup(SettingData.Player settings, FightContext context, PlayerContext oppo, uint seed)
    {
        (Settings, Context, Oppo, UserId) = (settings, context, oppo, settings.UserId);
        SeedRandom(seed, drawn: 0);
        (MaxDamage, IsCpu, ShouldShowHand, IsUserDeck) = (settings.MaxDamage, settings.IsCpu, settings.ShouldShowHand, settings.IsUserDeck);

        Units.Clear();
        foreach (var item in settings.DeckItems) AddDeckUnit(item);
        LibraryUnits.Clear();
        LibraryUnits.AddRange(Units);
        var first = Units.Find(unit => unit.Grade == 0);
        ShuffleLibrary(4);
        if (first != null) MoveInLibrary(first, 0);
        if (settings.ShouldShuffle) BringGrade1();
        foreach (var unit in LibraryUnits) unit.SetZone(ZoneId.Library);

        AnimationRiddenIds.Clear();
        ResetSelectableHandUnitCondition();
    }

    private void AddDeckUnit(SettingData.DeckItem item)
    {
        var unit = new UnitContext();
        unit.Setup(this, item, needsNewUniqueId: true);
        if (UnitContext.IsValid(unit)) Units.Add(unit);
        else Log.Warn($"The deck {Settings!.DeckId} holds the card {item.UnitId}, which doesn't exist; it is left out");
    }

    /// <summary>Nobody should have to begin without a card to ride.</summary>
    private void BringGrade1()
    {
        var candidates = LibraryUnits.FindAll(unit => unit.Grade == 1);
        if (candidates.Count > 0 && LibraryUnits.IndexOf(candidates[0]) >= 5) MoveInLibrary(candidates[Random(0, candidates.Count)], 4);
    }

    private void MoveInLibrary(UnitContext unit, int index)
    {
        LibraryUnits.Remove(unit);
        LibraryUnits.Insert(index, unit);
    }
}
