using Value = Client.Scenes.Fight.IssuerOfCommandBase.ValueType;

namespace Client.Scenes.Fight;

/// <summary>
/// What an execution does to the cards: one command for all of them (<see cref="All"/>), one for each (<see cref="Each"/>), or commands that need no cards.
/// Each row ends with the meaning of the execution's values.
/// </summary>
public sealed partial class AbilityManager
{
    internal static readonly Dictionary<ExecutionType, Func<IIssuerOfCommand>> TypeOfIssuer = new()
    {
        [ExecutionType.Draw] = Free(Draws, Value.PlayerType, Value.MaxCount),
        [ExecutionType.ShuffleLibrary] = Free(i => i.Sides().Where(side => side.LibraryUnitCount > 1).Select(side => new CommandShuffleLibrary(side.PreemptiveId, 4)), Value.PlayerType),
        [ExecutionType.SpecialVictory] = Free(Victory, Value.PlayerType),

        [ExecutionType.ReturnToTop] = All(i => Return(i, toBottom: false, i.Is(Value.ShouldPublish)), Value.ShouldPublish),
        [ExecutionType.ReturnToBottom] = All(i => new CommandReturn(InOrder(i), toBottom: true, CommandReturn.LogTagId.Default, shouldPublish: false, i.SourceId), Value.ShouldRandom),
        [ExecutionType.ReturnToLibrary] = All(i => new CommandReturn(i.Targets, toBottom: true, CommandReturn.LogTagId.Simple, i.Is(Value.ShouldPublish), i.SourceId), Value.ShouldPublish),
        [ExecutionType.ReturnTOrB] = All(i => Return(i, toBottom: i.Execution.Option == 2, shouldPublish: false)),
        [ExecutionType.AddHand] = Free(AddsToHand, Value.ShouldPublish),
        [ExecutionType.Bounce] = All(i => new CommandBounce(ByFieldOrder(i), i.SourceId)),
        [ExecutionType.SuperiorRide] = Each((i, id) => new CommandSuperiorRide(id, i.Is(Value.ShouldPublish)), Value.ShouldPublish),
        [ExecutionType.PutOnToSC] = Each((_, id) => new CommandPutOnToSc(id)),
        [ExecutionType.SendToSoul] = () => new IssuerOfCommandSendToSoul(),
        [ExecutionType.SoulCharge] = All(i => new CommandSoulCharge(i.Targets, i.SourceId)),
        [ExecutionType.SoulBlast] = All(i => new CommandSoulBlast(i.Targets, i.SourceId)),
        [ExecutionType.PutDamage] = All(i => new CommandSendToDamage(i.Targets, CommandSendToDamage.LogTagId.Put, needsCollect: false, i.Is(Value.FaceDown), i.SourceId), Value.FaceDown),
        [ExecutionType.FaceUp] = All(i => new CommandCounterCorB(i.Targets, CommandCounterCorB.ReasonId.FaceUp, i.SourceId)),
        [ExecutionType.CounterCharge] = All(i => new CommandCounterCorB(i.Targets, CommandCounterCorB.ReasonId.Charge, i.SourceId)),
        [ExecutionType.CounterBlast] = All(i => new CommandCounterCorB(i.Targets, CommandCounterCorB.ReasonId.Blast, i.SourceId)),
        [ExecutionType.Heal] = All(i => new CommandHeal(i.Targets, CommandHeal.HealReason.Ability)),
        [ExecutionType.Drop] = All(
            i => new CommandDrop(i.Targets, i.IsCost ? CommandDrop.ReasonId.PutAsCost : CommandDrop.ReasonId.PutByAbility, i.Is(Value.ShouldPublish), i.SourceId), Value.ShouldPublish),
        [ExecutionType.Discard] = All(
            i => new CommandDrop(i.Targets, i.IsCost ? CommandDrop.ReasonId.UseAsCost : CommandDrop.ReasonId.UseByAbility, shouldPublish: true, i.SourceId),
            Value.ShouldPublish),
        [ExecutionType.Retire] = All(i => new CommandRetire(i.Targets, i.IsCost ? CommandRetire.RetireReason.Cost : CommandRetire.RetireReason.Effect, i.SourceId)),
        [ExecutionType.Bind] = All(i => new CommandBind(i.Targets, i.SourceId, i.Is(Value.FaceDown), 0), Value.FaceDown),
        [ExecutionType.Banish] = Each((_, id) => new CommandBanish(id)),

        [ExecutionType.AddTrigger] = Free(i => Others(i).Select(id => new CommandAddTrigger(id, (TriggerId)i.Value(Value.TriggerId))), Value.TriggerId),
        [ExecutionType.AddPower] = All(i => AddsPower(i, i.Power), Value.Expiration, Value.NumberOfPower),
        [ExecutionType.AddPowerByRef] = All(i => i.Ability.RefValue * i.Power is var power and not 0 ? AddsPower(i, power) : null, Value.Expiration, Value.NumberOfPower),
        [ExecutionType.DecreaseDrive] = Each((i, id) => new CommandDecreaseDrive(id, i.Expiration, i.Count), Value.Expiration, Value.MaxCount),
        [ExecutionType.AddCritical] = All(i => new CommandAddCritical(i.Targets, i.Count, i.Expiration, i.IsSilent, i.SourceId), Value.Expiration, Value.MaxCount),
        [ExecutionType.AddAbility] = Free(Grants, Value.Expiration, Value.GrantAbilityNumber),

        [ExecutionType.EndRidePhase] = Free(EndsRidePhase),
        [ExecutionType.DisplayCard] = All(i => new CommandDisplayCard(i.Master.PreemptiveId, i.Targets, i.SourceId, isPublish: false, CommandDisplayCard.LogTag.Peek)),
        [ExecutionType.PublishCard] = All(i => new CommandDisplayCard(i.Master.PreemptiveId, i.Targets, i.SourceId, isPublish: true, CommandDisplayCard.LogTag.Publish)),
        [ExecutionType.SetSentinel] = Free(i => [new CommandSetSentinel(i.SourceId)]),

        [ExecutionType.Call] = Free(Calls, Value.ShouldPublish, Value.ShouldRest),
        [ExecutionType.CallNotUnitRC] = Free(Calls, Value.ShouldPublish, Value.ShouldRest),
        [ExecutionType.CallToSwapRC] = Free(Calls, Value.ShouldPublish, Value.ShouldRest),
        [ExecutionType.Forerunner] = Free(PlacesForerunner),

        [ExecutionType.Stand] = All(i => new CommandStand(i.Targets, i.IsCost ? CommandStand.StandReason.AbilityCost : CommandStand.StandReason.AbilityEffect, i.SourceId)),
        [ExecutionType.Rest] = All(i => new CommandRest(i.Targets, i.IsCost ? CommandRest.Reason.Cost : CommandRest.Reason.None, i.SourceId)),
        [ExecutionType.Paralyze] = All(i => new CommandParalyze(i.Targets, i.SourceId)),
        [ExecutionType.LostRestraint] = Each((i, id) => new CommandLostRestraint(id, i.SourceId, i.Expiration == Expiration.Turn), Value.Expiration),
        [ExecutionType.Restraint] = Status(UnitStatusBits.Restraint),
        [ExecutionType.Resist] = Status(UnitStatusBits.Resist),
        [ExecutionType.AddIntercept] = Status(UnitStatusBits.Intercept),
        [ExecutionType.LostIntercept] = All(i => Sets(i, i.Expiration == Expiration.Fight ? UnitStatusBits.LostInterceptDuringFight : UnitStatusBits.LostInterceptContinuous), Value.Expiration),
        [ExecutionType.IgnoreIntercept] = Status(UnitStatusBits.IgnoreIntercept),
        [ExecutionType.AimRear] = Status(UnitStatusBits.AimRear),
        [ExecutionType.AimRearOpposite] = Status(UnitStatusBits.AimRearOpposite),
        [ExecutionType.LostTwinDrive] = Status(UnitStatusBits.LostTwinDrive),
        [ExecutionType.RefuseBoost] = Status(UnitStatusBits.RefuseBoost),
        [ExecutionType.PreventGuard] = Status(UnitStatusBits.PreventGuard),
        [ExecutionType.CanNotAttack] = Status(UnitStatusBits.CanNotAttack),
        [ExecutionType.CanNotBoost] = Status(UnitStatusBits.CanNotBoost),
        [ExecutionType.LostAllAbility] = Status(UnitStatusBits.LostAllAbility),
        [ExecutionType.CanNotStand] = Status(UnitStatusBits.CanNotStand),
        [ExecutionType.DoNotRetireWithOppoEffect] = Status(UnitStatusBits.DoNotRetireWithOppoEffect),

        [ExecutionType.RefTargetCount] = Counts(),
        [ExecutionType.RefTargetBPower] = Counts(),
        [ExecutionType.RefUniqueIds] = Counts(),
        [ExecutionType.RefDrawCount] = Counts(),
        [ExecutionType.RefRetireRgCount] = Counts(),
        [ExecutionType.RefToSoulCount] = Counts(),
        [ExecutionType.RefRestRgCount] = Counts(),
    };

    private static Func<IIssuerOfCommand> Free(Func<IssuerOfCommandBase, IEnumerable<ICommand>> commands, params Value[] values) =>
        () => new IssuerOfCommandBase(commands, values);

    /// <summary>Nothing without cards.</summary>
    private static Func<IIssuerOfCommand> All(Func<IssuerOfCommandBase, ICommand?> command, params Value[] values) =>
        Free(i => i.Targets.Length > 0 && command(i) is { } one ? [one] : [], values);

    private static Func<IIssuerOfCommand> Each(Func<IssuerOfCommandBase, int, ICommand> command, params Value[] values) =>
        Free(i => i.Targets.Select(id => command(i, id)), values);

    private static Func<IIssuerOfCommand> Status(UnitStatusBits bit) => All(i => Sets(i, bit), Value.Expiration);
    private static CommandSetUnitStatus Sets(IssuerOfCommandBase i, UnitStatusBits bit) => new(i.Targets, bit, value: true, i.SourceId);

    /// <summary>The command itself asks the ability which effect is being resolved.</summary>
    private static Func<IIssuerOfCommand> Counts() => Free(_ => [new CommandSetRefParam()]);
}
