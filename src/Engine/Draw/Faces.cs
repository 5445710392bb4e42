using System.Runtime.InteropServices;

namespace Sixfold.Engine;

/// <summary>How a face takes the light: from its front, from both sides like thin card, or not at all: it keeps its colour in the dark.</summary>
public enum Sheen { Front, Both, Glows }

/// <summary>What all four corners of a face share.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct FaceSide(Vector3 Normal, Sheen Sheen);

/// <summary>
/// The sides of something cut from card, in units: four corners each, in the colour of its paper. All solids that look alike share it.
/// The face ends where a corner's uv is 0 or 1: that is where the pale line of the cut runs.
/// </summary>
public sealed class Faces : Asset
{
    public Faces(Vertex[] corners, FaceSide[] sides)
    {
        if (corners.Length != sides.Length * 4) throw new InvalidDataException("has faces without four corners");
        (Corners, Sides) = (corners, sides);
    }

    public Vertex[] Corners { get; }
    public FaceSide[] Sides { get; }

    /// <summary>One flat white face with uv from 0 to 1.</summary>
    public static Faces Sheet(Vector3 upperLeft, Vector3 upperRight, Vector3 lowerRight, Vector3 lowerLeft, Sheen sheen = Sheen.Front) => new(
        [new(upperLeft, new(0, 0), ~0u), new(upperRight, new(1, 0), ~0u), new(lowerRight, new(1, 1), ~0u), new(lowerLeft, new(0, 1), ~0u)],
        [new(Vector3.Normalize(Vector3.Cross(upperRight - upperLeft, lowerLeft - upperLeft)) * -1, sheen)]);

    public static Faces Read(string name, Stream stream)
    {
        var r = new BinaryReader(stream);
        var count = r.ReadCount(4 * 24 + 16);
        var (corners, sides) = (new Vertex[count * 4], new FaceSide[count]);
        r.BaseStream.ReadExactly(MemoryMarshal.AsBytes(corners.AsSpan()));
        r.BaseStream.ReadExactly(MemoryMarshal.AsBytes(sides.AsSpan()));
        return new(corners, sides) { Name = name };
    }

    public byte[] Write() => [.. BitConverter.GetBytes(Sides.Length), .. MemoryMarshal.AsBytes(Corners.AsSpan()), .. MemoryMarshal.AsBytes(Sides.AsSpan())];
}
