using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>The players' decisions, at random among all allowed choices.</summary>
public sealed partial class Referee
{
    private static readonly CircleId[] Rears = [CircleId.R1, CircleId.R2, CircleId.R3, CircleId.R4, CircleId.R5];

    /// <summary>True once in <c>chance</c> times: then the player stops here.</summary>
    private static bool Enough(int chance) => Chance.Decide.Int(0, chance) == 0;

    private static int Pick(int[] ids) => ids.Length == 0 ? 0 : Chance.Decide.Pick(ids);

    private CommandRide? Ride()
    {
        var grade = Me.SpearheadUnit!.Grade;
        var rideable = Ids(Me.HandUnits, unit => unit.Grade == grade + 1);
        if (rideable.Length == 0 && !Enough(2)) rideable = Ids(Me.HandUnits, unit => unit.Grade == grade);
        return rideable.Length > 0 ? new CommandRide(Pick(rideable)) : null;
    }

    /// <summary>A call to any circle, or a swap of places; null when the player is done.</summary>
    private ICommand?[]? Arrange()
    {
        if (Enough(5)) return null;
        if (!Enough(3) && Activate() is { } used) return used;
        if (Enough(4)) return Rearrange();
        var callable = Ids(Me.HandUnits, unit => unit.Grade <= Me.SpearheadUnit!.Grade);
        if (callable.Length == 0) return null;
        var circle = Chance.Decide.Pick(Rears);
        return [MakeRoom(circle), new CommandCall(circle, Pick(callable)), CommandManager.CreateCheckTiming()];
    }

    private ICommand? MakeRoom(CircleId circle)
    {
        var there = FightUtil.ToUniqueId(Me.GetFieldUnitAt(circle));
        var partner = FightUtil.SwapRgCircleId(circle);
        return there == 0 ? null
            : partner != CircleId.None && Me.GetFieldUnitAt(partner) == null ? new CommandMove(there)
            : new CommandRetire(there, CommandRetire.RetireReason.None, 0);
    }

    private ICommand?[]? Rearrange()
    {
        var unit = Me.GetFieldUnitAt(Chance.Decide.Pick(Rears));
        var partner = FightUtil.SwapRgCircleId(unit?.CircleId ?? CircleId.None);
        if (unit == null || partner == CircleId.None) return null;
        var other = FightUtil.ToUniqueId(Me.GetFieldUnitAt(partner));
        return [other == 0 ? new CommandMove(unit.UniqueId) : new CommandSwap(unit.UniqueId, other), new CommandResetContinuous()];
    }

    /// <summary>Fills in the attack; false when the player doesn't attack any more.</summary>
    private bool ChooseAttack()
    {
        var offence = Fight.UniqueIdToUnit(Pick(Ids(Me.FieldUnits, unit => unit.IsAttackable)));
        var defence = Fight.UniqueIdToUnit(Pick(Ids(Me.Oppo!.FieldUnits, unit => UnitContext.CanAim(offence, unit))));
        if (defence == null || Enough(12)) return false;
        var booster = Me.GetOppositeUnit(offence);
        Aim(offence, booster?.IsBoostable == true && !Enough(6) ? booster : null, defence);
        return true;
    }

    private void Aim(UnitContext? offence, UnitContext? booster, UnitContext? defence)
    {
        Attack.Initialize();
        Attack.SetOffenceUnit(offence);
        Attack.SetBoosterUnit(booster);
        Attack.SetDefenceUnit(defence);
    }

    private CommandStand? StandOne(PlayerContext player)
    {
        var id = Pick(Ids(player.FieldUnits, player.IsStandableUnitByTrigger));
        return id == 0 ? null : new CommandStand(id, CommandStand.StandReason.Trigger, 0);
    }

    private CommandAddPower PowerUp(PlayerContext player) =>
        new(Pick(Ids(player.FieldUnits, _ => true)), Expiration.Turn, FightDefines.TriggerPower, CommandAddPower.Reason.Trigger, 0);
}
