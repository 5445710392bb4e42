namespace Client.Scenes.Fight;

/// <summary>Both whole fields at a glance, while the player has to decide something. It shows the moment at which it was opened.</summary>
public sealed partial class LayerZoneField : LayerViewBase
{
    /// <summary>Below the middle of the circle: the battle's power is above.</summary>
    private static readonly Vector3 FigurePlace = new(0, -115, 0);

    /// <summary>Where the hands are.</summary>
    [Scene] public Transform? CardLocator;
    [Scene] public PlayerLocator[] Players = [new(), new()];
    /// <summary>Six of the first player, six of the second, by their ids.</summary>
    [Scene] public CircleController[] Circles = [];
    [Scene] public UIBattlePowerWithChoose[] UIBattlePowers = [];
    [Scene] public Transform[] BoostIcons = [];

    public PlayerLocator P1 => Players[0];
    public PlayerLocator P2 => Players[1];

    /// <summary>Otherwise there is no reason to look at the fields.</summary>
    private bool IsPlayerChoosing => Context!.InInvokeAbility || Context.InAutoAbility || Context.InDamageCheck
        || Context.TurnProgress is TurnProgressId.MainPhase_Playable or TurnProgressId.DriveStep_SelectStand or TurnProgressId.DriveStep_SelectPowerPlus;

    public CircleController GetCircleController(int playerIndex, CircleId circleId) => Circles[playerIndex * FightDefines.CirclesOfSide + (int)circleId - 1];

    /// <summary>Units in the battle stand upright.</summary>
    public bool GetIsSubstable(UnitContext unit) => Context!.InDriveStep && Context.AttackContext is var attack
        && (unit.UniqueId == attack.OffenceId || unit.UniqueId == attack.BoosterId || unit.UniqueId == attack.DefenceId);

    public override void OnTickFrame() => Copies.Tick(Dt, base.OnTickFrame);

    /// <summary>The panel covers the other side's field.</summary>
    protected override UnitInfoMode ModeFor(CardNodes? card) =>
        card == null ? UnitInfoMode.Default : card.PlayerIndex == 0 ? UnitInfoMode.FieldP1 : UnitInfoMode.FieldP2;

    protected override void Open()
    {
        foreach (var player in Context!.Players)
        {
            foreach (var unit in player.FieldUnits.OfType<UnitContext>().Where(UnitContext.IsValid)) LayOnCircle(unit);
            LayHand(player);
            LayPiles(player, Players[player.Index]);
        }

        ShowBattle(Context.AttackContext);
    }

    protected override void Close()
    {
        foreach (var circle in Circles) Copies.Leave(circle);
    }

    protected override StateStackResult SqStateIdle(StateStack s) => IsPlayerChoosing ? base.SqStateIdle(s) : Leave(s, Closed);

    private void LayOnCircle(UnitContext unit)
    {
        var circle = GetCircleController(unit.Player!.Index, unit.CircleId);
        Copies.NewCardAndSetup(unit, circle)?.DispTotalPower(true);
        var figure = GetIsSubstable(unit) ? Model!.NewSubstance(unit, is3D: false) : null;
        if (figure == null) return;
        if (circle.UnitSlot != null) circle.UnitSlot.AnchoredPosition = FigurePlace;
        GameHelper.SetParentAndResetSRT(figure.Transform, circle.UnitSlot);
        GameHelper.SetActive(circle.UnitSlot, true);
        circle.SetSubstance(figure);
    }

    /// <summary>The power of the attacker and its booster is beside the attacker, the target's beside the target.</summary>
    private void ShowBattle(AttackContext attack)
    {
        foreach (var label in UIBattlePowers) GameHelper.SetActive(label, false);
        foreach (var icon in BoostIcons) GameHelper.SetActive(icon, false);
        var (offence, booster, defence) = (attack.GetOffenceUnit(), attack.GetBoosterUnit(), attack.GetDefenceUnit());
        if (!Context!.InBattle || !UnitContext.IsValid(offence) || !offence.OnCircle) return;
        ShowPower(offence, booster);
        if (UnitContext.IsValid(booster)) Mark(BoostIcons[booster.Player!.Index], booster, default);
        if (UnitContext.IsValid(defence) && defence.OnCircle) ShowPower(defence);
    }

    private void ShowPower(UnitContext unit, UnitContext? helper = null)
    {
        var label = UIBattlePowers[unit.Player!.Index];
        label.SetPower(UnitContext.IsValid(helper) ? [unit, helper] : [unit]);
        Mark(label.Transform, unit, new(85, -90, 0));
    }

    private void Mark(Transform mark, UnitContext unit, Vector3 at)
    {
        GameHelper.SetParentAndResetSRT(mark, GetCircleController(unit.Player!.Index, unit.CircleId).Transform);
        mark.AnchoredPosition = at;
        GameHelper.SetActive(mark, true);
    }

    /// <summary>Where a player's piles are.</summary>
    public sealed class PlayerLocator
    {
        [Scene] public DamageZoneControllerWithChoose? DamageController;
        [Scene] public Transform? Trigger, Drop, Deck;
    }
}
