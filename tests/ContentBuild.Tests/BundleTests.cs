using System.Numerics;
using System.Runtime.InteropServices;
using Sixfold.ContentBuild.Art;
using Sixfold.Engine;
using SkiaSharp;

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

    [Fact]
    public void A_newer_file_takes_the_place_of_an_open_one_and_unpacks_only_changed_pictures()
    {
        string Written(int width, string clip) => Write("scenes/swing", p =>
        {
            p.Texture("scenes/swing", Noise("same", 8, 8));
            p.Texture("scenes/swing", Noise("changed", width, 8));
            p.Put("scenes/swing", "Sway", "clip", System.Text.Encoding.UTF8.GetBytes(clip));
        });
        var bundle = Bundle.Open(Written(8, "clip Sway 0.5\n  A.scale 0 1"));
        var (same, changed, clip) = (bundle.Load<Texture>("same"), bundle.Load<Texture>("changed"), bundle.Load<Clip>("Sway")!);
        bundle.Renew(Written(9, "clip Sway 2\n  A.scale 0 1"));
        Assert.Same(same, Assets.Find<Texture>("same"));
        Assert.Equal((8, 9), (changed!.Width, Assets.Find<Texture>("changed")!.Width));
        Assert.Equal((0.5f, 2), (clip.Length, Assets.Find<Clip>("Sway")!.Length));
    }

    [Fact]
    public void Picture_files_load_premultiplied()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(16, 8, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        bitmap.Erase(new SKColor(200, 100, 0, 128));
        var png = PictureForms.Decode("x", bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray());
        Assert.Equal((16, 8), (png.Width, png.Height));
        Assert.Equal([100, 50, 0, 128], png.Pixels[^4..]);
        bitmap.Erase(SKColors.White);
        var jpeg = bitmap.Encode(SKEncodedImageFormat.Jpeg, 90).ToArray();
        Assert.Equal(new(8, 4), Bundle.Open(Write("x", p => p.Jpeg("x", "white", jpeg))).Load<Sprite>("white")!.Size);
        Assert.Throws<InvalidDataException>(() => PictureForms.Decode("x", new byte[] { 1, 2, 3 }));
    }

    [Fact]
    public void Materials_name_their_shader_values_and_textures()
    {
        var bundle = Bundle.Open(Write("x", p =>
        {
            p.Texture("x", Noise("fog", 2, 2));
            p.Put("x", "veil", "material", "cover _Ratio=0.5 _Tint=#ff0000 _Area=0,1,2,0 _Mask=fog"u8.ToArray());
        }));
        var veil = bundle.Load<Material>("veil")!;
        Assert.Equal(("cover", 0.5f), (veil.Shader, veil.Number("_Ratio")));
        Assert.Equal([0.5f, new Color(1, 0, 0, 1), new Vector4(0, 1, 2, 0), bundle.Load<Texture>("fog")!], veil.Values.Values);
    }

    [Fact]
    public void A_cut_or_changed_file_is_refused_by_name()
    {
        var path = Write("x", p => p.Texture("x", Noise("s", 9, 9)));
        var good = File.ReadAllBytes(path);
        for (var i = 0; i < good.Length; i += 3)
        {
            File.WriteAllBytes(path, good[..i]);
            Assert.Contains("x.bundle", Assert.Throws<InvalidDataException>(() => Bundle.Open(path)).Message);
            File.WriteAllBytes(path, [.. good[..i], (byte)(good[i] ^ 1), .. good[(i + 1)..]]);
            Assert.Throws<InvalidDataException>(() => Bundle.Open(path));
        }

        var op = Bundle.OpenAsync(path);
        Loop.Frame();
        Assert.True(op.Done && op.Result == null && op.Error!.Contains("x.bundle"));
        Assert.Empty(Bundle.Opened);
    }

    [Theory]
    [InlineData("texture", 5000, 5000)]
    [InlineData("atlas", -1, 8)]
    [InlineData("texture", 8, int.MaxValue)]
    public void A_picture_with_a_false_size_is_reported_and_left_out(string kind, int width, int height)
    {
        var warned = new List<string>();
        Action<LogLevel, string> note = (_, text) => warned.Add(text);
        Log.Written += note;
        var bytes = PictureForms.Write(8, 8, new byte[256], []);
        BitConverter.TryWriteBytes(bytes.AsSpan(4), width);
        BitConverter.TryWriteBytes(bytes.AsSpan(8), height);
        Assert.Null(Bundle.Open(Write("x", p => p.Put("x", "liar", kind, bytes))).Load<Texture>("liar"));
        Log.Written -= note;
        Assert.Contains("'liar'", warned.Single());
    }

    [Fact]
    public void A_soft_picture_keeps_its_outline_and_nearly_its_colours()
    {
        var picture = Easel.Draw("soft", 64, 64, c =>
        {
            using var half = new SKPaint { Color = new(200, 80, 40, 128) };
            c.DrawRect(8, 8, 24, 48, half);
            using var full = new SKPaint { Color = new(40, 120, 200) };
            c.DrawRect(32, 8, 24, 48, full);
        });
        var pixels = Bundle.Open(Write("x", p => p.SoftTexture("x", picture))).Load<Texture>("soft")!.Pixels;
        foreach (var (x, y) in new[] { (2, 2), (16, 32), (44, 32), (9, 9), (54, 54) })
            for (var c = 0; c < 4; c++) Assert.InRange(pixels[(y * 64 + x) * 4 + c], picture.Pixels[(y * 64 + x) * 4 + c] - (c == 3 ? 0 : 14), picture.Pixels[(y * 64 + x) * 4 + c] + (c == 3 ? 0 : 14));
    }

    private sealed class Opening : HeadlessHost, IHost
    {
        public bool HasGraphics { get; init; }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_picture_unpacked_at_half_its_size_is_the_whole_one_halved_also_while_the_window_opens(bool isOpen)
    {
        Loop.Start(new Opening { ContentFolder = _folder, HasGraphics = isOpen, Graphics = new Device { Half = true } });
        var noise = Noise("plain", 37, 23);
        using var bitmap = new SKBitmap(new SKImageInfo(37, 23, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        noise.Pixels.CopyTo(bitmap.GetPixelSpan());
        var bundle = Bundle.Open(Write("x", p =>
        {
            p.Texture("x", noise);
            p.SoftTexture("x", noise with { Name = "soft" });
            p.Jpeg("x", "jpeg", bitmap.Encode(SKEncodedImageFormat.Jpeg, 90).ToArray());
        }));
        foreach (var texture in new[] { bundle.Load<Texture>("plain")!, bundle.Load<Texture>("soft")!, bundle.Load<Texture>("jpeg")!, PictureForms.Decode("png", bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray()) })
        {
            var half = texture.Fitted!;
            Assert.Equal((18, 11), (half.Width, half.Height));
            var given = MemoryMarshal.AsBytes(half.Texels).ToArray();
            var whole = texture.Pixels;
            int Sum(int x, int y, int c) => new[] { 0, 1, 37, 38 }.Sum(next => whole[((2 * y * 37) + (2 * x) + next) * 4 + c]);
            Assert.Equal([.. Enumerable.Range(0, given.Length).Select(i => (byte)((Sum(i / 4 % 18, i / 4 / 18, i % 4) + 2) / 4))], given);
        }
    }

    [Fact]
    public void Closing_keeps_or_destroys_what_was_loaded()
    {
        var path = Write("x", p => p.Texture("x", Noise("s", 9, 9)));
        foreach (var destroy in new[] { false, true })
        {
            var bundle = Bundle.Open(path);
            var op = bundle.LoadAsync("s", typeof(Texture));
            Assert.False(op.Done);
            Loop.Frame();
            var texture = op.Result!;
            Assert.Same(texture, bundle.Load<Texture>("s"));
            World.DestroyNow(texture);
            texture = bundle.Load<Texture>("s")!;
            Assert.True(texture != null);
            bundle.Close(destroy);
            Assert.Equal(destroy, texture == null);
            Assert.Null(bundle.Load<Texture>("s"));
            Assert.Null(bundle.SceneText("s"));
            Assert.Empty(Bundle.Opened);
        }
    }

    private sealed class Device : IGraphics
    {
        public readonly List<int> Freed = [];
        public bool Half { get; init; }
        public float Scale => 1;
        public void Begin(Target? target, Color? clear) { }
        public void Draw(ReadOnlySpan<Vertex> quads, in Pass pass) { }
        public void Upload(Texture texture) { }
        public bool Halves(Texture texture) => Half;
        public void Free(int id) => Freed.Add(id);
        public byte[] Read(Target? target) => [];
    }

    [Fact]
    public void The_device_frees_what_nobody_holds()
    {
        var device = new Device();
        Loop.Start(new HeadlessHost { Graphics = device });
        var held = new Texture(1, 1);
        var (dropped, destroyed) = Make();
        Assets.Sweep();
        Assert.Contains(dropped, device.Freed);
        Assert.Contains(destroyed, device.Freed);
        Assert.DoesNotContain(held.Id, device.Freed);
        GC.KeepAlive(held);

        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        static (int, int) Make()
        {
            var gone = new Texture(1, 1);
            World.DestroyNow(gone);
            return (new Texture(1, 1).Id, gone.Id);
        }
    }
}
