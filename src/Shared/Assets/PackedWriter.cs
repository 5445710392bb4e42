using System.Buffers.Binary;
using System.Text;

namespace Sixfold.Shared;

/// <summary>The few MessagePack values that catalogues are made of, each in its smallest form.</summary>
public sealed class PackedWriter
{
    private readonly MemoryStream _to = new();

    public byte[] ToArray() => _to.ToArray();

    public void Text(string? text)
    {
        if (text == null)
        {
            _to.WriteByte(0xc0);
            return;
        }

        var bytes = Encoding.UTF8.GetBytes(text);
        if (bytes.Length < 32) _to.WriteByte((byte)(0xa0 | bytes.Length));
        else Sized(bytes.Length, 0xd9, 0xda, 0xdb);
        _to.Write(bytes);
    }

    public void Int(int value)
    {
        if (value is >= -32 and < 128) _to.WriteByte((byte)value);
        else if (value >= 0) Sized(value, 0xcc, 0xcd, 0xce);
        else if (value >= sbyte.MinValue) Number(0xd0, 1, value);
        else if (value >= short.MinValue) Number(0xd1, 2, value);
        else Number(0xd2, 4, value);
    }

    /// <summary>An array's header.</summary>
    public void Count(int count)
    {
        if (count < 16) _to.WriteByte((byte)(0x90 | count));
        else if (count <= ushort.MaxValue) Number(0xdc, 2, count);
        else Number(0xdd, 4, count);
    }

    private void Sized(int value, byte one, byte two, byte four)
    {
        if (value <= byte.MaxValue) Number(one, 1, value);
        else if (value <= ushort.MaxValue) Number(two, 2, value);
        else Number(four, 4, value);
    }

    private void Number(byte code, int size, int value)
    {
        Span<byte> bytes = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        _to.WriteByte(code);
        _to.Write(bytes[(4 - size)..]);
    }
}
