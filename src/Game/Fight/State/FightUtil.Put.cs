using System.Globalization;
using System.Text;

namespace Client.Scenes.Fight;

/// <summary>
/// Writes typed values back to back into a growing buffer, each in its shortest MessagePack form.
/// The growth rule is visible outside: files and room properties include the zeros behind the data.
/// </summary>
public static partial class FightUtil
{
    public static int PutInt32(ref byte[] buffer, int offset, int value) => PutInteger(ref buffer, offset, value);
    public static int PutInt64(ref byte[] buffer, int offset, long value) => PutInteger(ref buffer, offset, value);
    public static int PutUInt32(ref byte[] buffer, int offset, uint value) => PutInteger(ref buffer, offset, value);
    public static int PutByte(ref byte[] buffer, int offset, byte value) => PutInteger(ref buffer, offset, value);
    public static int PutBool(ref byte[] buffer, int offset, bool value) => PutInteger(ref buffer, offset, value ? 1 : 0);
    public static int PutEnum<T>(ref byte[] buffer, int offset, T value) where T : struct, Enum => PutInteger(ref buffer, offset, EnumCode<T>.ToInt(value));
    public static int PutChunk(ref byte[] buffer, int offset, string chunk) => PutString(ref buffer, offset, chunk);

    public static int PutUInt64(ref byte[] buffer, int offset, ulong value) =>
        value <= long.MaxValue ? PutInteger(ref buffer, offset, (long)value) : PutTagged(ref buffer, offset, 0xcf, 8, value);

    public static int PutSingle(ref byte[] buffer, int offset, float value) => PutTagged(ref buffer, offset, 0xca, 4, BitConverter.SingleToUInt32Bits(value));
    public static int PutDouble(ref byte[] buffer, int offset, double value) => PutTagged(ref buffer, offset, 0xcb, 8, BitConverter.DoubleToUInt64Bits(value));

    public static int PutDateTime(ref byte[] buffer, int offset, DateTime value) => PutString(ref buffer, offset, value.ToString(CultureInfo.InvariantCulture));

    public static int PutString(ref byte[] buffer, int offset, string? value)
    {
        if (value == null) return PutNil(ref buffer, offset);
        Reserve(ref buffer, offset, 3 * (value.Length + 1) + 5);
        var length = Encoding.UTF8.GetByteCount(value);
        offset = length < 32 ? PutTagged(ref buffer, offset, (byte)(0xa0 | length), 0, 0)
            : PutLength(ref buffer, offset, length, 0xd9);
        return offset + Encoding.UTF8.GetBytes(value, buffer.AsSpan(offset));
    }

    public static int PutBytes(ref byte[] buffer, int offset, byte[]? value)
    {
        if (value == null) return PutNil(ref buffer, offset);
        offset = PutLength(ref buffer, offset, value.Length, 0xc4);
        Reserve(ref buffer, offset, value.Length);
        value.CopyTo(buffer, offset);
        return offset + value.Length;
    }

    public static int PutIntArray(ref byte[] buffer, int offset, int[]? value) => PutArray(ref buffer, offset, value, PutInt32);
    public static int PutLongArray(ref byte[] buffer, int offset, long[]? value) => PutArray(ref buffer, offset, value, PutInt64);
    public static int PutByteArray(ref byte[] buffer, int offset, byte[]? value) => PutArray(ref buffer, offset, value, PutByte);
    public static int PutBoolArray(ref byte[] buffer, int offset, bool[]? value) => PutArray(ref buffer, offset, value, PutBool);
    public static int PutEnumArray<T>(ref byte[] buffer, int offset, T[]? value) where T : struct, Enum => PutArray(ref buffer, offset, value, PutEnum);

    private delegate int Putter<T>(ref byte[] buffer, int offset, T value);

    private static int PutArray<T>(ref byte[] buffer, int offset, T[]? items, Putter<T> put)
    {
        offset = PutInteger(ref buffer, offset, items?.Length ?? 0);
        foreach (var item in items ?? []) offset = put(ref buffer, offset, item);
        return offset;
    }

    private static int PutInteger(ref byte[] buffer, int offset, long v) => v switch
    {
        >= 0 and <= 127 or < 0 and >= -32 => PutTagged(ref buffer, offset, (byte)v, 0, 0),
        > 0 => v switch
        {
            <= byte.MaxValue => PutTagged(ref buffer, offset, 0xcc, 1, (ulong)v),
            <= ushort.MaxValue => PutTagged(ref buffer, offset, 0xcd, 2, (ulong)v),
            <= uint.MaxValue => PutTagged(ref buffer, offset, 0xce, 4, (ulong)v),
            _ => PutTagged(ref buffer, offset, 0xcf, 8, (ulong)v),
        },
        >= sbyte.MinValue => PutTagged(ref buffer, offset, 0xd0, 1, (ulong)v),
        >= short.MinValue => PutTagged(ref buffer, offset, 0xd1, 2, (ulong)v),
        >= int.MinValue => PutTagged(ref buffer, offset, 0xd2, 4, (ulong)v),
        _ => PutTagged(ref buffer, offset, 0xd3, 8, (ulong)v),
    };

    /// <summary>Texts and bytes have three length forms whose tags follow each other.</summary>
    private static int PutLength(ref byte[] buffer, int offset, int length, byte first) => length switch
    {
        <= byte.MaxValue => PutTagged(ref buffer, offset, first, 1, (ulong)length),
        <= ushort.MaxValue => PutTagged(ref buffer, offset, (byte)(first + 1), 2, (ulong)length),
        _ => PutTagged(ref buffer, offset, (byte)(first + 2), 4, (ulong)length),
    };

    private static int PutNil(ref byte[] buffer, int offset) => PutTagged(ref buffer, offset, 0xc0, 0, 0);

    private static int PutTagged(ref byte[] buffer, int offset, byte tag, int size, ulong value)
    {
        Reserve(ref buffer, offset, size + 1);
        buffer[offset++] = tag;
        for (var i = size - 1; i >= 0; i--) buffer[offset++] = (byte)(value >> 8 * i);
        return offset;
    }

    private static void Reserve(ref byte[] buffer, int offset, int more)
    {
        var needed = checked(offset + more);
        if (needed <= buffer.Length) return;
        Array.Resize(ref buffer, needed < 256 ? 256 : Math.Max(needed, (int)Math.Min(2L * buffer.Length, Array.MaxLength)));
    }
}
