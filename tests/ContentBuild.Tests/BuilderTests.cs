global using Sixfold.Shared;
using Plinth.AssetBundles;
using Sixfold.ContentBuild.Art;
using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tests;

public sealed class BuilderTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("sixfold-").FullName;
    private readonly StringWriter _log = new();

    public BuilderTests()
    {
        Source("ui/shop/Shop.ui", "Shop layer\n  Star image sprite=shop@star\n");
        Source("ui/home/Home.ui", "Home layer\n");
        Source("shaders/grey.txt", "grey");
        Source("pictures/atlases/shop/shop.png", Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8DwHwAFBQIAX8jx0gAAAABJRU5ErkJggg=="));
        Loop.Start(new HeadlessHost { ContentFolder = Output });
    }

    private string Output => Path.Combine(_folder, "out");

    public void Dispose() => Directory.Delete(_folder, true);

    private void Source(string path, string text) => Source(path, System.Text.Encoding.UTF8.GetBytes(text));
    private void Source(string path, byte[] bytes) => Files.Write(Path.Combine(_folder, "content", path), bytes);
    private int Build(string output = "out") => new Builder(Path.Combine(_folder, "content"), Path.Combine(_folder, output), _log, new Layouts(), new Shaders(), new Pictures()).Run();
    private Dictionary<string, string> Result(string output = "out") => Directory.EnumerateFiles(Path.Combine(_folder, output), "*", SearchOption.AllDirectories)
        .ToDictionary(f => Path.GetRelativePath(Path.Combine(_folder, output), f), f => Convert.ToHexString(File.ReadAllBytes(f)));

    [Fact]
    public void Only_what_changed_is_built_and_the_same_sources_give_the_same_bytes()
    {
        Assert.Equal(4, Build());
        var first = Result();
        Assert.Equal(0, Build());
        Assert.EndsWith("nothing to do\n", _log.ToString());
        Source("ui/home/Home.ui", "Home layer solid\n");
        Assert.Equal(1, Build());
        Assert.NotEqual(first["version"], Result()["version"]);
        Assert.Equal(4, Build("fresh"));
        Assert.Equal(Result("fresh"), Result());
        Source("ui/home/Home.ui", "Home layer\n");
        Assert.Equal(0, Build());
        Assert.Equal(first, Result());
        File.Delete(Path.Combine(Output, "boot.bundle"));
        Build();
        Assert.Equal(first, Result());
        File.Delete(Path.Combine(_folder, "content/ui/home/Home.ui"));
        Build();
        Assert.DoesNotContain("scenes/home.bundle", Result().Keys);
    }

    /// <summary>Pictures made from art: one sign, and a sheet of all.</summary>
    private sealed class Signs : Kind
    {
        public override string[] Code => [];
        public override IEnumerable<Unit> Units(string content) => [new("fox"), new("sheet")];

        public override void Build(string content, Unit unit, Pack pack)
        {
            var icons = new ArtBook(content).Icons;
            pack.Put("boot", unit.Name, "text", System.Text.Encoding.UTF8.GetBytes(unit.Name == "sheet" ? string.Join(' ', icons.Values.Select(i => i.Rest)) : icons[unit.Name].Rest));
        }
    }

    [Fact]
    public void Only_what_reads_a_changed_block_is_rebuilt()
    {
        int Built(string icons)
        {
            Source("art/icons.art", icons);
            return new Builder(Path.Combine(_folder, "content"), Output, _log, new Signs()).Run();
        }

        Source("art/parts.art", "");
        Assert.Equal(2, Built("icon fox red\nicon owl grey"));
        Assert.Equal(1, Built("icon fox red\nicon owl white"));
        Assert.Equal(1, Built("icon fox red\nicon owl white\nicon hare brown"));
        Assert.Equal(2, Built("icon fox gold\nicon owl white"));
        Assert.Equal(0, Built("icon fox red\nicon owl grey"));
        Assert.Equal(-1, Built("icon owl grey"));
    }

    [Fact]
    public void Old_results_stay_as_long_as_they_are_used()
    {
        Build();
        Source("ui/home/Home.ui", "Home layer solid\n");
        Build();
        foreach (var file in Directory.GetFiles(Output + "-units")) File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddDays(-7));
        Source("ui/shop/Shop.ui", "Shop layer\n");
        Assert.Equal(1, Build());
        Source("ui/home/Home.ui", "Home layer\n");
        Assert.Equal(1, Build());
        Source("ui/home/Home.ui", "Home layer solid\n");
        Assert.Equal(0, Build());
    }

    [Fact]
    public void Builds_at_the_same_time_wait_for_each_other()
    {
        Parallel.For(0, 8, _ => Assert.NotEqual(-1, new Builder(Path.Combine(_folder, "content"), Output, TextWriter.Null, new Layouts(), new Shaders(), new Pictures()).Run()));
        var together = Result();
        Build("alone");
        Assert.Equal(Result("alone"), together);
    }

    [Fact]
    public void The_server_folder_holds_what_the_catalogue_lists()
    {
        Build();
        var folder = Path.Combine(Output, "assets/android/");
        var catalog = AssetCatalogFormatter.FromFile(File.ReadAllBytes(folder + FileNames.OfCatalog(File.ReadAllText(Path.Combine(Output, "version")))));
        Assert.Equal(["atlases/shop", "scenes/home", "scenes/shop", "android"], catalog.Keys);
        Assert.False(AssetCatalog.Diff(folder, catalog, catalog, [], []));
        var manifest = Bundle.Open(folder + catalog["android"]!.Hash).Load<Manifest>("AssetBundleManifest")!;
        Assert.Equal(["atlases/shop"], manifest.Full("scenes/shop"));
        Assert.Equal(catalog["scenes/shop"]!.Hash, manifest.HashOf("scenes/shop").ToString("x32"));
        Assert.Equal("Shop", Bundle.Open(folder + catalog["scenes/shop"]!.Hash).SceneNames.Single());
    }

    [Fact]
    public void A_bad_source_is_named_and_leaves_the_last_result()
    {
        Build();
        var first = Result();
        Source("pictures/atlases/shop/shop.png", "no picture");
        Assert.Equal(-1, Build());
        Assert.Contains("pictures/atlases/shop/shop.png: is no picture", _log.ToString());
        Assert.Equal(first, Result());
    }
}
