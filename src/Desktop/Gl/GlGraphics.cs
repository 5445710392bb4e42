using System.Numerics;
using Silk.NET.OpenGL;
using Sixfold.Engine;
using Texture = Sixfold.Engine.Texture;

namespace Sixfold.Desktop;

/// <summary>Draws finished quads with OpenGL 3.3. Only the main thread may call it.</summary>
public sealed unsafe class GlGraphics : IGraphics
{
    private const int QuadsAtOnce = 16384;
    /// <summary>In larger windows nearly all art wants its whole size.</summary>
    private const float MostHalved = 1.1f;
    /// <summary>Takes away two thirds of the light.</summary>
    private const uint Dark = 0xB0000000;
    private static readonly Vertex[] Shade =
        [new(new(-1, -1, 0), default, Dark), new(new(1, -1, 0), default, Dark), new(new(1, 1, 0), default, Dark), new(new(-1, 1, 0), default, Dark)];

    private readonly GL _gl;
    private readonly GlPrograms _programs;
    private readonly GlTextures _textures;
    private readonly Dictionary<int, GlTarget> _targets = [];
    private readonly GlGround _ground;
    private readonly GlAround _around;
    private GlTarget _screen;
    private GlTarget? _kept;
    private GlTarget? _present;
    private (int, int, int, int) _shown;

    public GlGraphics(GL gl, int width, int height)
    {
        _gl = gl;
        _programs = new(gl);
        _textures = new(gl);
        _screen = new(gl, _textures, width, height);
        _ground = new(this);
        _around = new(gl, _textures);
        // White is there for the shade, which may come before anything white is drawn.
        Upload(Texture.White);
        SetUpVertices();
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
    }

    public float Scale => _screen.Height / (float)Engine.Screen.Height;

    /// <summary>The screen has shown more than plain areas.</summary>
    public bool HasPicture { get; private set; }

    /// <summary>What doesn't change is drawn only once. If off, every frame is drawn completely.</summary>
    public bool Keeps { get; set; } = true;

    /// <summary>For windows: the device gets only half of a large texture wherever that is enough.</summary>
    public bool Saves { get; set; }

    /// <summary>The screen has a new size in real pixels.</summary>
    public void Resize(int width, int height)
    {
        if ((width, height) == (_screen.Width, _screen.Height)) return;
        _ground.Lose();
        _kept?.Dispose();
        _kept = null;
        _screen.Dispose();
        _screen = new(_gl, _textures, width, height);
    }

    public void Begin(Target? target, Color? clear)
    {
        _ground.Close();
        _present?.Leave();
        _present = target == null ? _screen : Of(target);
        _present.Enter();
        if (clear is not { } color) return;
        if (target == null && Keeps) _ground.Open(color);
        else Clear(color);
    }

    public void Draw(ReadOnlySpan<Vertex> quads, in Pass pass)
    {
        HasPicture |= _present == _screen && pass.Texture != Texture.White;
        if (!_ground.Shows(quads, pass)) Put(quads, pass);
    }

    internal void Clear(Color c)
    {
        _gl.Disable(EnableCap.ScissorTest);
        _gl.ClearColor(c.R * c.A, c.G * c.A, c.B * c.A, c.A);
        _gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    internal void Put(ReadOnlySpan<Vertex> quads, in Pass pass)
    {
        if (pass.NewDepth)
        {
            // The scissor would spare what is outside it.
            _gl.Disable(EnableCap.ScissorTest);
            _gl.Clear(ClearBufferMask.DepthBufferBit);
        }

        if (pass.Scissor is { } s)
        {
            _gl.Enable(EnableCap.ScissorTest);
            _gl.Scissor((int)s.X, (int)(Flipped > 0 ? Flipped - s.Top : s.Y), (uint)s.Width, (uint)s.Height);
        }
        else
        {
            _gl.Disable(EnableCap.ScissorTest);
        }

        // What is aligned to whole pixels needs no samples; some devices would soften scissored edges with them.
        if (pass.Smooth) _gl.Enable(EnableCap.Multisample);
        else _gl.Disable(EnableCap.Multisample);
        if (Saves) _textures.Judge(pass.Texture, quads, pass.View, _present!.Width, _present.Height);
        _programs.Use(pass, this);
        Bind(0, pass.Texture);
        if (pass.Depth) _gl.Enable(EnableCap.DepthTest);
        for (; quads.Length > 0; quads = quads[Math.Min(quads.Length, QuadsAtOnce * 4)..])
        {
            var part = quads[..Math.Min(quads.Length, QuadsAtOnce * 4)];
            fixed (Vertex* p = part) _gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(part.Length * sizeof(Vertex)), p, BufferUsageARB.StreamDraw);
            _gl.DrawElements(PrimitiveType.Triangles, (uint)(part.Length / 4 * 6), DrawElementsType.UnsignedShort, (void*)0);
        }

        if (pass.Depth) _gl.Disable(EnableCap.DepthTest);
    }

    public void Upload(Texture texture)
    {
        if (texture is not Target) _textures.Upload(texture);
    }

    public bool Halves(Texture texture) => Saves && Scale <= MostHalved && Halving.Fits(texture);

    public void Free(int id)
    {
        _ground.Close();
        _textures.Free(id);
        if (_targets.Remove(id, out var target)) target.Dispose();
    }

    public long Bytes => _textures.Bytes;

    public byte[] Read(Target? target)
    {
        _ground.Close();
        return target == null ? _screen.Read(flip: true) : Of(target).Read(flip: false);
    }

    /// <summary>
    /// Copies the finished picture into the window, lower left corner at x, y. It dimly lights the rest of the window.
    /// False: nothing has changed, so the window keeps what it has, unless it has to be shown <paramref name="anew"/>.
    /// </summary>
    public bool Show(int x, int y, int width, int height, bool anew = false)
    {
        _ground.Close();
        if (_ground.Still && !anew && _shown == (x, y, width, height)) return false;
        _shown = (x, y, width, height);
        _present?.Leave();
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        _gl.Viewport(0, 0, (uint)width, (uint)height);
        Clear(Color.Black);
        // A single extra row only comes from rounding.
        if (x + y > 1)
        {
            _around.Fill(new(0, width, height), _screen.Shown);
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
            _present = _screen;
            Put(Shade, new() { View = Matrix4x4.Identity, Texture = Texture.White });
        }

        _present = null;
        _screen.CopyTo(0, x, y);
        return true;
    }

    /// <summary>The screen's picture stays as it is.</summary>
    internal void Pass() => _screen.Pass();

    /// <summary>Sets the screen's picture aside as it is now.</summary>
    internal void Keep()
    {
        _screen.CopySamples(_kept ??= new(_gl, _textures, _screen.Width, _screen.Height));
        _screen.Enter();
    }

    internal void Restore()
    {
        _kept!.CopySamples(_screen);
        _screen.Enter();
    }

    /// <summary>A number that changes whenever the texture or the material looks different. Null: the look changes by itself.</summary>
    internal int? Look(in Pass pass) =>
        pass.Depth || pass.Texture is Target ? null : pass.Texture.Revision + _textures.Sharpened + _programs.Of(pass).Look(pass.Material);

    internal void Bind(int unit, Texture texture)
    {
        if (texture is Target target) _textures.Bind(unit, Of(target).Picture);
        else _textures.Bind(unit, texture);
    }

    /// <summary>Targets are drawn upside down, so that as textures they begin at the top like all others. Their height; 0 = the screen.</summary>
    internal int Flipped => _present == _screen ? 0 : _present!.Height;

    private GlTarget Of(Target target)
    {
        if (!_targets.TryGetValue(target.Id, out var known)) _targets[target.Id] = known = new(_gl, _textures, target.Width, target.Height);
        return known;
    }

    private void SetUpVertices()
    {
        _gl.BindVertexArray(_gl.GenVertexArray());
        var corners = new ushort[QuadsAtOnce * 6];
        ReadOnlySpan<int> quad = [0, 1, 2, 2, 3, 0];
        for (var i = 0; i < corners.Length; i++) corners[i] = (ushort)(i / 6 * 4 + quad[i % 6]);
        _gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _gl.GenBuffer());
        _gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, corners, BufferUsageARB.StaticDraw);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _gl.GenBuffer());
        var size = (uint)sizeof(Vertex);
        for (uint i = 0; i < 3; i++) _gl.EnableVertexAttribArray(i);
        _gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        _gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)12);
        _gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
    }
}
