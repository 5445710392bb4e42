namespace Sixfold.Engine;

/// <summary>A shader and its values: numbers, colours, vectors and textures by name.</summary>
public sealed class Material(string shader) : Asset
{
    private readonly Dictionary<string, object> _values = [];

    /// <summary>A file name in content/shaders.</summary>
    public string Shader { get; } = shader;
    public IReadOnlyDictionary<string, object> Values => _values;
    /// <summary>The only graphic that writes here.</summary>
    internal Graphic? Owner { get; set; }
    /// <summary>Grows with each changed value.</summary>
    public int Revision { get; private set; }

    /// <summary>The names in capitals whose value isn't 0. Shaders ask for them with #ifdef: what is off costs nothing.</summary>
    public string Switches { get; private set; } = "";

    /// <summary>A number is a float; switches are 0 and 1.</summary>
    public object? this[string name]
    {
        get => _values.GetValueOrDefault(name);
        set
        {
            if (value == null) _values.Remove(name);
            else _values[name] = value is int or double ? Convert.ToSingle(value) : value;
            Revision++;
            if (char.IsUpper(name[0]))
                Switches = string.Join(' ', _values.Where(v => char.IsUpper(v.Key[0]) && v.Value is not 0f).Select(v => v.Key).Order(StringComparer.Ordinal));
        }
    }

    public float Number(string name) => _values.GetValueOrDefault(name) is float f ? f : 0;

    /// <summary>Brings the device's copies of its textures up to date.</summary>
    internal void Send(IGraphics graphics)
    {
        // White stands in for textures that are missing.
        Texture.White.Send(graphics);
        foreach (var (_, value) in _values) (value as Texture)?.Send(graphics);
    }

    public Material Copy()
    {
        var copy = new Material(Shader) { Name = Name, Switches = Switches };
        foreach (var (name, value) in _values) copy._values[name] = value;
        return copy;
    }

    internal override EngineObject CopySelf() => Copy();
}
