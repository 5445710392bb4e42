namespace Client.Scenes.Fight;

/// <summary>The commands behind the buttons of the developers' screen. A new one: a row here, and a button with its name in <c>Fight_Debug.ui</c>.</summary>
public static class DebugCommands
{
    private const int FullSoul = 6, FullDamage = 4, PowerStep = 5000, ShuffleRounds = 4;

    private static readonly CircleId[] Wings = [CircleId.R1, CircleId.R2, CircleId.R3, CircleId.R4, CircleId.R5];

    /// <summary>A side with its lead unit's id, and how many are wanted.</summary>
    private sealed record Side(PlayerContext Player, int Lead, int N)
    {
        public IEnumerable<UnitContext> Field => Player.FieldUnits.OfType<UnitContext>().Where(UnitContext.IsValid);
        public IEnumerable<UnitContext> Rearguards => Field.Where(unit => unit.IsRearguard);
        public IEnumerable<UnitContext> Hand => Player.HandUnits.Where(UnitContext.IsValid);
        public IEnumerable<UnitContext> Damaged => Player.DamagedUnits.OfType<UnitContext>().Where(UnitContext.IsValid);
        public int FaceDown => Player.Damage - Player.CounterCost;
    }

    private static readonly Dictionary<string, Func<Side, ICommand?[]>> Orders = new()
    {
        ["Draw"] = s => [new CommandDraw(s.Player.PreemptiveId, Math.Min(s.Player.LibraryUnitCount, s.N), CommandDraw.ReasonId.None, 0, immediate: false)],
        ["Discard"] = s => [For(s.Hand, ids => new CommandDrop(ids, CommandDrop.ReasonId.None, shouldPublish: false, 0))],
        ["HandReturn"] = s => [For(s.Hand, ToTop)],
        ["DropReturn"] = s => [For(s.Player.DropUnits, ToTop)],
        ["ShuffleLibrary"] = s => [new CommandShuffleLibrary(s.Player.PreemptiveId, ShuffleRounds)],
        ["DeckTopRide"] = s => [s.Player.TakeUnitFromLibrary() is var top && UnitContext.IsValid(top) ? new CommandSuperiorRide(top.UniqueId, shouldPublish: false) : null],
        ["HandsCall"] = HandsCall,

        ["SoulCharge"] = s => [For(s.Player.LibraryUnits.Take(s.N), ids => new CommandSoulCharge(ids, s.Lead))],
        ["SoulBlast"] = s => [For(s.Player.SoulUnits.Take(s.N), ids => new CommandSoulBlast(ids, s.Lead))],
        ["SoulBounce"] = s => [For(s.Player.SoulUnits.Where(UnitContext.IsValid), ids => new CommandBounce(ids, s.Lead))],

        ["CounterCharge"] = s => [Charge(s, Math.Min(s.FaceDown, s.N))],
        ["CounterBlast"] = s => [For(s.Player.GetCounterBlastCostIds(Math.Min(s.Player.CounterCost, s.N)), ids => new CommandCounterCorB(ids, CommandCounterCorB.ReasonId.Blast, s.Lead))],
        ["MegaCharge"] = MegaCharge,
        ["GiveDamage"] = s => [s.N > 0 ? new CommandGiveDamageToUnit(s.Lead, s.N) : null],
        ["PutDamage"] = s => [For(
            s.Player.LibraryUnits.Take(Math.Min(s.Player.MaxDamage - s.Player.Damage, s.N)), ids => PutDamage(ids, needsCollect: false, s.Lead))],
        ["Heal"] = s => [For(s.Damaged.OrderBy(unit => !unit.UsedAsCost).Take(s.N), ids => new CommandHeal(ids, CommandHeal.HealReason.Ability))],

        ["AddPowerTurn"] = s => [For(s.Field, ids => new CommandAddPower(ids, Expiration.Turn, s.N * PowerStep, CommandAddPower.Reason.NormalAbility, s.Lead))],
        ["AddCriticalTurn"] = s => [For(s.Field, ids => new CommandAddCritical(ids, s.N, Expiration.Turn, isSilent: false, 0))],
        ["DecDriveTurn"] = s => [Math.Min(s.Player.SpearheadUnit!.Drive, s.N) is > 0 and var less ? new CommandDecreaseDrive(s.Lead, Expiration.Turn, less) : null],
        ["Stand"] = s => [For(s.Field.Where(unit => unit.IsStandable), ids => new CommandStand(ids, CommandStand.StandReason.None, 0))],
        ["Rest"] = s => [For(s.Field.Where(unit => unit.IsStanding), ids => new CommandRest(ids, CommandRest.Reason.None, s.Lead))],
        ["Paralyze"] = s => [For(s.Field.Where(unit => !unit.Paralyzed), ids => new CommandParalyze(ids, s.Lead))],
        ["Move"] = s => [Move(s.Player, CircleId.R1, CircleId.R4), Move(s.Player, CircleId.R2, CircleId.R5)],
        ["RgBounce"] = s => [For(s.Rearguards, ids => new CommandBounce(ids, s.Lead))],
        ["Retire"] = s => [For(s.Rearguards, ids => new CommandRetire(ids, CommandRetire.RetireReason.Effect, s.Lead))],

        ["Win"] = s => [Judge(s, ownWins: true)],
        ["Lose"] = s => [Judge(s, ownWins: false)],
    };

    /// <summary>Empty for an unknown name, or if there is nothing to do.</summary>
    public static ICommand[] Make(string name, PlayerContext player, UnitContext lead, int count) =>
        Orders.TryGetValue(name, out var order) ? [.. order(new(player, lead.UniqueId, count)).OfType<ICommand>()] : [];

    private static ICommand? For(IEnumerable<UnitContext> units, Func<int[], ICommand> make) => For([.. units.Select(unit => unit.UniqueId)], make);
    private static ICommand? For(int[] ids, Func<int[], ICommand> make) => ids.Length == 0 ? null : make(ids);

    private static CommandReturn ToTop(int[] ids) => new(ids, toBottom: false, CommandReturn.LogTagId.Default, shouldPublish: false, 0);
    private static CommandSendToDamage PutDamage(int[] ids, bool needsCollect, int source) =>
        new(ids, CommandSendToDamage.LogTagId.Put, needsCollect, faceDown: false, source);
    private static ICommand? Charge(Side s, int count) =>
        For(s.Player.GetCounterChargeTargetIds(count), ids => new CommandCounterCorB(ids, CommandCounterCorB.ReasonId.Charge, s.Lead));

    /// <summary>Afterwards everything can be paid.</summary>
    private static ICommand?[] MegaCharge(Side s)
    {
        var souls = Math.Max(0, FullSoul - s.Player.SoulUnitCount);
        var damage = s.Player.LibraryUnits.Skip(souls).Take(Math.Max(0, FullDamage - s.Player.Damage));
        return [Charge(s, s.FaceDown), For(s.Player.LibraryUnits.Take(souls), ids => new CommandSoulCharge(ids, s.Lead)), For(damage, ids => PutDamage(ids, needsCollect: true, 0))];
    }

    /// <summary>In the order of the hand, as far as there is room.</summary>
    private static ICommand?[] HandsCall(Side s)
    {
        var called = s.Hand.Zip(Wings.Where(circle => s.Player.GetCircleCardAt(circle) == null)).ToArray();
        return [For(called.Select(call => call.First), ids => new CommandSuperiorCall(
            ids, [.. called.Select(call => call.Second)], s.Lead, shouldPublish: false, shouldRest: false))];
    }

    /// <summary>Units of a column change places.</summary>
    private static ICommand? Move(PlayerContext player, CircleId front, CircleId rear) => (player.GetFieldUnitAt(front), player.GetFieldUnitAt(rear)) switch
    {
        ({ IsMovable: false }, _) or (_, { IsMovable: false }) => null,
        ({ } first, { } second) => new CommandSwap(first.UniqueId, second.UniqueId),
        ({ } alone, null) => new CommandMove(alone.UniqueId),
        (null, { } alone) => new CommandMove(alone.UniqueId),
        _ => null,
    };

    /// <summary>The local player wins or loses, whichever side is chosen.</summary>
    private static CommandJudgement Judge(Side s, bool ownWins) => new(ownWins == (s.Player.Context!.P1.PreemptiveId == 0) ? 1 : -1, JudgeReason.Default);
}
