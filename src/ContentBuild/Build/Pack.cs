using System.Numerics;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

/// <summary>A drawn picture on its way into an atlas or texture: premultiplied RGBA, rows from the top.</summary>
public sealed record Drawing(string Name, int Width, int Height, byte[] Pixels)
{
    /// <summary>Left, bottom, right, top edges that don't stretch, in design pixels, margin included.</summary>
    public Vector4 Border { get; init; }
    /// <summary>How far shadow and glow reach beyond the widget: left, bottom, right, top, in design pixels.</summary>
    public Vector4 Margin { get; init; }
    /// <summary>Texels per design pixel.</summary>
    public float Density { get; init; } = 2;

    internal SpritePlace At(int x, int y) => new(Name, x, y, Width, Height, Border, Margin, Density);
}

/// <summary>Takes what the kinds make and sorts it into bundles.</summary>
public sealed class Pack
{
    /// <summary>The bundle that comes with the program and is always open.</summary>
    public const string Boot = "boot";

    private readonly List<(string Bundle, string Name, string Kind, byte[] Bytes)> _parts = [];

    public IReadOnlyList<(string Bundle, string Name, string Kind, byte[] Bytes)> Parts => _parts;

    public void Put(string bundle, string name, string kind, byte[] bytes) => _parts.Add((bundle, name, kind, bytes));

    /// <summary>A separate file, such as a cue sheet ("atom/common.acb") or a film. Below mw/ it comes with the program, otherwise it is downloaded.</summary>
    public void File(string name, byte[] bytes) => Put("", name, "file", bytes);

    /// <summary>Notes that something in this bundle shows an asset, whichever bundle that is in: the asset's bundle opens first.</summary>
    public void Uses(string bundle, string asset) => Put(bundle, asset, "uses", []);

    /// <summary>One picture, which loads as a texture and as a sprite.</summary>
    public void Texture(string bundle, Drawing picture) =>
        Put(bundle, picture.Name, "texture", PictureForms.Write(picture.Width, picture.Height, picture.Pixels, [picture.At(0, 0)]));

    /// <summary>A painted picture with an outline: a quarter of the size, with a loss that nobody sees. Not for signs and lettering.</summary>
    public void SoftTexture(string bundle, Drawing picture) =>
        Put(bundle, picture.Name, "texture", SoftPicture.Write(picture.Width, picture.Height, picture.Pixels, [picture.At(0, 0)]));

    /// <summary>Many painted sprites, stored like a <see cref="SoftTexture"/>.</summary>
    public void SoftAtlas(string bundle, string name, IReadOnlyList<Drawing> sprites)
    {
        var sheet = AtlasSheet.Of(name, sprites);
        Put(bundle, name, "atlas", SoftPicture.Write(sheet.Width, sheet.Height, sheet.Pixels, sheet.Places));
    }

    /// <summary>An opaque picture, small but with some loss.</summary>
    public void Jpeg(string bundle, string name, byte[] jpeg, float density = 2) => Put(bundle, name, "jpeg", PictureForms.WriteJpeg(jpeg, density));

    /// <summary>Many sprites on one texture; layouts name them atlas@sprite.</summary>
    public void Atlas(string bundle, string name, IReadOnlyList<Drawing> sprites)
    {
        var sheet = AtlasSheet.Of(name, sprites);
        Put(bundle, name, "atlas", PictureForms.Write(sheet.Width, sheet.Height, sheet.Pixels, sheet.Places));
    }
}
