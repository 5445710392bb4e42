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

    internal static SpritePlace Read(BinaryReader r) =>
        new(r.ReadString(), r.ReadInt32(), r.ReadInt32(), r.ReadInt32(), r.ReadInt32(), Edges(r), Edges(r), r.ReadSingle());

    private static Vector4 Edges(BinaryReader r) => new(r.ReadSingle(), r.ReadSingle(), r.ReadSingle(), r.ReadSingle());

    internal Sprite On(Texture texture)
    {
        var isInside = X >= 0 && Y >= 0 && X + (long)Width <= texture.Width && Y + (long)Height <= texture.Height;
        if (!isInside || Width <= 0 || Height <= 0 || !(Density > 0)) throw new InvalidDataException($"has sprite '{Name}' outside its texture");
        return new() { Name = Name, Texture = texture, Area = new(X, Y, Width, Height), Border = Border, Margin = Margin, Density = Density };
    }
}

/// <summary>Pictures in bundles: one picture can be loaded as a texture or as a sprite, an atlas holds many sprites on one texture.</summary>
public static partial class PictureForms
{
    public static byte[] Write(int width, int height, ReadOnlySpan<byte> pixels, IReadOnlyCollection<SpritePlace> sprites)
    {
        var w = Begin(sprites);
        PixelForm.Write(w, width, height, pixels);
        return ((MemoryStream)w.BaseStream).ToArray();
    }

    /// <summary>Writes a picture much smaller, at some loss: see <see cref="PixelForm"/>.</summary>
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
}
