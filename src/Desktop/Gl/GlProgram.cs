using System.Numerics;
using Silk.NET.OpenGL;
using Sixfold.Engine;
using Texture = Sixfold.Engine.Texture;

namespace Sixfold.Desktop;

/// <summary>A compiled shader and the places of its values.</summary>
internal sealed unsafe class GlProgram
{
    private const string Corners = """
        #version 330 core
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec2 texel;
        layout(location = 2) in vec4 tint;
        uniform mat4 view;
        out vec2 uv;
        out vec4 color;
        void main() { uv = texel; color = tint; gl_Position = view * vec4(place, 1); }
        """;

    private readonly GL _gl;
    private readonly Dictionary<string, int> _places = [];
    private readonly (string Name, UniformType Type, int Place)[] _values;

    /// <summary>Throws <see cref="InvalidDataException"/> with the compiler's message.</summary>
    public GlProgram(GL gl, string pixels)
    {
        _gl = gl;
        Id = gl.CreateProgram();
        foreach (var (type, text) in new[] { (ShaderType.VertexShader, Corners), (ShaderType.FragmentShader, pixels) })
        {
            var part = gl.CreateShader(type);
            gl.ShaderSource(part, text);
            gl.CompileShader(part);
            if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0) throw new InvalidDataException(gl.GetShaderInfoLog(part).Trim());
            gl.AttachShader(Id, part);
            gl.DeleteShader(part);
        }

        gl.LinkProgram(Id);
        if (gl.GetProgram(Id, ProgramPropertyARB.LinkStatus) == 0) throw new InvalidDataException(gl.GetProgramInfoLog(Id).Trim());
        // A material's names begin with an underscore; all others are ours.
        _values = [.. Enumerable.Range(0, gl.GetProgram(Id, ProgramPropertyARB.ActiveUniforms)).Select(i =>
        {
            var name = gl.GetActiveUniform(Id, (uint)i, out _, out UniformType type);
            return (name, type, gl.GetUniformLocation(Id, name));
        }).Where(v => v.name[0] == '_')];
    }

    public uint Id { get; }

    /// <summary>Sets each of the shader's values from the material; one that it doesn't have is zero, or a white texture.</summary>
    public void Fill(Material material, GlGraphics graphics)
    {
        var unit = 1;
        foreach (var (name, type, place) in _values)
        {
            var value = material.Values.GetValueOrDefault(name);
            switch (type)
            {
                case UniformType.Sampler2D:
                    graphics.Bind(unit, value is Texture t && t != null ? t : Texture.White);
                    _gl.Uniform1(place, unit++);
                    break;
                case UniformType.FloatVec4: _gl.Uniform4(place, value switch { Color c => new(c.R, c.G, c.B, c.A), Vector4 v => v, _ => default }); break;
                case UniformType.Float: _gl.Uniform1(place, value is float number ? number : 0); break;
            }
        }
    }

    /// <summary>Grows with each change of the material and its textures. Null: the look changes by itself.</summary>
    public int? Look(Material? material)
    {
        if (Place("time") >= 0) return null;
        if (material == null) return 0;
        var look = material.Revision;
        foreach (var (name, type, _) in _values)
        {
            if (type != UniformType.Sampler2D || material.Values.GetValueOrDefault(name) is not Texture texture) continue;
            if (texture is Target) return null;
            look += texture.Revision;
        }

        return look;
    }

    public void Set(string name, float value) => _gl.Uniform1(Place(name), value);
    public void Set(string name, Vector4 value) => _gl.Uniform4(Place(name), value);
    public void Set(string name, Matrix4x4 value) => _gl.UniformMatrix4(Place(name), 1, false, (float*)&value);

    private int Place(string name)
    {
        if (!_places.TryGetValue(name, out var place)) _places[name] = place = _gl.GetUniformLocation(Id, name);
        return place;
    }
}
