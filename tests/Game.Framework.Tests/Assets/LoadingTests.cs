using Client.DataModel;
using Plinth.AssetBundles;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests.Assets;

public class LoadingTests
{
    private readonly StateStack _stack = new();
    private readonly Downloads _downloads = new();
    private readonly List<string> _trace = [];

    public LoadingTests()
    {
        Managers.Stand();
        World.Register("BootUp", () => _trace.Add($"reset {GameData.ResetReason}"));
        _downloads.Add("A").Add("B").Add("screens", [new BundleEntry("Desk", Bundle.Scene, "Root layer:SceneLayerBase\n"u8.ToArray())]).Install();
    }

    private string Run(int frames = 60)
    {
        for (var i = 0; i < frames; i++)
        {
            _downloads.Stage.Frames();
            _stack.Tick();
        }

        return string.Join(", ", _trace);
    }

    [Fact]
    public void What_can_be_loaded_is_handed_over()
    {
        SharedStateDelegates.PushStateLoadManifest(_stack, true);
        Run();
        Assert.Equal((true, 0), (SharedStateDelegates.LoadManifestFinished, Bundle.Opened.Count));
        var map = SharedStateDelegates.PushStateAssetLoader(_stack, ["A", "B"], x => _trace.Add($"loaded {x}"));
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(_stack, "screens", "Desk", x => _trace.Add($"{((SceneLayerBase)x!).Name}"));
        Assert.Equal("Desk, loaded 0", Run());
        Assert.Equal((true, "A", 2), (map.IsLoaded, map["A"]!.LoadOneAsset<TextAsset>("A")!.Text, Bundle.Opened.Count));
        // It has already been loaded: the callback comes at once.
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(_stack, "screens", "Desk", _ => _trace.Add("again"));
        Assert.Equal("Desk, loaded 0, again", Run(1));
        map.ReleaseAll();
        Run(1);
        Assert.Empty(Bundle.Opened);
    }

    [Theory]
    [InlineData("manifest")]
    [InlineData("tables")]
    [InlineData("bundle")]
    [InlineData("scene")]
    [InlineData("scene of a bundle")]
    public void What_cant_be_loaded_ends_in_a_reset(string what)
    {
        if (what == "manifest") AssetBundleManager.SetCatalog(null);
        SharedStateDelegates.PushStateLoadManifest(_stack, true);
        Run(what == "manifest" ? 0 : 60);
        switch (what)
        {
            case "tables": SharedStateDelegates.PushStateLoadClientTables(_stack, true); break;
            case "bundle": SharedStateDelegates.PushStateAssetLoader(_stack, ["A", "none"], _ => _trace.Add("loaded")); break;
            case "scene": SharedStateDelegates.PushStateLoadAdditiveScene(_stack, "Nowhere", _ => _trace.Add("loaded")); break;
            case "scene of a bundle": SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(_stack, "screens", "Nowhere", _ => _trace.Add("loaded")); break;
        }

        Assert.Equal("reset Fatal", Run(200));
        Assert.False(AssetBundleManager.IsBusy);
    }
}
