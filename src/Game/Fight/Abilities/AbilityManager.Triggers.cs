using Client.DataModel.Tables;

namespace Client.Scenes.Fight;

/// <summary>Turns events into abilities that wait to be invoked. Every client runs this, so nothing here may be random.</summary>
public sealed partial class AbilityManager
{
    /// <summary>Reused by every check, since each looks at every card of the fight.</summary>
    private readonly List<UnitContext> _asked = new(100);

    public void InductionCheck(FightContext context)
    {
        if (!IsVaildInductions) return;
        context.GetSearchUnitsToList(_asked);
        InductionCheck(_asked);
    }

    /// <summary>
    /// Offers the events to the automatic abilities of these units. An ability triggers once for each event, unless its trigger says otherwise.
    /// </summary>
    public void InductionCheck(List<UnitContext> units) => DoTriggeredAbilities(Context!, units, Triggereds, Inductions.Inductions);

    public static void DoTriggeredAbilities(IFightContext context, List<UnitContext> units, List<AbilityContext> triggered, List<IInduction> inductions)
    {
        var isNews = inductions.Exists(induction => induction.IsUnused);
        foreach (var induction in inductions) induction.IsUsed = true;
        if (!isNews) return;

        foreach (var unit in units)
        {
            var records = unit.AbilityRecords;
            for (var i = 0; i < records.Length; i++)
                if (records[i] is { IsAutomatic: true } record && CanTrigger(unit, record, inductions))
                    Trigger(new(unit, record.Id, unit.GetGranterId(i)), context, triggered, inductions);
        }
    }

    /// <summary>Lines up triggered abilities whose requirements hold: the turn player's first, then by type, then in the order of triggering.</summary>
    public void RegistActiveList()
    {
        if (Triggereds.Count == 0) return;
        var waiting = Triggereds.ToLookup(MeetRequirements_);
        Triggereds.Clear();
        Triggereds.AddRange(waiting[false]);
        foreach (var ability in waiting[true].OrderByDescending(ability => ability.MasterIsTurnFighter).ThenBy(ability => ability.Type)) Actives.Add(ability);
    }

    /// <summary>Rules out nearly all of them before anything is built.</summary>
    private static bool CanTrigger(UnitContext unit, AbilityRecord record, List<IInduction> inductions)
    {
        if (!AbilityUtil.IsExsitsArea(unit, record) || !IsEnabledByLimitBreak_(unit, record.CountLimitBreak)) return false;
        var type = TriggerContext.Of(record.TriggerConditionId).Type;
        foreach (var induction in inductions)
            if (induction.Answers(type)) return true;
        return false;
    }

    private static void Trigger(AbilityContext ability, IFightContext context, List<AbilityContext> triggered, List<IInduction> inductions)
    {
        if (triggered.Exists(other => IsRepeated(ability, other))) return;
        var isCompact = ability.Trigger.UniqueType == TriggerUniqueType.CompactInductions;
        foreach (var induction in inductions)
        {
            if (!induction.IsInducing(ability, context)) continue;
            ability.AddInduction(induction);
            if (!isCompact) triggered.Add(ability.Clone());
        }
        if (isCompact && ability.Inductions.Count > 0) triggered.Add(ability);
    }

    private static bool IsRepeated(AbilityContext ability, AbilityContext other) => ability.Trigger.UniqueType switch
    {
        TriggerUniqueType.AbilityId => other.Id == ability.Id,
        TriggerUniqueType.CardBySameAbilityId => other.Equals(ability),
        TriggerUniqueType.AbilityKeyword => other.Keyword == ability.Keyword,
        _ => false,
    };
}
