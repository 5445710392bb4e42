namespace Client.Scenes.Fight;

/// <summary>Triggered abilities that wait to be invoked, in order.</summary>
public sealed class ActivesContext
{
    public List<AbilityContext> List { get; } = [];
    public int Count => List.Count;
    public bool IsAllRemovable => List.TrueForAll(ability => ability.ShouldRemove);

    /// <summary>Repeated triggers of one ability get numbers, so that they differ.</summary>
    public void Add(AbilityContext ability)
    {
        ability.SetNumber(List.Where(other => other.Id == ability.Id && other.OwnerId == ability.OwnerId).Select(other => other.Number + 1).DefaultIfEmpty().Max());
        List.Add(ability);
    }

    public void Remove(AbilityContext ability) => List.Remove(ability);
    public void Clear() => List.Clear();

    public void SetShouldRemove(AbilityContext ability, bool value)
    {
        if (List.Exists(other => ReferenceEquals(other, ability))) ability.ShouldRemove = value;
    }

    public void Fields(IForm f, IFightContext? context)
    {
        AbilityContext[] items = [.. List.Where(AbilityContext.IsValid)];
        f.Items("List", ref items, (IForm form, ref AbilityContext item) => AbilityContext.Item(form, ref item!, context));
        if (!f.IsReading) return;
        List.Clear();
        List.AddRange(items);
    }
}
