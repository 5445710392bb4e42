namespace Client.Scenes.Fight.AI;

/// <summary>Turns decisions into the commands that a player would have given. Attacks and triggers are read by the scene instead.</summary>
public sealed partial class AIResult
{
    public List<ICommand> IssueCommands(AIContext context) => AIPhaseController.PhaseType switch
    {
        PhaseType.Mulligan => [Mulligan(context)],
        PhaseType.RidePhase => [.. UnitUniqueIds.Take(1).Select(id => new CommandRide(id)), new CommandTurnProgress(TurnProgressId.RidePhase_Check2)],
        PhaseType.MainPhase when MainPhaseAction == MainPhaseAction.Call => Call(context),
        PhaseType.MainPhase when MainPhaseAction == MainPhaseAction.Move => Move(),
        _ => [],
    };

    /// <summary>The chosen cards are kept, the others return to the library.</summary>
    private CommandMulligan Mulligan(AIContext context) =>
        CommandMulligan.Exchange(context.MyContext, [.. context.MyContext.HandUnits.Select(unit => unit.UniqueId).Where(id => !UnitUniqueIds.Contains(id))]);

    private List<ICommand> Call(AIContext context)
    {
        if (UnitUniqueIds.Count == 0 || TargetCircleId == CircleId.None) return End();
        var call = new CommandCall(TargetCircleId, UnitUniqueIds[0]);
        return context.GetMyUnitForCircle(TargetCircleId) is { } occupant
            ? [MakeRoom(occupant, context), call, CommandManager.CreateCheckTiming()]
            : [call, CommandManager.CreateCheckTiming()];
    }

    /// <summary>A front unit steps back if there is room; any other retires.</summary>
    private CommandBase MakeRoom(UnitContext occupant, AIContext context) =>
        TargetCircleId is CircleId.R1 or CircleId.R2 && occupant.IsMovable && context.GetMyUnitForCircle(FightUtil.SwapCircleId(TargetCircleId)) == null
            ? new CommandMove(occupant.UniqueId) : new CommandRetire(occupant.UniqueId, CommandRetire.RetireReason.None, 0);

    private List<ICommand> Move() => UnitUniqueIds switch
    {
        [] => End(),
        [not 0, not 0, ..] => [new CommandSwap(UnitUniqueIds[0], UnitUniqueIds[1])],
        _ => [.. UnitUniqueIds.Where(id => id != 0).Select(id => new CommandMove(id))],
    };

    private List<ICommand> End()
    {
        MainPhaseAction = MainPhaseAction.End;
        return [];
    }
}
