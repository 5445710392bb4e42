using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tests;

public sealed class BundleTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("sixfold-").FullName;

    public BundleTests() => Loop.Start(new HeadlessHost { ContentFolder = _folder });
    public void Dispose() => Directory.Delete(_folder, true);

    private static Drawing Noise(string name, int width, int height)
    {
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < pixels.Length; i++) pixels[i] = (byte)(i * i / 7 + width);
        return new(name, width, height, pixels) { Border = new(1, 2, 3, 4) };
    }

    private string Write(string name, Action<Pack> fill)
    {
        var pack = new Pack();
        fill(pack);
        var path = Assets.PathOf(name);
        Files.Write(path, BundleFile.Write(name, [.. pack.Parts.Select(p => new BundleEntry(p.Name, p.Kind, p.Bytes))]));
        return path;
    }

    private static byte[] PixelsOf(Sprite s) => [.. Enumerable.Range((int)s.Area.Y, (int)s.Area.Height)
        .SelectMany(y => s.Texture.Pixels.Skip((y * s.Texture.Width + (int)s.Area.X) * 4).Take((int)s.Area.Width * 4))];

    [Fact]
    public void Pictures_come_back_as_they_were_drawn()
    {
        var drawings = Enumerable.Range(1, 40).Select(i => Noise("s" + i, i * 7 % 31 + 1, i * 11 % 23 + 1)).ToArray();
        var bundle = Bundle.Open(Write("pictures", p =>
        {
            p.Texture("pictures", drawings[0]);
            p.Atlas("pictures", "all", drawings);
        }));
        Assert.Equal(drawings[0].Pixels, bundle.Load<Texture>("s1")!.Pixels);
        Assert.Equal(new(1, 2, 3, 4), bundle.Load<Sprite>("S1")!.Border);
        var atlas = bundle.Load<Atlas>("all")!;
        foreach (var d in drawings) Assert.Equal(d.Pixels, PixelsOf(atlas.Get(d.Name)!));
        Assert.Null(bundle.Load<Atlas>("s1"));
        Assert.Null(bundle.Load<Texture>("s2"));
    }
}
