namespace Sixfold.Shared;

/// <summary>A JSON object: keys keep the order in which they came. Reading a key that isn't there fails with the key's name.</summary>
public sealed class JsonMap : OrderedDictionary<string, object?>
{
    /// <summary>The value under a key as a C# value; a missing key or another kind fails with the key's name.</summary>
    public T Get<T>(string key) => Json.To<T>(this[key], key);
}

/// <summary>A record that is a typed view on its JSON object.</summary>
public interface IJsonView
{
    JsonMap Data { get; set; }
}
