namespace Client.Scenes.Fight;

/// <summary>Hands the turn over.</summary>
public sealed class CommandPhaseLoop : CommandBase
{
    public int PreemptiveId = -1;

    public CommandPhaseLoop() { }
    public CommandPhaseLoop(int preemptiveId) => PreemptiveId = preemptiveId;

    public override CommandId Id => CommandId.PhaseLoop;

    protected override void Fields(IForm f) => f.Int("PreemptiveId", ref PreemptiveId);

    public override IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        var player = context.PreemptiveIdToPlayer(PreemptiveId);
        if (player == null) yield break;
        yield return SharedCoroutines.WaitForSeconds(1);
        if (player.IsFirstAttacker) context.SwitchInitiative();
        else context.GoNextTurn();
        context.IsDoneNormalRide = false;

        model.CommManager.SetRoomCustomProperty(FightDefines.RoomPropInitiative, context.TurnPlayer.PreemptiveId, masterOnly: false);
        if (DebugHelper.IsDebugBuild)
            model.CommManager.SetRoomCustomProperty(FightDefines.RoomPropTurnFighterName, context.TurnPlayer.Settings?.UserName ?? "", masterOnly: false);
        context.CollectedData?.EndOfTurn();
        if (context.AbilityManager is var abilities && abilities != null) yield return abilities.SqSubStateResetContinuous(model, context, state);
    }

    public override string ToString() => $"{base.ToString()}, preemptiveId:{PreemptiveId}";
}
