using Silk.NET.OpenGL;
using Texture = Sixfold.Engine.Texture;

namespace Sixfold.Desktop;

/// <summary>The device's copies of textures, by the engine's ids.</summary>
internal sealed unsafe class GlTextures(GL gl)
{
    private readonly Dictionary<int, (uint Id, long Bytes)> _known = [];
    private readonly uint[] _bound = new uint[8];
    // Without a graphics card the finer filter costs a third of each frame.
    private readonly GLEnum _small = gl.GetStringS(StringName.Renderer).Contains("llvmpipe") ? GLEnum.LinearMipmapNearest : GLEnum.LinearMipmapLinear;

    /// <summary>Sends what changed, all of it the first time.</summary>
    public void Upload(Texture t)
    {
        var (form, type) = (t.Shape ? PixelFormat.Red : PixelFormat.Rgba, PixelType.UnsignedByte);
        if (!_known.TryGetValue(t.Id, out var known))
        {
            var id = gl.GenTexture();
            Hold(t, id);
            Bind(0, id);
            Set(TextureParameterName.TextureMinFilter, t.Smooth && !t.Shape ? _small : GLEnum.Linear);
            Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
            Set(TextureParameterName.TextureWrapS, GLEnum.ClampToEdge);
            Set(TextureParameterName.TextureWrapT, GLEnum.ClampToEdge);
            if (t.Shape)
                foreach (var part in new[] { TextureParameterName.TextureSwizzleR, TextureParameterName.TextureSwizzleG, TextureParameterName.TextureSwizzleB, TextureParameterName.TextureSwizzleA }) Set(part, GLEnum.Red);
            fixed (byte* p = t.Pixels) gl.TexImage2D(TextureTarget.Texture2D, 0, t.Shape ? InternalFormat.R8 : InternalFormat.Rgba8, (uint)t.Width, (uint)t.Height, 0, form, type, p);
        }
        else
        {
            Bind(0, known.Id);
            var (left, top, right, bottom) = t.Fresh;
            gl.PixelStore(PixelStoreParameter.UnpackRowLength, t.Width);
            fixed (byte* p = t.Pixels)
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, left, top, (uint)(right - left), (uint)(bottom - top), form, type, p + (top * t.Width + left) * (t.Shape ? 1 : 4));
            gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        }

        if (t.Smooth && !t.Shape) gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    public long Bytes { get; private set; }

    public void Bind(int unit, Texture t) => Bind(unit, _known[t.Id].Id);

    public void Bind(int unit, uint id)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (_bound[unit] == id) return;
        _bound[unit] = id;
        gl.BindTexture(TextureTarget.Texture2D, id);
    }

    public void Free(int id)
    {
        if (!_known.Remove(id, out var texture)) return;
        gl.DeleteTexture(texture.Id);
        Bytes -= texture.Bytes;
        Array.Clear(_bound);
    }

    private void Hold(Texture t, uint id)
    {
        // The smaller versions take a third of it.
        var bytes = t.Shape ? (long)t.Width * t.Height : (long)t.Width * t.Height * 4 * (t.Smooth ? 4 : 3) / 3;
        _known[t.Id] = (id, bytes);
        Bytes += bytes;
    }

    private void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
}
