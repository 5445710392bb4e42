using SkiaSharp;

namespace Sixfold.ContentBuild;

/// <summary>Finished pictures. What is drawn by code lives in Art.</summary>
public sealed class Pictures() : FileKind("pictures", "*")
{
    protected override void Build(string name, byte[] bytes, string bundle, Pack pack)
    {
        if (bytes.AsSpan().StartsWith((ReadOnlySpan<byte>)[0xff, 0xd8]))
        {
            pack.Jpeg(bundle, name, bytes);
            return;
        }

        using var codec = SKCodec.Create(new SKMemoryStream(bytes)) ?? throw new InvalidDataException("is no picture");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        pack.Texture(bundle, new(name, info.Width, info.Height, SKBitmap.Decode(codec, info).Bytes));
    }
}
