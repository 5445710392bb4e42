using Value = Client.Scenes.Fight.IssuerOfCommandBase.ValueType;

namespace Client.Scenes.Fight;

/// <summary>Executions that take more than a line.</summary>
public sealed partial class AbilityManager
{
    private static IEnumerable<ICommand> Draws(IssuerOfCommandBase i)
    {
        var sides = i.Sides().ToArray();
        var reason = i.IsCost ? CommandDraw.ReasonId.AbilityCost : CommandDraw.ReasonId.AbilityEffect;
        // If no side is named, both draw, and the second doesn't wait for the first.
        var together = i.Side == 0;
        return sides.Select(side => new CommandDraw(side.PreemptiveId, i.Count, reason, i.SourceId, immediate: together && side == i.Master));
    }

    /// <summary>Judged from the first player's point of view.</summary>
    private static IEnumerable<ICommand> Victory(IssuerOfCommandBase i)
    {
        if (i.Side != 0) yield return new CommandJudgement((i.Side == 1 ? i.Master : i.Master.Oppo!).IsFirstAttacker ? 1 : -1, JudgeReason.Default);
    }

    private static CommandReturn Return(IssuerOfCommandBase i, bool toBottom, bool shouldPublish) =>
        new(i.Targets, toBottom, CommandReturn.LogTagId.Default, shouldPublish, i.SourceId);

    /// <summary>Each client pays a cost by itself, so a random order would make them differ.</summary>
    private static int[] InOrder(IssuerOfCommandBase i) =>
        i.Is(Value.ShouldRandom) && !i.IsCost
            ? [.. i.Targets.Select(id => (Id: id, Key: Chance.Decide.Float())).OrderBy(card => card.Key).Select(card => card.Id)]
            : i.Targets;

    private static int[] ByFieldOrder(IssuerOfCommandBase i) =>
        [.. AbilityUtil.ToValidUnits(i.Targets, i.Context).OrderBy(unit => unit.FieldOrder).Select(unit => unit.UniqueId)];

    /// <summary>Cards without an id come from outside the fight.</summary>
    private static IEnumerable<ICommand> AddsToHand(IssuerOfCommandBase i)
    {
        var isShown = i.Is(Value.ShouldPublish);
        if (Array.FindAll(i.Targets, id => id > 0) is { Length: > 0 } ids) return [new CommandDrawUnit(ids, isShown)];
        return i.Execution.UnitIds.Select((id, at) => new CommandAddHandUnit(
            i.Master.PreemptiveId, id, i.Execution.TriggerIds.ElementAtOrDefault(at), isShown));
    }

    /// <summary>Cards that don't have this trigger yet.</summary>
    private static IEnumerable<int> Others(IssuerOfCommandBase i) =>
        AbilityUtil.ToValidUnits(i.Targets, i.Context).Where(unit => unit.TriggerId != i.Value(Value.TriggerId)).Select(unit => unit.UniqueId);

    private static CommandAddPower AddsPower(IssuerOfCommandBase i, int power) =>
        new(i.Targets, i.Expiration, power, i.IsSilent ? CommandAddPower.Reason.SilentAbility : CommandAddPower.Reason.NormalAbility, i.SourceId);

    /// <summary>
    /// The number counts within the card group of the unit that has the ability. A card gets the same ability only once if it waits for its moment.
    /// </summary>
    private static IEnumerable<ICommand> Grants(IssuerOfCommandBase i)
    {
        var id = GameData.UnitIdToAbilityBaseId(i.Ability.Owner?.Id ?? 0) + i.Value(Value.GrantAbilityNumber);
        if (GameData.AbilityTable?[id] is not { } record) return [];
        var targets = record.IsTimedTrigger ? i.Targets.Where(target => i.Context.UniqueIdToUnit(target)?.AbilityIds.Contains(id) != true) : i.Targets;
        return targets.Select(target => new CommandAddAbility(target, id, record.IsTimedTrigger || i.IsSilent, i.SourceId, i.Expiration));
    }

    /// <summary>In any other phase this would set the turn back, and it would never end.</summary>
    private static IEnumerable<ICommand> EndsRidePhase(IssuerOfCommandBase i) =>
        i.Context.FightPhase == FightPhase.Ride ? [new CommandTurnProgress(TurnProgressId.RidePhase_Check2)] : [];

    /// <summary>Units on the chosen circles are retired. Cards for which no circle is left stay where they are.</summary>
    private static IEnumerable<ICommand> Calls(IssuerOfCommandBase i)
    {
        var count = Math.Min(i.Targets.Length, i.Execution.CircleIds.Length);
        if (count == 0) yield break;
        var circles = i.Execution.CircleIds[..count];
        if (circles.Select(i.Master.GetFieldUnitAt).OfType<UnitContext>().Select(unit => unit.UniqueId).ToArray() is { Length: > 0 } retired)
            yield return new CommandRetire(retired, CommandRetire.RetireReason.None, 0);
        var isRested = i.Is(Value.ShouldRest);
        if (i.Targets[0] > 0) yield return new CommandSuperiorCall(i.Targets[..count], circles, i.SourceId, i.Is(Value.ShouldPublish), isRested);
        else yield return new CommandSuperiorCall(i.Master.PreemptiveId, i.Execution.UnitIds[..count], i.Execution.TriggerIds[..count], circles, i.SourceId, isRested);
    }

    private static IEnumerable<ICommand> PlacesForerunner(IssuerOfCommandBase i)
    {
        if (!i.Execution.IsVaildCircleIds) yield break;
        foreach (var (id, circle) in i.Targets.Zip(i.Execution.CircleIds))
        {
            if (i.Master.GetFieldUnitAt(circle) is { } unit) yield return new CommandRetire(unit.UniqueId, CommandRetire.RetireReason.None, 0);
            yield return new CommandForerunner(id, circle);
        }
    }
}
