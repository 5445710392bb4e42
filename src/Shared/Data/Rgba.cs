namespace Sixfold.Shared;

/// <summary>A colour as tables hold it.</summary>
public readonly record struct Rgba(byte R, byte G, byte B, byte A = 255)
{
    public uint ToBytes() => (uint)(R << 24 | G << 16 | B << 8 | A);
    public static Rgba FromBytes(uint bytes) => new((byte)(bytes >> 24), (byte)(bytes >> 16), (byte)(bytes >> 8), (byte)bytes);
}
