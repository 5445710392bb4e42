using System.Globalization;

namespace Client.Scenes.Fight;

/// <summary>Puts fields under their keys. Enumerations are written by name.</summary>
public sealed class MapWriter(JsonMap map) : IForm
{
    public bool IsText => true;
    public bool IsReading => false;
    public bool Has(string key) => true;

    public void Int(string key, ref int value) => map[key] = value;
    public void Long(string key, ref long value) => map[key] = value;
    public void Byte(string key, ref byte value) => map[key] = value;
    public void Bool(string key, ref bool value) => map[key] = value;
    public void Float(string key, ref float value) => map[key] = value;
    public void Double(string key, ref double value) => map[key] = value;
    public void UInt(string key, ref uint value) => map[key] = value;
    public void ULong(string key, ref ulong value) => map[key] = value;
    public void Text(string key, ref string value) => map[key] = value;
    public void Date(string key, ref DateTime value) => map[key] = value.ToString(CultureInfo.InvariantCulture);
    public void Enum<T>(string key, ref T value) where T : struct, Enum => map[key] = value.ToString();
    public void Ints(string key, ref int[] value) => map[key] = value;
    public void Slots(string key, int[] value) => map[key] = value;
    public void Longs(string key, ref long[] value) => map[key] = value;
    public void Bytes(string key, ref byte[] value) => map[key] = value;
    public void Bools(string key, ref bool[] value) => map[key] = value;
    public void Enums<T>(string key, ref T[] value) where T : struct, Enum => map[key] = value.Select(item => item.ToString()).ToList();
    public void Blob(string key, ref byte[] value) => Bytes(key, ref value);

    public void Part(string key, Action<IForm> fields)
    {
        var part = new JsonMap();
        fields(new MapWriter(part));
        map[key] = part;
    }

    public void Items<T>(string key, ref T[] value, FormItem<T> item)
    {
        var list = new List<object?>(value.Length);
        for (var i = 0; i < value.Length; i++)
        {
            var part = new JsonMap();
            item(new MapWriter(part), ref value[i]);
            list.Add(part);
        }
        map[key] = list;
    }
}

/// <summary>Reads fields by their keys. Numbers may come as any kind of number or as text; what can't be converted fails.</summary>
public sealed class MapReader(JsonMap map) : IForm
{
    public bool IsText => true;
    public bool IsReading => true;
    public bool Has(string key) => map.ContainsKey(key);

    public void Int(string key, ref int value) => value = Convert.ToInt32(Find(key), CultureInfo.InvariantCulture);
    public void Long(string key, ref long value) => value = Convert.ToInt64(Find(key), CultureInfo.InvariantCulture);
    public void Byte(string key, ref byte value) => value = Convert.ToByte(Find(key), CultureInfo.InvariantCulture);
    public void Bool(string key, ref bool value) => value = Convert.ToBoolean(Find(key), CultureInfo.InvariantCulture);
    public void Float(string key, ref float value) => value = Convert.ToSingle(Find(key), CultureInfo.InvariantCulture);
    public void Double(string key, ref double value) => value = Convert.ToDouble(Find(key), CultureInfo.InvariantCulture);
    public void UInt(string key, ref uint value) => value = Convert.ToUInt32(Find(key), CultureInfo.InvariantCulture);
    public void ULong(string key, ref ulong value) => value = Convert.ToUInt64(Find(key), CultureInfo.InvariantCulture);
    public void Text(string key, ref string value) => value = Find(key) as string ?? "";
    public void Date(string key, ref DateTime value) =>
        value = Find(key) is string { Length: > 0 } text ? DateTime.Parse(text, CultureInfo.InvariantCulture) : Director.CurrentTime;
    public void Enum<T>(string key, ref T value) where T : struct, Enum => value = Find(key) is { } name ? Member<T>(name) : default;
    public void Ints(string key, ref int[] value) => value = List(key, item => Convert.ToInt32(item, CultureInfo.InvariantCulture));
    public void Slots(string key, int[] value)
    {
        int[] read = [];
        Ints(key, ref read);
        for (var i = 0; i < value.Length; i++) value[i] = i < read.Length ? read[i] : 0;
    }

    public void Longs(string key, ref long[] value) => value = List(key, item => Convert.ToInt64(item, CultureInfo.InvariantCulture));
    public void Bytes(string key, ref byte[] value) => value = List(key, item => Convert.ToByte(item, CultureInfo.InvariantCulture));
    public void Bools(string key, ref bool[] value) => value = List(key, item => Convert.ToBoolean(item, CultureInfo.InvariantCulture));
    public void Enums<T>(string key, ref T[] value) where T : struct, Enum => value = List(key, item => Member<T>(item!));
    public void Blob(string key, ref byte[] value) => Bytes(key, ref value);

    public void Part(string key, Action<IForm> fields) => fields(new MapReader(map.Get<JsonMap>(key)));

    public void Items<T>(string key, ref T[] value, FormItem<T> item)
    {
        var parts = List(key, part => (JsonMap)part!);
        value = new T[parts.Length];
        for (var i = 0; i < parts.Length; i++) item(new MapReader(parts[i]), ref value[i]);
    }

    private object? Find(string key) => map.GetValueOrDefault(key);
    private T[] List<T>(string key, Func<object?, T> convert) => Find(key) is { } list ? [.. ((IList)list).Cast<object?>().Select(convert)] : [];
    private static T Member<T>(object name) where T : struct, Enum => System.Enum.Parse<T>((string)name);
}
