namespace Sixfold.Engine;

/// <summary>
/// The texts in content/shaders. Each defines <c>vec4 paint()</c>, which returns the premultiplied colour at <c>uv</c>;
/// <c>texture(tex, uv) * color</c> is the plain one, <c>time</c> the seconds since the scene began.
/// Values of a material are uniforms of the same name; names in capitals are switches, to be tested with #ifdef.
/// A line <c>---</c> separates the steps of a file with several.
/// </summary>
public static class Shaders
{
    public const string Plain = "plain";

    private const string Head = """
        #version 330 core
        in vec2 uv;
        in vec4 color;
        out vec4 result;
        uniform sampler2D tex;
        uniform float time;
        """;

    /// <summary>Pictures that shrink in one direction only, as stretched panels do, stay sharp in the other.</summary>
    private const string PlainText = """
        uniform vec4 light;
        vec4 paint()
        {
            vec2 size = vec2(textureSize(tex, 0)), across = dFdx(uv) * size, down = dFdy(uv) * size;
            vec2 shrunk = vec2(dot(across, across), dot(down, down));
            float both = max(min(shrunk.x, shrunk.y), max(shrunk.x, shrunk.y) / 64.0);
            vec4 drawn = textureLod(tex, uv, 0.5 * log2(max(both, 1e-8))) * color;
            float violet = max(min(drawn.r, drawn.b) - drawn.g, 0.0);
            return vec4(drawn.rgb + violet * light.rgb, drawn.a);
        }
        """;

    private const string Open = "void main() { result = paint(); }";

    /// <summary>A rectangle with round corners, smooth over one pixel.</summary>
    private const string Masked = """
        uniform mat4 maskPlace;
        uniform vec4 maskShape;
        void main()
        {
            vec4 own = maskPlace * vec4(gl_FragCoord.xy, 1, 0);
            vec2 beyond = abs(own.xy / own.z) - maskShape.xy + maskShape.z;
            float away = length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - maskShape.z;
            result = paint() * clamp(0.5 - away / max(fwidth(away), 1e-5), 0.0, 1.0);
        }
        """;

    /// <summary>The whole program text for one step of a file.</summary>
    public static string Text(string name, int step, bool masked, string switches = "")
    {
        var steps = Read(name).Split("\n---");
        if (step >= steps.Length) throw new InvalidDataException($"it has {steps.Length} steps, not {step + 1}");
        var defines = string.Concat(switches.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(s => $"#define {s}\n"));
        return $"{Head}\n{defines}{steps[step]}\n{(masked ? Masked : Open)}\n";
    }

    private static string Read(string name)
    {
        if (name == Plain) return PlainText;
        return Assets.Shipped<TextAsset>("shaders/" + name)?.Text ?? throw new InvalidDataException("there is no such file");
    }
}
