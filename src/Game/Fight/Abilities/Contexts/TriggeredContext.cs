namespace Client.Scenes.Fight;

/// <summary>The events waiting for the next check, and the abilities that they triggered.</summary>
public sealed class TriggeredContext
{
    /// <summary>Every class of events under its id.</summary>
    public static readonly Dictionary<InductionId, Type> TypeOf = typeof(InductionBase).Assembly.GetTypes()
        .Where(t => t.IsSubclassOf(typeof(InductionBase))).ToDictionary(t => ((InductionBase)Activator.CreateInstance(t)!).Id);

    public List<IInduction> Inductions { get; } = [];
    public List<AbilityContext> List { get; } = [];
    public int Count => Inductions.Count;
    public bool ExistsUnused => Inductions.Exists(i => i.IsUnused);

    public void Clear() => Inductions.Clear();

    /// <summary>Stops at the first null.</summary>
    public void Add(IInduction?[] inductions)
    {
        foreach (var induction in inductions)
        {
            if (induction == null) return;
            Inductions.Add(induction);
        }
    }

    public void Fields(IForm f, IFightContext? context)
    {
        IInduction[] inductions = [.. Inductions];
        AbilityContext[] abilities = [.. List];
        f.Items("Inductions", ref inductions, Induction);
        f.Items("List", ref abilities, (IForm form, ref AbilityContext item) => AbilityContext.Item(form, ref item!, context));
        if (!f.IsReading) return;
        Inductions.Clear();
        Inductions.AddRange(inductions);
        List.Clear();
        List.AddRange(abilities);
    }

    public static IInduction ToInduction(byte[] bytes, ref int offset)
    {
        var form = new ByteReader(bytes, offset);
        IInduction induction = null!;
        Induction(form, ref induction);
        offset = form.Offset;
        return induction;
    }

    /// <summary>An event, preceded by its id. An unknown id makes reading fail, since the end of such an event can't be found.</summary>
    public static void Induction(IForm f, ref IInduction induction)
    {
        var id = f.IsReading ? default : induction.Id;
        f.Enum("Id", ref id);
        if (f.IsReading)
            induction = TypeOf.TryGetValue(id, out var type)
                ? (IInduction)Activator.CreateInstance(type)!
                : throw new InvalidDataException($"Fight data is damaged: no event has the id {id}");
        induction.Fields(f);
    }
}
