using System.Globalization;

namespace Sixfold.Engine;

/// <summary>
/// A material as text: <c>card _ToneRatio=0.5 _ToneColor=#203040 _MaskTex=frame_mask</c> is a shader
/// and its values. Names of textures are those of open bundles.
/// </summary>
public static class MaterialFile
{
    public static Material Read(string name, string text)
    {
        var words = text.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0) throw new FormatException("names no shader");
        var material = new Material(words[0]) { Name = name };
        foreach (var word in words.Skip(1))
        {
            var pair = word.Split('=', 2);
            if (pair.Length < 2) throw new FormatException($"'{word}' isn't name=value");
            material[pair[0]] = Value(pair[1]) ?? throw new FormatException($"'{pair[1]}' is no number, colour or texture of an open bundle");
        }

        return material;
    }

    private static object? Value(string text)
    {
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)) return number;
        if (Color.TryParse(text, out var colour)) return colour;
        var parts = text.Split(',');
        if (parts.Length == 4 && parts.All(p => float.TryParse(p, NumberStyles.Float, CultureInfo.InvariantCulture, out _)))
        {
            var n = Array.ConvertAll(parts, p => float.Parse(p, CultureInfo.InvariantCulture));
            return new Vector4(n[0], n[1], n[2], n[3]);
        }

        return Assets.Find<Texture>(text);
    }
}
