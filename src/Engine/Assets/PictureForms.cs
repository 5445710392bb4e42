using StbImageSharp;

namespace Sixfold.Engine;

/// <summary>A sprite's place on its texture, as bundles keep it.</summary>
public readonly record struct SpritePlace(string Name, int X, int Y, int Width, int Height, Vector4 Border, Vector4 Margin, float Density)
{
    internal void Write(BinaryWriter w)
    {
        w.Write(Name);
        foreach (var n in new[] { X, Y, Width, Height }) w.Write(n);
        foreach (var f in new[] { Border.X, Border.Y, Border.Z, Border.W, Margin.X, Margin.Y, Margin.Z, Margin.W, Density }) w.Write(f);
    }

    internal static SpritePlace Read(BinaryReader r) => new(r.ReadString(), r.ReadInt32(), r.ReadInt32(), r.ReadInt32(), r.ReadInt32(), Edges(r), Edges(r), r.ReadSingle());

    private static Vector4 Edges(BinaryReader r) => new(r.ReadSingle(), r.ReadSingle(), r.ReadSingle(), r.ReadSingle());

    internal Sprite On(Texture texture) => X >= 0 && Y >= 0 && Width > 0 && Height > 0 && X + (long)Width <= texture.Width && Y + (long)Height <= texture.Height && Density > 0
        ? new() { Name = Name, Texture = texture, Area = new(X, Y, Width, Height), Border = Border, Margin = Margin, Density = Density }
        : throw new InvalidDataException($"has sprite '{Name}' outside its texture");
}

/// <summary>Pictures in bundles: one picture answers as texture and as sprite, an atlas holds many sprites on one texture.</summary>
public static class PictureForms
{
    public static byte[] Write(int width, int height, ReadOnlySpan<byte> pixels, IReadOnlyCollection<SpritePlace> sprites)
    {
        var w = Begin(sprites);
        PixelForm.Write(w, width, height, pixels);
        return ((MemoryStream)w.BaseStream).ToArray();
    }

    /// <summary>Much smaller, at some loss: see <see cref="PixelForm"/>.</summary>
    public static byte[] WriteSoft(int width, int height, ReadOnlySpan<byte> jpeg, ReadOnlySpan<byte> alpha, IReadOnlyCollection<SpritePlace> sprites)
    {
        var w = Begin(sprites);
        PixelForm.WriteSoft(w, width, height, jpeg, alpha);
        return ((MemoryStream)w.BaseStream).ToArray();
    }

    private static BinaryWriter Begin(IReadOnlyCollection<SpritePlace> sprites)
    {
        var w = new BinaryWriter(new MemoryStream());
        w.Write(sprites.Count);
        foreach (var s in sprites) s.Write(w);
        return w;
    }

    public static byte[] WriteJpeg(ReadOnlySpan<byte> jpeg, float density) => [.. BitConverter.GetBytes(density), .. jpeg];

    internal static EngineObject[] ReadTexture(string name, Stream s)
    {
        var (texture, sprites) = Read(name, s);
        return [texture, .. sprites];
    }

    internal static EngineObject[] ReadAtlas(string name, Stream s)
    {
        var (texture, sprites) = Read(name, s);
        var atlas = new Atlas { Name = name };
        foreach (var sprite in sprites) atlas.Sprites[sprite.Name] = sprite;
        return [atlas, texture];
    }

    internal static EngineObject[] ReadJpeg(string name, Stream s)
    {
        var density = new BinaryReader(s).ReadSingle();
        var texture = Decode(name, PixelForm.Rest(s));
        return [texture, Sprite.Whole(texture, density)];
    }

    /// <summary>A texture from a PNG or JPEG file's bytes; what is neither throws <see cref="InvalidDataException"/>.</summary>
    public static Texture Decode(string name, ArraySegment<byte> file)
    {
        if (ImageInfo.FromStream(Open(file)) is not { } info) throw new InvalidDataException("is no picture");
        PixelForm.Check(info.Width, info.Height, file.Count);
        return new(info.Width, info.Height, () => Pixels(file)) { Name = name };
    }

    private static byte[] Pixels(ArraySegment<byte> file)
    {
        var p = ImageResult.FromStream(Open(file), ColorComponents.RedGreenBlueAlpha).Data;
        for (var i = 0; i < p.Length; i += 4)
            if (p[i + 3] < 255)
                for (var c = i; c < i + 3; c++) p[c] = (byte)((p[c] * p[i + 3] + 127) / 255);
        return p;
    }

    private static MemoryStream Open(ArraySegment<byte> file) => new(file.Array!, file.Offset, file.Count);

    private static (Texture Texture, Sprite[] Sprites) Read(string name, Stream s)
    {
        var r = new BinaryReader(s);
        var places = new SpritePlace[r.ReadCount(53)];
        for (var i = 0; i < places.Length; i++) places[i] = SpritePlace.Read(r);
        var (width, height, unpack) = PixelForm.Read(r);
        var texture = new Texture(width, height, unpack) { Name = name };
        return (texture, [.. places.Select(p => p.On(texture))]);
    }
}
