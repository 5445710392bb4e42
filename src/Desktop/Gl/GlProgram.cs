using System.Numerics;
using Silk.NET.OpenGL;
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
    // Numbers and colours that a material has set: true for four numbers.
    private readonly Dictionary<string, bool> _set = [];

    /// <summary>Throws <see cref="InvalidDataException"/> with the compiler's words.</summary>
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
    }

    public uint Id { get; }

    /// <summary>What another material has set and this one doesn't is zero again.</summary>
    public void Forget(IReadOnlyDictionary<string, object> values)
    {
        foreach (var name in _set.Keys.Where(name => !values.ContainsKey(name)).ToArray())
        {
            if (_set.Remove(name, out var wide) && wide) Set(name, default(Vector4));
            else Set(name, 0f);
        }

        foreach (var (name, value) in values)
            if (value is not Texture) _set[name] = value is not float;
    }

    public bool Has(string name) => Place(name) >= 0;

    public void Set(string name, int value) => _gl.Uniform1(Place(name), value);
    public void Set(string name, float value) => _gl.Uniform1(Place(name), value);
    public void Set(string name, Vector4 value) => _gl.Uniform4(Place(name), value);
    public void Set(string name, Matrix4x4 value) => _gl.UniformMatrix4(Place(name), 1, false, (float*)&value);

    private int Place(string name)
    {
        if (!_places.TryGetValue(name, out var place)) _places[name] = place = _gl.GetUniformLocation(Id, name);
        return place;
    }
}
