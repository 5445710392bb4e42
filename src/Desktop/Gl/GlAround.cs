using Silk.NET.OpenGL;

namespace Sixfold.Desktop;

/// <summary>
/// What fills a window of another shape beside the picture: the picture's own light, as on the walls of a room.
/// Halved again and again, the picture blurs; doubled again, it is smooth.
/// </summary>
internal sealed unsafe class GlAround
{
    private const int Steps = 6;
    private readonly GL _gl;
    /// <summary>Down to the smallest copy, and back.</summary>
    private readonly Frame[] _way;

    public readonly record struct Frame(uint Id, int Width, int Height);

    public GlAround(GL gl, GlTextures textures)
    {
        _gl = gl;
        var halves = Enumerable.Range(1, Steps).Select(step => Make(textures, Engine.Screen.Width >> step, Engine.Screen.Height >> step)).ToArray();
        _way = [.. halves, .. halves[1..^1].Reverse()];
    }

    public void Fill(Frame window, Frame picture)
    {
        _gl.Disable(EnableCap.ScissorTest);
        foreach (var next in _way)
        {
            Copy(picture, next);
            picture = next;
        }

        Copy(picture, window);
    }

    private void Copy(Frame from, Frame to)
    {
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from.Id);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to.Id);
        _gl.BlitFramebuffer(0, 0, from.Width, from.Height, 0, 0, to.Width, to.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
    }

    private Frame Make(GlTextures textures, int width, int height)
    {
        var (picture, frame) = (_gl.GenTexture(), _gl.GenFramebuffer());
        textures.Bind(0, picture);
        _gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        _gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, picture, 0);
        return new(frame, width, height);
    }
}
