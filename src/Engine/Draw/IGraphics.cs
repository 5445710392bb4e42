using System.Runtime.InteropServices;

namespace Sixfold.Engine;

/// <summary>One corner of a quad. Colour is premultiplied; alpha 0 with colour adds light.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 place, Vector2 uv, uint color)
{
    public Vector3 Place = place;
    public Vector2 Uv = uv;
    public uint Color = color;
}

/// <summary>Everything that ends a batch when it changes.</summary>
public struct Pass
{
    /// <summary>From the vertices' space to clip space.</summary>
    public Matrix4x4 View;
    public Texture Texture;
    /// <summary>Null = the plain one.</summary>
    public Material? Material;
    /// <summary>What the place's light adds to violet; only the plain shader uses it.</summary>
    public Vector3 Light;
    /// <summary>Which step of a shader file that has several.</summary>
    public int Step;
    /// <summary>In target pixels from the lower left; null = everything.</summary>
    public Rect? Scissor;
    /// <summary>A turned or rounded mask, tested for each pixel. Null = none.</summary>
    public PixelMask? Mask;
    /// <summary>What is drawn hides, and is hidden by, whatever was drawn with depth since the depth buffer was last cleared.</summary>
    public bool Depth;
    /// <summary>The depth buffer is cleared first.</summary>
    public bool NewDepth;
    /// <summary>Some quads are turned or between pixels: their edges need smoothing. Never ends a batch.</summary>
    public bool Smooth;
}

/// <summary>From target pixels into the mask's own plane, where it is a rectangle of half this size around 0 with round corners.</summary>
public readonly record struct PixelMask(Matrix4x4 ToOwn, Vector2 Half, float Radius);

/// <summary>A graphics device. It only takes finished quads, four vertices each.</summary>
public interface IGraphics
{
    /// <summary>Target pixels per design pixel: 1 for 640×1136.</summary>
    float Scale { get; }
    /// <summary>Everything after this is drawn into the target; null = the screen. Without a colour the old picture stays.</summary>
    void Begin(Target? target, Color? clear);
    void Draw(ReadOnlySpan<Vertex> quads, in Pass pass);
    void Upload(Texture texture);
    /// <summary>Whether the device wants a texture's pixels at half their size. Any thread may ask.</summary>
    bool Halves(Texture texture) => false;
    void Free(int id);
    /// <summary>The memory that textures take on the device.</summary>
    long Bytes => 0;
    /// <summary>RGBA rows from the top.</summary>
    byte[] Read(Target? target);
}

/// <summary>A graphics device that only counts.</summary>
public sealed class Recorder : IGraphics
{
    public float Scale { get; set; } = 1;
    /// <summary>Pictures aren't unpacked until their pixels are asked for, so damaged ones go unnoticed.</summary>
    public bool Blind { get; init; } = true;
    public int Draws { get; private set; }
    public int Quads { get; private set; }
    public int Uploads { get; private set; }
    /// <summary>Called for each draw call, for tests.</summary>
    public Action<Vertex[], Pass>? Drawn { get; set; }

    public void Begin(Target? target, Color? clear) => (Draws, Quads) = target == null && clear != null ? (0, 0) : (Draws, Quads);
    public void Draw(ReadOnlySpan<Vertex> quads, in Pass pass)
    {
        Draws++;
        Quads += quads.Length / 4;
        Drawn?.Invoke(quads.ToArray(), pass);
    }

    public void Upload(Texture texture) => Uploads++;
    public void Free(int id) { }
    public byte[] Read(Target? target) => new byte[4 * (target?.Width ?? 640) * (target?.Height ?? 1136)];
}
