namespace Sixfold.Engine;

/// <summary>The readers that turn a bundle's bytes into objects, by kind.</summary>
internal static class Readers
{
    private sealed record Reader(Func<string, Stream, EngineObject[]> Read, bool Anywhere);

    private static readonly Dictionary<string, Reader> Known = new()
    {
        ["text"] = new((name, s) => [new TextAsset(new StreamReader(s).ReadToEnd()) { Name = name }], true),
        ["template"] = new((name, s) => [Layouts.Template(name, new StreamReader(s).ReadToEnd())], false),
        ["font"] = new((name, s) => [Font.Read(name, s)], true),
        ["texture"] = new(PictureForms.ReadTexture, true),
        ["atlas"] = new(PictureForms.ReadAtlas, true),
        ["jpeg"] = new(PictureForms.ReadJpeg, true),
        ["sound"] = new((name, s) =>
        {
            var ogg = new byte[s.Length];
            s.ReadExactly(ogg);
            return [new SoundClip(name, ogg)];
        }, true),
        ["clip"] = new((name, s) => [.. MotionFile.Read(new StreamReader(s).ReadToEnd(), name).Clips], true),
        ["animator"] = new((name, s) => [.. MotionFile.Read(new StreamReader(s).ReadToEnd(), name).Animators], true),
        ["fx"] = new((name, s) => [.. ParticleReader.Read(new StreamReader(s).ReadToEnd(), name, [])], true),
        ["material"] = new((name, s) => [MaterialFile.Read(name, new StreamReader(s).ReadToEnd())], false),
        ["faces"] = new((name, s) => [Faces.Read(name, s)], true),
        ["manifest"] = new((name, s) => [Manifest.Read(name, s)], true),
    };

    public static void Add(string kind, Func<string, Stream, EngineObject> read, bool anywhere) => Known[kind] = new((name, s) => [read(name, s)], anywhere);

    public static bool Anywhere(string kind) => Known.GetValueOrDefault(kind)?.Anywhere ?? false;

    /// <summary>Damaged content is logged and yields nothing: the game goes on without it.</summary>
    public static EngineObject[] Read(string bundle, BundleEntry entry)
    {
        try
        {
            if (Known.TryGetValue(entry.Kind, out var reader)) return reader.Read(entry.Name, Open(entry.Bytes));
            Log.Warn($"Bundle '{bundle}': nobody reads '{entry.Name}' of kind '{entry.Kind}'");
        }
        catch (Exception e) when (e is InvalidDataException or EndOfStreamException or FormatException or InvalidOperationException)
        {
            Log.Warn($"Bundle '{bundle}': '{entry.Name}' {e.Message}");
        }
        catch (Exception e)
        {
            Log.Error($"Bundle '{bundle}': '{entry.Name}' {e}");
        }

        return [];
    }

    private static MemoryStream Open(ReadOnlyMemory<byte> bytes)
    {
        System.Runtime.InteropServices.MemoryMarshal.TryGetArray(bytes, out var part);
        return new(part.Array!, part.Offset, part.Count, false, publiclyVisible: true);
    }
}
