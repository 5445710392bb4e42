using System.Runtime.InteropServices;
using StbImageSharp;

namespace Sixfold.Engine;

public static partial class PictureForms
{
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

    /// <summary>A texture from a PNG or JPEG file's bytes; anything else throws <see cref="InvalidDataException"/>.</summary>
    public static Texture Decode(string name, ArraySegment<byte> file)
    {
        if (ImageInfo.FromStream(new MemoryStream(file.Array!, file.Offset, file.Count)) is not { } info) throw new InvalidDataException("is no picture");
        PixelForm.Check(info.Width, info.Height, file.Count);
        return new(info.Width, info.Height, (to, half) => Unpack(file, to, half)) { Name = name };
    }

    private static void Unpack(ArraySegment<byte> file, Span<uint> to, bool half)
    {
        using var rows = new PictureRows(file);
        PixelRows.Fill(to, rows.Width, half, row =>
        {
            rows.Next(row);
            var p = MemoryMarshal.AsBytes(row);
            for (var i = 0; i < p.Length; i += 4)
                if (p[i + 3] < 255)
                    for (var c = i; c < i + 3; c++) p[c] = (byte)((p[c] * p[i + 3] + 127) / 255);
        });
    }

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
