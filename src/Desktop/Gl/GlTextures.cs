using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Sixfold.Engine;
using Texture = Sixfold.Engine.Texture;

namespace Sixfold.Desktop;

/// <summary>The device's copies of textures, by the engine's ids.</summary>
internal sealed unsafe class GlTextures(GL gl)
{
    private readonly record struct Known(uint Id, int Width, int Height, long Bytes, bool IsHalf = false, bool IsAsked = false);

    private static readonly TextureParameterName[] Channels =
    [
        TextureParameterName.TextureSwizzleR, TextureParameterName.TextureSwizzleG,
        TextureParameterName.TextureSwizzleB, TextureParameterName.TextureSwizzleA,
    ];

    private readonly Dictionary<int, Known> _known = [];
    private readonly uint[] _bound = new uint[8];
    /// <summary>There is no graphics card: the processor draws.</summary>
    private readonly bool _isSoftware = gl.GetStringS(StringName.Renderer).Contains("llvmpipe");

    public long Bytes { get; private set; }

    /// <summary>Without a graphics card the finer filter costs a third of each frame.</summary>
    private GLEnum Small => _isSoftware ? GLEnum.LinearMipmapNearest : GLEnum.LinearMipmapLinear;

    /// <summary>Grows when a texture gets its full size.</summary>
    public int Sharpened { get; private set; }

    /// <summary>Sends what has changed; the first time, everything.</summary>
    public void Upload(Texture t)
    {
        if (_known.TryGetValue(t.Id, out var known) && !known.IsHalf)
        {
            Renew(t, known);
            return;
        }

        // Large textures may come at half their size, until they are shown larger than that.
        if (t.Fitted is { } block) Send(t, block);
        else Send(t, t.Pixels, t.Width, t.Height);
    }

    public void Bind(int unit, Texture t) => Bind(unit, _known[t.Id].Id);

    public void Bind(int unit, uint id)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (_bound[unit] == id) return;
        _bound[unit] = id;
        gl.BindTexture(TextureTarget.Texture2D, id);
    }

    /// <summary>Makes the texture bound last smooth between its texels, and continues its edge for ever.</summary>
    public void Smoothen(GLEnum small)
    {
        Set(TextureParameterName.TextureMinFilter, small);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, GLEnum.ClampToEdge);
    }

    public void Free(int id)
    {
        if (!_known.Remove(id, out var known)) return;
        gl.DeleteTexture(known.Id);
        Bytes -= known.Bytes;
        Array.Clear(_bound);
    }

    /// <summary>If half of a texture isn't enough for these quads, the whole follows in one of the next frames.</summary>
    public void Judge(Texture t, ReadOnlySpan<Vertex> quads, in Matrix4x4 view, int width, int height)
    {
        if (!_known.TryGetValue(t.Id, out var known) || !known.IsHalf || known.IsAsked
            || !Halving.IsTooCoarse(quads, new(t.Width, t.Height), view, new(width, height))) return;
        _known[t.Id] = known with { IsAsked = true };
        Background.Run($"{t.Name} in its whole size", t.Unpack).Completed += op =>
        {
            if (op is not AsyncOp<PixelBlock?> { Result: { } unpacked }) return;
            using var whole = unpacked;
            // The texture may have been freed or changed.
            if (!_known.TryGetValue(t.Id, out var now) || !now.IsHalf) return;
            Send(t, whole);
            Sharpened++;
        };
    }

    private void Send(Texture t, PixelBlock block) => Send(t, MemoryMarshal.AsBytes(block.Texels), block.Width, block.Height);

    private void Send(Texture t, ReadOnlySpan<byte> pixels, int width, int height)
    {
        Free(t.Id);
        var id = gl.GenTexture();
        // The smaller versions of a texture add a third.
        var bytes = t.Shape ? (long)width * height : (long)width * height * 4 * (t.Smooth ? 4 : 3) / 3;
        _known[t.Id] = new(id, width, height, bytes, IsHalf: width < t.Width);
        Bytes += bytes;
        Bind(0, id);
        Smoothen(t.Smooth && !t.Shape ? Small : GLEnum.Linear);
        if (t.Shape)
            foreach (var channel in Channels) Set(channel, GLEnum.Red);
        fixed (byte* p = pixels) gl.TexImage2D(
            TextureTarget.Texture2D, 0, t.Shape ? InternalFormat.R8 : InternalFormat.Rgba8, (uint)width, (uint)height, 0, Form(t), PixelType.UnsignedByte, p);
        Shrink(t, pixels, width, height);
    }

    private void Renew(Texture t, Known known)
    {
        Bind(0, known.Id);
        var (left, top, right, bottom) = t.Fresh;
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, t.Width);
        var first = (top * t.Width + left) * (t.Shape ? 1 : 4);
        fixed (byte* p = t.Pixels)
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, left, top, (uint)(right - left), (uint)(bottom - top), Form(t), PixelType.UnsignedByte, p + first);
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        Shrink(t, t.Pixels, t.Width, t.Height);
    }

    /// <summary>
    /// Gives the texture bound last its smaller versions. Without a graphics card the driver would compile a program for each kind of size
    /// that it meets, and the game would freeze wherever such a texture is first seen.
    /// </summary>
    private void Shrink(Texture t, ReadOnlySpan<byte> pixels, int width, int height)
    {
        if (!t.Smooth || t.Shape) return;
        if (_isSoftware) Shrink(MemoryMarshal.Cast<byte, uint>(pixels), width, height);
        else gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    private void Shrink(ReadOnlySpan<uint> texels, int width, int height, int level = 0)
    {
        if (Math.Min(width, height) == 1)
        {
            Set(TextureParameterName.TextureMaxLevel, (GLEnum)level);
            return;
        }

        using var half = PixelBlock.Half(texels, width, height);
        fixed (uint* p = half.Texels) gl.TexImage2D(
            TextureTarget.Texture2D, ++level, InternalFormat.Rgba8, (uint)half.Width, (uint)half.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, p);
        Shrink(half.Texels, half.Width, half.Height, level);
    }

    private static PixelFormat Form(Texture t) => t.Shape ? PixelFormat.Red : PixelFormat.Rgba;

    private void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}
