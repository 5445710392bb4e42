namespace Client.Scenes.Fight;

/// <summary>
/// One pass over a record's fields in wire order: writing or reading, as bytes or as a dictionary.
/// A class names its fields once, so that its forms can't drift apart.
/// </summary>
public interface IForm
{
    /// <summary>The dictionary form, which holds a few fields that the bytes don't.</summary>
    bool IsText { get; }
    bool IsReading { get; }
    /// <summary>False only where a dictionary lacks the key. A field that is read without asking then becomes 0, false or empty.</summary>
    bool Has(string key);

    void Int(string key, ref int value);
    void Long(string key, ref long value);
    void Byte(string key, ref byte value);
    void Bool(string key, ref bool value);
    void Float(string key, ref float value);
    void Double(string key, ref double value);
    void UInt(string key, ref uint value);
    void ULong(string key, ref ulong value);
    void Text(string key, ref string value);
    void Date(string key, ref DateTime value);
    void Enum<T>(string key, ref T value) where T : struct, Enum;
    void Ints(string key, ref int[] value);
    /// <summary>An array that keeps its length, whatever a damaged file says.</summary>
    void Slots(string key, int[] value);
    void Longs(string key, ref long[] value);
    /// <summary>Small numbers, one by one.</summary>
    void Bytes(string key, ref byte[] value);
    void Bools(string key, ref bool[] value);
    void Enums<T>(string key, ref T[] value) where T : struct, Enum;
    /// <summary>Bytes as one piece.</summary>
    void Blob(string key, ref byte[] value);

    /// <summary>A record inside another that stays the same object.</summary>
    void Part(string key, Action<IForm> fields);
    /// <summary>Any items; reading hands out empty places to fill.</summary>
    void Items<T>(string key, ref T[] value, FormItem<T> item);
}

public delegate void FormItem<T>(IForm f, ref T item);

/// <summary>A record that has all forms.</summary>
public interface IFormed
{
    void Fields(IForm f);
}
