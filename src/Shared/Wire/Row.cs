using System.ComponentModel;
using System.Runtime.CompilerServices;

namespace Nexa;

/// <summary>
/// One entry of a list in a message: a typed view on its JSON object. Each read converts again;
/// a key that is missing or of another kind fails there, not when the message is read.
/// </summary>
public abstract class Row : IJsonView
{
    public JsonMap Data { protected get; set; } = [];

    JsonMap IJsonView.Data { get => Data; set => Data = value; }

    /// <summary>The same entry in the class that another message has for it.</summary>
    public T As<T>() where T : Row, new() => new() { Data = Data };

    /// <summary>Fails now if any field would fail later. One with a default value may be missing.</summary>
    public void Check()
    {
        foreach (var field in MessageFields.Of(GetType()))
            if (Data.ContainsKey(field.Name) || !field.IsDefined(typeof(DefaultValueAttribute), inherit: false))
                Json.To(Data[field.Name], field.PropertyType, $"{GetType().Name}.{field.Name}");
    }

    protected T Get<T>([CallerMemberName] string key = "") => Data.Get<T>(key);
    protected void Put<T>(T value, [CallerMemberName] string key = "") => Data[key] = Json.From(value);
}
