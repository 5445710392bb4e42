namespace Scenario;

/// <summary>Shows the first letters of a text; the newest ones fade in. The lines break as in the whole text, so no word jumps.</summary>
public sealed class TypedText : Component, IMeshModifier
{
    private const float Fade = 4;

    private float _letters;

    /// <summary>How many letters of the written text are shown, including spaces.</summary>
    public float Letters
    {
        get => _letters;
        set
        {
            if (value == _letters) return;
            _letters = value;
            Object.Get<Label>()?.Changed();
        }
    }

    void IMeshModifier.Modify(List<Vertex> triangles)
    {
        var text = Object.Get<Label>()!.Text;
        // Spaces and line feeds have no quads.
        for (int i = 0, quad = 0; i < text.Length && quad * 6 < triangles.Count; i++)
        {
            if (text[i] is ' ' or '\n') continue;
            var seen = _letters >= text.Length ? 1 : Math.Clamp((_letters - i) / Fade, 0, 1);
            for (var corner = quad * 6; corner < quad * 6 + 6; corner++)
                triangles[corner] = triangles[corner] with { Color = Faded(triangles[corner].Color, seen) };
            quad++;
        }
    }

    /// <summary>Vertices hold their colour premultiplied by its alpha.</summary>
    private static uint Faded(uint color, float part)
    {
        var faded = 0u;
        for (var shift = 0; shift < 32; shift += 8) faded |= (uint)((color >> shift & 255) * part + 0.5f) << shift;
        return faded;
    }
}
