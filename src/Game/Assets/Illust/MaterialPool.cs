namespace Client.Scripts;

/// <summary>Copies of materials for reuse. Only copies of registered ones come back.</summary>
public sealed class MaterialPool : Component
{
    [Scene] public List<Material> DefaultItems = [];
    private readonly Dictionary<string, Queue<Material>> _free = [];

    /// <summary>The registered templates by name.</summary>
    public MaterialMap Map { get; } = new();

    public bool Contains(string name) => Map.ContainsKey(name);

    public void Register(Material? material)
    {
        if (material != null) Map.Add(material.Name, material);
    }

    public void Unregister(string name)
    {
        if (Map.Remove(name)) PurgeBufferedMaterialsWithName(name);
    }

    /// <summary>A copy has the name of its source.</summary>
    public Material NewMaterial(Material material) => _free.GetValueOrDefault(material.Name)?.TryDequeue(out var free) == true ? free : material.Copy();

    /// <summary>Null for a name that isn't registered.</summary>
    public Material? NewMaterial(string name) => Map[name] is var material && material != null ? NewMaterial(material) : null;

    public void DelMaterial(Material? material)
    {
        if (material == null || !Contains(material.Name)) return;
        if (!_free.TryGetValue(material.Name, out var free)) _free[material.Name] = free = new();
        free.Enqueue(material);
    }

    public void PurgeBufferedMaterialsWithName(string name) => _free.Remove(name);

    public void Reset()
    {
        _free.Clear();
        Map.Clear();
        foreach (var material in DefaultItems) Register(material);
        Map.Sync();
    }

    protected override void OnCreate() => Reset();
    protected override void OnDestroyed() => Reset();
}
