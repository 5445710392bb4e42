using System.Numerics;
using Silk.NET.OpenGL;
using Sixfold.Engine;
using Texture = Sixfold.Engine.Texture;

namespace Sixfold.Desktop;

/// <summary>One program for each shader, step and way of masking, made when first needed.</summary>
internal sealed class GlPrograms(GL gl)
{
    private readonly Dictionary<(string Shader, int Step, bool Masked), GlProgram> _known = [];
    private GlProgram? _used;

    public void Use(in Pass pass, GlGraphics graphics)
    {
        var key = (pass.Material?.Shader ?? Shaders.Plain, pass.Step, pass.Mask != null);
        if (!_known.TryGetValue(key, out var program)) _known[key] = program = Make(key.Item1, key.Step, key.Item3);
        if (_used != program) gl.UseProgram(program.Id);
        _used = program;
        program.Set("view", pass.View);
        if (pass.Mask is { } mask)
        {
            program.Set("maskPlace", mask.ToOwn);
            program.Set("maskShape", new Vector4(mask.Half, mask.Radius, 0));
        }

        if (pass.Material != null) Fill(program, pass.Material, graphics);
    }

    private static void Fill(GlProgram program, Material material, GlGraphics graphics)
    {
        var unit = 1;
        program.Forget(material.Values);
        foreach (var (name, value) in material.Values)
        {
            switch (value)
            {
                case float number: program.Set(name, number); break;
                case Color c: program.Set(name, new Vector4(c.R, c.G, c.B, c.A)); break;
                case Vector4 v: program.Set(name, v); break;
                case Texture t when program.Has(name):
                    graphics.Bind(unit, t);
                    program.Set(name, unit++);
                    break;
            }
        }
    }

    /// <summary>A shader with a fault is logged once and draws plainly.</summary>
    private GlProgram Make(string shader, int step, bool masked)
    {
        try
        {
            return new(gl, Shaders.Text(shader, step, masked));
        }
        catch (InvalidDataException e) when (shader != Shaders.Plain)
        {
            Log.Warn($"Shader {shader}: {e.Message}");
            return new(gl, Shaders.Text(Shaders.Plain, 0, masked));
        }
    }
}
