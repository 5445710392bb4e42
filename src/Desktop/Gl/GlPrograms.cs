using System.Numerics;
using Silk.NET.OpenGL;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>One program for each shader, step, way of masking and set of switches, made when first needed.</summary>
internal sealed class GlPrograms(GL gl)
{
    private readonly Dictionary<(string Shader, int Step, bool Masked, string Switches), GlProgram> _known = [];
    private GlProgram? _used;

    public GlProgram Of(in Pass pass)
    {
        var key = (pass.Material?.Shader ?? Shaders.Plain, pass.Step, pass.Mask != null, pass.Material?.Switches ?? "");
        if (!_known.TryGetValue(key, out var program)) _known[key] = program = Make(key.Item1, key.Step, key.Item3, key.Item4);
        return program;
    }

    public void Use(in Pass pass, GlGraphics graphics)
    {
        var program = Of(pass);
        if (_used != program) gl.UseProgram(program.Id);
        _used = program;
        var height = graphics.Flipped;
        program.Set("view", height > 0 ? pass.View * Matrix4x4.CreateScale(1, -1, 1) : pass.View);
        program.Set("time", (float)Clock.SinceScene);
        program.Set("light", new Vector4(pass.Light, 0));
        if (pass.Mask is { } mask)
        {
            program.Set("maskPlace", height > 0 ? Upright(height) * mask.ToOwn : mask.ToOwn);
            program.Set("maskShape", new Vector4(mask.Half, mask.Radius, 0));
        }

        if (pass.Material != null) program.Fill(pass.Material, graphics);
    }

    /// <summary>Turns pixels counted from below into pixels counted from above.</summary>
    private static Matrix4x4 Upright(int height) => new(1, 0, 0, 0, 0, -1, 0, 0, 0, height, 1, 0, 0, 0, 0, 1);

    /// <summary>A faulty shader is logged once, and the plain one is used instead.</summary>
    private GlProgram Make(string shader, int step, bool masked, string switches)
    {
        try
        {
            return new(gl, Shaders.Text(shader, step, masked, switches));
        }
        catch (InvalidDataException e) when (shader != Shaders.Plain)
        {
            Log.Warn($"Shader {shader}: {e.Message}");
            return new(gl, Shaders.Text(Shaders.Plain, 0, masked));
        }
    }
}
