using System.Globalization;
using System.Text;

namespace Client.Scenes.Fight;

/// <summary>Reads what the Put operations wrote. Anything else fails: a truncated buffer, another type, a length beyond what is left.</summary>
public static partial class FightUtil
{
    /// <summary>No text, file or record of a fight is longer.</summary>
    private const int MaxLength = 16 << 20;

    public static int GetInt32(byte[] buffer, ref int offset) => checked((int)GetInteger(buffer, ref offset));
    public static long GetInt64(byte[] buffer, ref int offset) => GetInteger(buffer, ref offset);
    public static uint GetUInt32(byte[] buffer, ref int offset) => checked((uint)GetInteger(buffer, ref offset));
    public static byte GetByte(byte[] buffer, ref int offset) => checked((byte)GetInteger(buffer, ref offset));
    public static bool GetBool(byte[] buffer, ref int offset) => GetInt32(buffer, ref offset) != 0;
    public static T GetEnum<T>(byte[] buffer, ref int offset) where T : struct, Enum => EnumCode<T>.FromInt(GetInt32(buffer, ref offset));

    public static ulong GetUInt64(byte[] buffer, ref int offset) =>
        Peek(buffer, offset) == 0xcf ? GetTagged(buffer, ref offset, 8) : checked((ulong)GetInteger(buffer, ref offset));

    public static float GetSingle(byte[] buffer, ref int offset) =>
        Expect(buffer, offset, 0xca) ? BitConverter.UInt32BitsToSingle((uint)GetTagged(buffer, ref offset, 4)) : 0;
    public static double GetDouble(byte[] buffer, ref int offset) =>
        Expect(buffer, offset, 0xcb) ? BitConverter.UInt64BitsToDouble(GetTagged(buffer, ref offset, 8)) : 0;

    public static DateTime GetDateTime(byte[] buffer, ref int offset) => DateTime.Parse(GetString(buffer, ref offset) ?? "", CultureInfo.InvariantCulture);

    public static string? GetString(byte[] buffer, ref int offset)
    {
        var tag = Peek(buffer, offset);
        if (tag == 0xc0) return Skip<string>(ref offset);
        var length = (tag & 0xe0) == 0xa0 ? Short(tag, ref offset) : GetLength(buffer, ref offset, 0xd9);
        return Encoding.UTF8.GetString(Take(buffer, ref offset, length));
    }

    public static byte[]? GetBytes(byte[] buffer, ref int offset) =>
        Peek(buffer, offset) == 0xc0 ? Skip<byte[]>(ref offset) : Take(buffer, ref offset, GetLength(buffer, ref offset, 0xc4)).ToArray();

    /// <summary>The tag is returned, not compared: readers that must tell sections apart do that themselves.</summary>
    public static string? GetChunk(byte[] buffer, ref int offset, string comp) => GetString(buffer, ref offset);

    public static int[] GetIntArray(byte[] buffer, ref int offset) => GetArray(buffer, ref offset, GetInt32);
    public static long[] GetLongArray(byte[] buffer, ref int offset) => GetArray(buffer, ref offset, GetInt64);
    public static byte[] GetByteArray(byte[] buffer, ref int offset) => GetArray(buffer, ref offset, GetByte);
    public static bool[] GetBoolArray(byte[] buffer, ref int offset) => GetArray(buffer, ref offset, GetBool);
    public static T[] GetEnumArray<T>(byte[] buffer, ref int offset) where T : struct, Enum => GetArray(buffer, ref offset, GetEnum<T>);

    public static int GetIntArray(byte[] buffer, int offset, ref int[] value) { value = GetIntArray(buffer, ref offset); return offset; }
    public static int GetLongArray(byte[] buffer, int offset, ref long[] value) { value = GetLongArray(buffer, ref offset); return offset; }
    public static int GetByteArray(byte[] buffer, int offset, ref byte[] value) { value = GetByteArray(buffer, ref offset); return offset; }
    public static int GetBoolArray(byte[] buffer, int offset, ref bool[] value) { value = GetBoolArray(buffer, ref offset); return offset; }
    public static int GetEnumArray<T>(
        byte[] buffer, int offset, ref T[] value) where T : struct, Enum
    { value = GetEnumArray<T>(buffer, ref offset); return offset; }

    internal delegate T Getter<T>(byte[] buffer, ref int offset);

    /// <summary>The number of items that follow. Each takes at least one byte, so a count beyond what is left can't be true.</summary>
    internal static int GetCount(byte[] buffer, ref int offset)
    {
        var count = GetInt32(buffer, ref offset);
        return count >= 0 && count <= buffer.Length - offset ? count : throw Broken(offset, $"a count of {count}");
    }

    internal static T[] GetArray<T>(byte[] buffer, ref int offset, Getter<T> get)
    {
        var items = new T[GetCount(buffer, ref offset)];
        for (var i = 0; i < items.Length; i++) items[i] = get(buffer, ref offset);
        return items;
    }

    /// <summary>Fills the existing slots: extra values are dropped, missing ones become 0.</summary>
    internal static void GetSlots(byte[] buffer, ref int offset, int[] slots)
    {
        Array.Clear(slots);
        var count = GetCount(buffer, ref offset);
        for (var i = 0; i < count; i++)
        {
            var value = GetInt32(buffer, ref offset);
            if (i < slots.Length) slots[i] = value;
        }
    }

    private static long GetInteger(byte[] buffer, ref int offset)
    {
        var tag = Peek(buffer, offset);
        if (tag is < 0x80 or >= 0xe0)
        {
            offset++;
            return (sbyte)tag;
        }

        return tag switch
        {
            0xcc => (long)GetTagged(buffer, ref offset, 1),
            0xcd => (long)GetTagged(buffer, ref offset, 2),
            0xce => (long)GetTagged(buffer, ref offset, 4),
            0xcf => checked((long)GetTagged(buffer, ref offset, 8)),
            0xd0 => (sbyte)GetTagged(buffer, ref offset, 1),
            0xd1 => (short)GetTagged(buffer, ref offset, 2),
            0xd2 => (int)GetTagged(buffer, ref offset, 4),
            0xd3 => (long)GetTagged(buffer, ref offset, 8),
            _ => throw Broken(offset, $"{tag:x2} in place of a number"),
        };
    }

    private static int GetLength(byte[] buffer, ref int offset, byte first)
    {
        var size = Peek(buffer, offset) - first;
        if (size is < 0 or > 2) throw Broken(offset, $"{buffer[offset]:x2} in place of a text or bytes");
        var length = GetTagged(buffer, ref offset, 1 << size);
        return length <= MaxLength ? (int)length : throw Broken(offset, $"a length of {length}");
    }

    private static ulong GetTagged(byte[] buffer, ref int offset, int size)
    {
        offset++;
        var value = 0ul;
        foreach (var b in Take(buffer, ref offset, size)) value = value << 8 | b;
        return value;
    }

    private static ReadOnlySpan<byte> Take(byte[] buffer, ref int offset, int length)
    {
        if (length > buffer.Length - offset) throw Broken(offset, "the end");
        offset += length;
        return buffer.AsSpan(offset - length, length);
    }

    private static byte Peek(byte[] buffer, int offset) => (uint)offset < (uint)buffer.Length ? buffer[offset] : throw Broken(offset, "the end");
    private static bool Expect(byte[] buffer, int offset, byte tag) =>
        Peek(buffer, offset) == tag ? true : throw Broken(offset, $"{buffer[offset]:x2} in place of {tag:x2}");

    private static int Short(byte tag, ref int offset)
    {
        offset++;
        return tag & 0x1f;
    }

    private static T? Skip<T>(ref int offset) where T : class
    {
        offset++;
        return null;
    }

    private static InvalidDataException Broken(int offset, string what) => new($"Fight data is damaged: {what} at byte {offset}");
}
