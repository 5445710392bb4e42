using Silk.NET.OpenGL;

namespace Sixfold.Desktop;

/// <summary>Something to draw into: samples for smooth edges of turned cards, and the picture made from them.</summary>
internal sealed unsafe class GlTarget : IDisposable
{
    private const int MostSamples = 4;
    private readonly GL _gl;
    private readonly uint _samples, _colors, _depth, _frame, _count;
    private bool _drawn;

    public GlTarget(GL gl, GlTextures textures, int width, int height)
    {
        (_gl, Width, Height) = (gl, width, height);
        // Some drivers have none, and would draw nothing if asked for four.
        _count = gl.GetInteger(GLEnum.MaxSamples) is > 1 and var most ? (uint)Math.Min(most, MostSamples) : 0;
        _samples = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _samples);
        _colors = Buffer(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        _depth = Buffer(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);
        Picture = gl.GenTexture();
        textures.Bind(0, Picture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        textures.Smoothen(GLEnum.Linear);
        _frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Picture, 0);
    }

    public int Width { get; }
    public int Height { get; }
    public uint Picture { get; }

    public void Enter()
    {
        _drawn = true;
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _samples);
        _gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Nothing was drawn after all.</summary>
    public void Pass() => _drawn = false;

    /// <summary>Makes the picture out of the samples.</summary>
    public void Leave()
    {
        if (!_drawn) return;
        _drawn = false;
        _gl.Disable(EnableCap.ScissorTest);
        Copy(_samples, _frame, 0, 0);
    }

    /// <summary>The picture as a frame to copy from.</summary>
    public GlAround.Frame Shown
    {
        get
        {
            Leave();
            return new(_frame, Width, Height);
        }
    }

    public void CopyTo(uint frame, int x, int y)
    {
        Leave();
        Copy(_frame, frame, x, y);
    }

    /// <summary>With all samples, so that nothing changes at the edges.</summary>
    public void CopySamples(GlTarget to)
    {
        _gl.Disable(EnableCap.ScissorTest);
        Copy(_samples, to._samples, 0, 0);
    }

    public byte[] Read(bool flip)
    {
        Leave();
        var (rows, picture) = (new byte[Width * Height * 4], new byte[Width * Height * 4]);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        _gl.ReadPixels<byte>(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, rows);
        if (!flip) return rows;
        for (var y = 0; y < Height; y++) rows.AsSpan(y * Width * 4, Width * 4).CopyTo(picture.AsSpan((Height - 1 - y) * Width * 4));
        return picture;
    }

    public void Dispose()
    {
        _gl.DeleteFramebuffer(_samples);
        _gl.DeleteFramebuffer(_frame);
        _gl.DeleteRenderbuffer(_colors);
        _gl.DeleteRenderbuffer(_depth);
        _gl.DeleteTexture(Picture);
    }

    private void Copy(uint from, uint to, int x, int y)
    {
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        _gl.BlitFramebuffer(0, 0, Width, Height, x, y, x + Width, y + Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    private uint Buffer(InternalFormat format, FramebufferAttachment place)
    {
        var id = _gl.GenRenderbuffer();
        _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, id);
        _gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, _count, format, (uint)Width, (uint)Height);
        _gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, id);
        return id;
    }
}
