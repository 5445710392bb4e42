namespace Client.Scenes.Fight;

/// <summary>The quick rules: ride if possible, fill the front, attack the weakest. Rides and calls aren't sent to other clients.</summary>
public sealed partial class SceneFight
{
    private const float Pause = 1;

    private StateStackResult SqStateRide_QuickAI(StateStack s)
    {
        var player = Context.TurnPlayer;
        var unit = player.SpearheadUnit is { } lead ? player.HandUnits.Find(unit => unit.Grade == lead.Grade + 1) : null;
        s.Pull();
        SharedStateDelegates.PushStateWaitForSeconds(s, Pause);
        return IssueHere(s, unit == null ? null : new CommandRide(unit.UniqueId), Go(TurnProgressId.RidePhase_Check2));
    }

    private StateStackResult SqStateMain_QuickAI(StateStack s)
    {
        if (s.Phase != 0) return Become(s, SqStateMain_Exit);
        s.Phase = 9;
        SharedStateDelegates.PushStateWaitForSeconds(s, Pause);
        foreach (var circle in (ReadOnlySpan<CircleId>)[CircleId.R2, CircleId.R1])
            if (Context.TurnPlayer.GetFieldUnitAt(circle) == null) s.Push(SqStateMain_QuickAI_Call, value => value.Index = (int)circle);
        return StateStackResult.Continue;
    }

    private StateStackResult SqStateMain_QuickAI_Call(StateStack s)
    {
        var (player, circle) = (Context.TurnPlayer, (CircleId)s.Index);
        s.Pull();
        if (player.SpearheadUnit is not { } lead || player.HandUnits.Find(unit => unit.Grade <= lead.Grade) is not { } unit) return StateStackResult.Continue;
        s.Push(SqStateCheck);
        return IssueHere(s, new CommandCall(circle, unit.UniqueId), CommandManager.CreateCheckTiming());
    }

    private StateStackResult SqStateBattle_QuickAI(StateStack s)
    {
        var (player, other) = (Context.TurnPlayer, Context.NonTurnPlayer);
        var offence = Array.Find(player.FieldUnits, unit => UnitContext.IsValid(unit) && unit.IsAttackable);
        var defence = other.FieldUnits.Where(unit => UnitContext.IsValid(unit) && unit.IsFrontPlaced).MinBy(unit => unit!.TotalPower);
        return offence == null || defence == null ? Become(s, SqStateBattle_Exit) : DeclareAttack(s, offence.UniqueId, 0, defence.UniqueId);
    }
}
