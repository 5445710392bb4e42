namespace Client.Scenes.Fight;

/// <summary>Appends fields to a growing buffer.</summary>
public sealed class ByteWriter(byte[]? buffer = null, int offset = 0) : IForm
{
    private byte[] _buffer = buffer ?? new byte[16];

    /// <summary>Returns the offset behind what was written. The buffer may be replaced by a longer one.</summary>
    public static int Write(ref byte[] buffer, int offset, Action<IForm> fields)
    {
        var form = new ByteWriter(buffer, offset);
        fields(form);
        buffer = form.Buffer;
        return form.Offset;
    }

    public byte[] Buffer => _buffer;
    public int Offset { get; private set; } = offset;
    public bool IsText => false;
    public bool IsReading => false;
    public bool Has(string key) => true;

    public void Int(string key, ref int value) => Offset = FightUtil.PutInt32(ref _buffer, Offset, value);
    public void Long(string key, ref long value) => Offset = FightUtil.PutInt64(ref _buffer, Offset, value);
    public void Byte(string key, ref byte value) => Offset = FightUtil.PutByte(ref _buffer, Offset, value);
    public void Bool(string key, ref bool value) => Offset = FightUtil.PutBool(ref _buffer, Offset, value);
    public void Float(string key, ref float value) => Offset = FightUtil.PutSingle(ref _buffer, Offset, value);
    public void Double(string key, ref double value) => Offset = FightUtil.PutDouble(ref _buffer, Offset, value);
    public void UInt(string key, ref uint value) => Offset = FightUtil.PutUInt32(ref _buffer, Offset, value);
    public void ULong(string key, ref ulong value) => Offset = FightUtil.PutUInt64(ref _buffer, Offset, value);
    public void Text(string key, ref string value) => Offset = FightUtil.PutString(ref _buffer, Offset, value);
    public void Date(string key, ref DateTime value) => Offset = FightUtil.PutDateTime(ref _buffer, Offset, value);
    public void Enum<T>(string key, ref T value) where T : struct, Enum => Offset = FightUtil.PutEnum(ref _buffer, Offset, value);
    public void Ints(string key, ref int[] value) => Offset = FightUtil.PutIntArray(ref _buffer, Offset, value);
    public void Slots(string key, int[] value) => Ints(key, ref value);
    public void Longs(string key, ref long[] value) => Offset = FightUtil.PutLongArray(ref _buffer, Offset, value);
    public void Bytes(string key, ref byte[] value) => Offset = FightUtil.PutByteArray(ref _buffer, Offset, value);
    public void Bools(string key, ref bool[] value) => Offset = FightUtil.PutBoolArray(ref _buffer, Offset, value);
    public void Enums<T>(string key, ref T[] value) where T : struct, Enum => Offset = FightUtil.PutEnumArray(ref _buffer, Offset, value);
    public void Blob(string key, ref byte[] value) => Offset = FightUtil.PutBytes(ref _buffer, Offset, value);
    public void Part(string key, Action<IForm> fields) => fields(this);

    public void Items<T>(string key, ref T[] value, FormItem<T> item)
    {
        Offset = FightUtil.PutInt32(ref _buffer, Offset, value?.Length ?? 0);
        for (var i = 0; i < value?.Length; i++) item(this, ref value[i]);
    }
}

/// <summary>Reads fields one after the other; what doesn't fit fails.</summary>
public sealed class ByteReader(byte[] buffer, int offset = 0) : IForm
{
    private int _offset = offset;

    /// <summary>Returns the offset behind what was read.</summary>
    public static int Read(byte[] buffer, int offset, Action<IForm> fields)
    {
        var form = new ByteReader(buffer, offset);
        fields(form);
        return form.Offset;
    }

    public int Offset => _offset;
    public bool IsText => false;
    public bool IsReading => true;
    public bool Has(string key) => true;

    public void Int(string key, ref int value) => value = FightUtil.GetInt32(buffer, ref _offset);
    public void Long(string key, ref long value) => value = FightUtil.GetInt64(buffer, ref _offset);
    public void Byte(string key, ref byte value) => value = FightUtil.GetByte(buffer, ref _offset);
    public void Bool(string key, ref bool value) => value = FightUtil.GetBool(buffer, ref _offset);
    public void Float(string key, ref float value) => value = FightUtil.GetSingle(buffer, ref _offset);
    public void Double(string key, ref double value) => value = FightUtil.GetDouble(buffer, ref _offset);
    public void UInt(string key, ref uint value) => value = FightUtil.GetUInt32(buffer, ref _offset);
    public void ULong(string key, ref ulong value) => value = FightUtil.GetUInt64(buffer, ref _offset);
    public void Text(string key, ref string value) => value = FightUtil.GetString(buffer, ref _offset) ?? "";
    public void Date(string key, ref DateTime value) => value = FightUtil.GetDateTime(buffer, ref _offset);
    public void Enum<T>(string key, ref T value) where T : struct, Enum => value = FightUtil.GetEnum<T>(buffer, ref _offset);
    public void Ints(string key, ref int[] value) => value = FightUtil.GetIntArray(buffer, ref _offset);
    public void Slots(string key, int[] value) => FightUtil.GetSlots(buffer, ref _offset, value);
    public void Longs(string key, ref long[] value) => value = FightUtil.GetLongArray(buffer, ref _offset);
    public void Bytes(string key, ref byte[] value) => value = FightUtil.GetByteArray(buffer, ref _offset);
    public void Bools(string key, ref bool[] value) => value = FightUtil.GetBoolArray(buffer, ref _offset);
    public void Enums<T>(string key, ref T[] value) where T : struct, Enum => value = FightUtil.GetEnumArray<T>(buffer, ref _offset);
    public void Blob(string key, ref byte[] value) => value = FightUtil.GetBytes(buffer, ref _offset) ?? [];
    public void Part(string key, Action<IForm> fields) => fields(this);

    public void Items<T>(string key, ref T[] value, FormItem<T> item)
    {
        value = new T[FightUtil.GetCount(buffer, ref _offset)];
        for (var i = 0; i < value.Length; i++) item(this, ref value[i]);
    }
}
