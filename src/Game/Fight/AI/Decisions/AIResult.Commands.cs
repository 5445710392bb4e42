namespace Client.Scenes.Fight.AI;

/// <summary>From decisions to the commands that a player would have given. Attacks and triggers are read by the scene instead.</summary>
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

    /// <summary>The chosen cards are kept, the others go under the library.</summary>
    private CommandMulligan Mulligan(AIContext context)
    {
        var me = context.MyContext;
        int[] returned = [.. me.HandUnits.Select(unit => unit.UniqueId).Where(id => !UnitUniqueIds.Contains(id))];
        var library = me.LibraryToUniqueIds();
        int[] rest = [.. library.Skip(returned.Length), .. returned];
        if (me.Settings?.ShouldShuffle == true) rest = [.. rest.Select(id => (Key: Chance.Decide.Float(), Id: id)).OrderBy(item => item.Key).Select(item => item.Id)];
        return new(me.PreemptiveId, returned, [.. library.Take(returned.Length)], rest);
    }

    private List<ICommand> Call(AIContext context)
    {
        if (UnitUniqueIds.Count == 0 || TargetCircleId == CircleId.None) return End();
        var call = new CommandCall(TargetCircleId, UnitUniqueIds[0]);
        return context.GetMyUnitForCircle(TargetCircleId) is { } occupant
            ? [MakeRoom(occupant, context), call, CommandManager.CreateCheckTiming()]
            : [call, CommandManager.CreateCheckTiming()];
    }

    /// <summary>Who stands in front steps back if there is room.</summary>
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
