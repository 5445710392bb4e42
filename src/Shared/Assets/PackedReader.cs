using System.Text;

namespace Sixfold.Shared;

/// <summary>Reads MessagePack texts, integers and array headers. Anything else, or a truncated value, throws a <see cref="FormatException"/>.</summary>
public sealed class PackedReader(byte[] bytes)
{
    private int _at;

    public void RefuseNil()
    {
        if (_at < bytes.Length && bytes[_at] == 0xc0) throw new FormatException("typecode is null, struct not supported");
    }

    public string? Text()
    {
        var code = (byte)Number(1);
        if (code == 0xc0) return null;
        var length = code switch
        {
            >= 0xa0 and < 0xc0 => code & 31,
            0xd9 => Number(1),
            0xda => Number(2),
            0xdb => Number(4),
            _ => throw Wrong(code),
        };
        return Encoding.UTF8.GetString(Take(length));
    }

    public int Int()
    {
        var code = (byte)Number(1);
        var value = code switch
        {
            < 128 or >= 0xe0 => (sbyte)code,
            0xcc or 0xcd or 0xce or 0xcf => Number(1 << (code - 0xcc)),
            0xd0 => (sbyte)Number(1),
            0xd1 => (short)Number(2),
            0xd2 => (int)Number(4),
            0xd3 => Number(8),
            _ => throw Wrong(code),
        };
        return value is >= int.MinValue and <= int.MaxValue ? (int)value : throw new FormatException($"{value} is too large");
    }

    public int Count()
    {
        var code = (byte)Number(1);
        return code switch
        {
            >= 0x90 and < 0xa0 => code & 15,
            0xdc => (int)Number(2),
            0xdd when Number(4) is var n && n <= bytes.Length - _at => (int)n,
            _ => throw Wrong(code),
        };
    }

    private long Number(int size)
    {
        var value = 0L;
        foreach (var b in Take(size)) value = value << 8 | b;
        return value;
    }

    private ReadOnlySpan<byte> Take(long length)
    {
        if (length < 0 || length > bytes.Length - _at) throw new FormatException("ends too early");
        _at += (int)length;
        return bytes.AsSpan(_at - (int)length, (int)length);
    }

    private static FormatException Wrong(byte code) => new($"holds an unexpected value {code:x2}");
}
