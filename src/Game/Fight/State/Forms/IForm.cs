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

    void Int(string key, ref int value);
    void Long(string key, ref long value);
    void Byte(string key, ref byte value);
    void Bool(string key, ref bool value);
    void Float(string key, ref float value);
    void Double(string key, ref double value);
    void UInt(string key, ref uint value);
    void Text(string key, ref string value);
    void Date(string key, ref DateTime value);
    void Enum<T>(string key, ref T value) where T : struct, Enum;
    void Ints(string key, ref int[] value);
    void Longs(string key, ref long[] value);
    void Bytes(string key, ref byte[] value);
    void Bools(string key, ref bool[] value);
    void Enums<T>(string key, ref T[] value) where T : struct, Enum;

    /// <summary>Records of one class; reading makes new ones.</summary>
    void Records<T>(string key, ref T[] value) where T : IFormed, new();
}

/// <summary>A record that has all forms.</summary>
public interface IFormed
{
    void Fields(IForm f);
}
