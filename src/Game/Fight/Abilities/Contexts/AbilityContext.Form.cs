namespace Client.Scenes.Fight;

/// <summary>What is saved, sent and copied: the choices, not the contents of the record.</summary>
public sealed partial class AbilityContext
{
    public void Fields(IForm f)
    {
        f.Long("Id", ref _id);
        f.Int("OwnerId", ref _ownerId);
        f.Int("GranterId", ref _granterId);
        f.Int("Number", ref _number);
        if (f.IsReading) Setup();
        WasChosen = f.Bool("WasChosen", WasChosen);
        CanCancel = f.Bool("CanCancel", CanCancel);
        f.Int("RefValue", ref RefValue);
        f.Ints("RefUniqueIds", ref RefUniqueIds);
        LastSelectedCostIndex = f.Int("LastSelectedCostIndex", LastSelectedCostIndex);
        LastResolvedEffectIndex = f.Int("LastResolvedEffectIndex", LastResolvedEffectIndex);
        IsImproper = f.Bool("IsImproper", IsImproper);
        f.Bool("ShouldRemove", ref ShouldRemove);
        if (f.IsReading && IsImproper) NarrowCosts();
        if (f.IsText) return;

        Choices(f, "Costs", [.. Costs.Select(cost => cost.Execution)]);
        Choices(f, "Effects", [.. Effects.Select(effect => effect.Execution)]);
        IInduction[] inductions = [.. Inductions];
        f.Items("Inductions", ref inductions, TriggeredContext.Induction);
        if (!f.IsReading) return;
        Inductions.Clear();
        Inductions.AddRange(inductions);
    }

    /// <summary>An ability within another record. After reading, it finds its owner again.</summary>
    public static void Item(IForm f, ref AbilityContext? ability, IFightContext? context)
    {
        if (f.IsReading) ability = new();
        ability!.Fields(f);
        if (f.IsReading) ability.SetOwner(context?.UniqueIdToUnit(ability.OwnerId));
    }

    /// <summary>Changes to either of the two don't affect the other.</summary>
    public AbilityContext Clone()
    {
        var copy = new AbilityContext { _id = _id, _ownerId = _ownerId, _granterId = _granterId, _number = _number, Owner = Owner };
        copy.Setup();
        (copy.WasChosen, copy.CanCancel, copy.RefValue, copy.RefUniqueIds) = (WasChosen, CanCancel, RefValue, RefUniqueIds);
        (copy.LastSelectedCostIndex, copy.LastResolvedEffectIndex, copy.IsImproper, copy.ShouldRemove) =
            (LastSelectedCostIndex, LastResolvedEffectIndex, IsImproper, ShouldRemove);
        if (IsImproper) copy.NarrowCosts();
        for (var i = 0; i < Costs.Length; i++) copy.Costs[i].Execution.Take(Costs[i].Execution);
        for (var i = 0; i < Effects.Length; i++) copy.Effects[i].Execution.Take(Effects[i].Execution);
        foreach (var induction in Inductions) copy.AddInduction(induction.Copy());
        return copy;
    }

    /// <summary>If the record here lists fewer steps than the writer's, the choices for the others are dropped.</summary>
    private static void Choices(IForm f, string key, ExecutionContext[] steps)
    {
        var items = steps;
        f.Records(key, ref items);
        if (!f.IsReading) return;
        for (var i = 0; i < Math.Min(steps.Length, items.Length); i++) steps[i].Take(items[i]);
    }
}
