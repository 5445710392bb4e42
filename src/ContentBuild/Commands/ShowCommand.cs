using System.Text;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild;

[Command("content show", "NAME  lists a built bundle, prints a text, writes a picture to out/show")]
public static class ShowCommand
{
    public static int Run(Options o)
    {
        if (new Builder(Home.Sources, Home.Content, TextWriter.Null).Run() < 0) return BuildCommand.Run(o);
        var name = o.Word(0);
        var files = Directory.EnumerateFiles(Home.Content, "*.bundle", SearchOption.AllDirectories).Order(StringComparer.Ordinal).ToArray();
        var known = new List<string>();
        foreach (var file in files)
        {
            var entries = BundleFile.Read(File.ReadAllBytes(file), out var bundle);
            known.AddRange(entries.Select(e => e.Name).Prepend(bundle));
            if (Same(bundle, name))
                foreach (var e in entries) o.Out.WriteLine($"{e.Kind,-10} {e.Name,-32} {e.Bytes.Length,10:N0}");
            foreach (var e in entries.Where(e => Same(e.Name, name))) Show(file, e, o.Out);
        }

        if (known.Any(k => Same(k, name))) return 0;
        o.Out.WriteLine($"nothing is called '{name}'{Problem.Near(name, known)}");
        return 1;
    }

    private static bool Same(string a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);

    private static void Show(string file, BundleEntry entry, TextWriter to)
    {
        to.WriteLine($"{entry.Name}: {entry.Kind} in {Path.GetRelativePath(Home.Root, file)}, {entry.Bytes.Length:N0} bytes");
        var bundle = Bundle.Open(file);
        foreach (var sprite in bundle.Load<Atlas>(entry.Name)?.Names ?? []) to.WriteLine("  " + sprite);
        if (bundle.Load<Texture>(entry.Name) is { } texture) to.WriteLine($"  {texture.Width}×{texture.Height}, see {Write(texture)}");
        else if (!entry.Bytes.Span.Contains((byte)0)) to.WriteLine(Encoding.UTF8.GetString(entry.Bytes.Span));
    }

    private static string Write(Texture texture)
    {
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var image = SKImage.FromPixelCopy(info, texture.Pixels);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        var path = Path.Combine("out", "show", texture.Name + ".png");
        Files.Write(path, png.Span);
        return path;
    }
}
