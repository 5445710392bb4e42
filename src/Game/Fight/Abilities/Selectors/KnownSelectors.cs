using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>Cards that the ability has already chosen, wherever they are now.</summary>
internal class KnownSelector(Func<AbilityContext, int, int[]?> ids) : CardSelectorBase
{
    public override ValueType[] UsedValueTypes { get; } = [ValueType.Number, ValueType.MaxCount, ValueType.AdoptionWay];
    /// <summary>The effect goes on even if none of them is left.</summary>
    public override bool AppropriateTargets => true;

    /// <summary>Costs and effects count from 1.</summary>
    protected override IEnumerable<UnitContext?> UnitList => AbilityUtil.ToValidUnits(ids(Ability, Value(ValueType.Number, missing: 1) - 1), Context);
}

/// <summary>What an earlier effect has noted.</summary>
internal sealed class ReferenceCardSelector : CardSelectorBase
{
    public override ValueType[] UsedValueTypes { get; } = [ValueType.None, ValueType.MaxCount, ValueType.AdoptionWay];
    protected override bool CopiesAreEqual => true;
    protected override IEnumerable<UnitContext?> UnitList => AbilityUtil.ToValidUnits(Ability.RefUniqueIds, Context);
}

internal sealed class OneSelfSelector : CardSelectorBase
{
    public override ValueType[] UsedValueTypes { get; } = [ValueType.None];
    protected override IEnumerable<UnitContext?> UnitList => [Ability.Owner];
}

/// <summary>Cards that this unit's ability has bound.</summary>
internal sealed class BindCardBySelfAbilitySelector() : CardSelector(ZoneId.Bind, player => player.BindUnits)
{
    public override bool IsSelectableFunc(UnitContext unit) => unit.BindUniqueId == Ability.OwnerId && base.IsSelectableFunc(unit);
}

/// <summary>Displayed cards that no earlier effect has noted.</summary>
internal sealed class DisplayingLestRefCardSelector() : CardSelectorSemiAutoBase(ZoneId.None, player => player.DisplayingUnits)
{
    public override bool IsSelectableFunc(UnitContext unit) => !Ability.RefUniqueIds.Contains(unit.UniqueId) && base.IsSelectableFunc(unit);
}

/// <summary>New cards, drawn from a group. They belong to no zone and have no id until a command brings them into the fight.</summary>
internal sealed class OutSideCardSelector : CardSelectorBase
{
    public override ValueType[] UsedValueTypes { get; } = [ValueType.OutsideCardGroupId, ValueType.MaxCount];
    public override bool ShouldSkipUI => true;
    /// <summary>Checked whenever anything looks at the ability, so it must not draw a card.</summary>
    public override bool AppropriateTargets => MaxCount > 0 && Group.Length > 0;

    private OutsideCardGroupRecord[] Group =>
        GameData.OutsideCardGroup?.Records.Where(record => record.OursideCardGroup == Value(ValueType.OutsideCardGroupId)).ToArray() ?? [];

    protected override IEnumerable<UnitContext?> UnitList
    {
        get
        {
            var group = Group;
            for (var i = 0; i < MaxCount && group.Length > 0; i++)
            {
                var record = Chance.Decide.Pick(group);
                var unit = new UnitContext();
                // As special a print as the card that brings it in.
                unit.Setup(Ability.Master!, Ability.Owner!.Id % 10 + record.UnitSkilId * 1000 + 10, record.TriggerId, needsNewUniqueId: false);
                yield return unit;
            }
        }
    }
}
