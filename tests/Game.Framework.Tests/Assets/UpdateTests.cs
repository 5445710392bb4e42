using Client.DataModel;
using Client.Scenes.BootUp;
using Plinth.AssetBundles;
using Sixfold.Game.Boot;
using Sixfold.Shared;

namespace Sixfold.Game.Framework.Tests.Assets;

public class UpdateTests
{
    private const int Count = 150;

    private readonly StateStack _stack = new();
    private Downloads _downloads = new();

    private void Serve(int breaksEvery)
    {
        _downloads = new(breaksEvery);
        Managers.Stand();
        AssetBundleManager.SetSourceAssetBundleUri("http://server/");
        for (var i = 0; i < Count; i++) _downloads.File("f" + i, new byte[i + 2]);
    }

    private AssetUpdate Start()
    {
        var update = new AssetUpdate(new());
        _stack.Init(update.Run());
        return update;
    }

    private void Run(Func<bool> until)
    {
        for (var i = 0; i < 3000 && !until(); i++)
        {
            _downloads.Stage.Frames();
            _stack.Tick();
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void An_interrupted_update_resumes_where_it_stopped(int breaksEvery)
    {
        Serve(breaksEvery);
        GameData.LatestAssetVersion = _downloads.Publish();
        var update = Start();
        Run(() => update.Arrived >= 10);
        _stack.Init();
        _downloads.Stage.Frames();
        var kept = Directory.GetFiles(AssetBundleManager.DownloadClientPath, "file*").Count(f => !f.EndsWith(".tmp"));
        Assert.InRange(kept, 10, Count - 1);
        update = Start();
        Run(() => _stack.IsEmpty);
        Assert.Equal(Count - kept, update.Count);
        Assert.Equal((Count, AssetCatalog.Complete, false), (AssetBundleManager.Catalog.Count, AssetBundleManager.Catalog.Status, GameData.IsAssetVersionChanged()));

        // One damaged file, one new and one missing.
        File.Delete(AssetBundleManager.DownloadClientPath + AssetBundleManager.GetMd5Hash("f7"));
        var gone = AssetBundleManager.DownloadClientPath + AssetBundleManager.GetMd5Hash("f8");
        _downloads.Catalog.Remove("f8");
        GameData.LatestAssetVersion = _downloads.File("new", [1, 2, 3]).Publish();
        update = Start();
        Run(() => _stack.IsEmpty);
        Assert.Equal((2, Count, false), (update.Arrived, AssetBundleManager.Catalog.Count, File.Exists(gone)));
        var asked = _downloads.Server.Asked.Count;
        Start();
        Run(() => _stack.IsEmpty);
        Assert.Equal(asked, _downloads.Server.Asked.Count);
        Assert.Equal(Count + 1, Directory.GetFiles(AssetBundleManager.DownloadClientPath).Length);
    }

    /// <summary>Otherwise every menu would find a newer version, and restart the game.</summary>
    [Fact]
    public void An_update_only_for_others_is_accepted_without_downloads()
    {
        Serve(0);
        GameData.LatestAssetVersion = _downloads.Publish();
        Start();
        Run(() => _stack.IsEmpty);

        // For developers only.
        _downloads.File("lab", [1, 2, 3]).Catalog["lab"]!.InstallType = 100;
        GameData.LatestAssetVersion = _downloads.Publish();
        var context = new DownloadContext();
        Assert.True(context.VersionChanged);
        var update = Start();
        Run(() => _stack.IsEmpty);
        Assert.Equal((0, false, false), (update.Arrived, GameData.IsAssetVersionChanged(), new DownloadContext().NeedsDownload));
        Assert.Equal((true, false), (AssetBundleManager.ListedInTheCatalog("lab"), AssetBundleManager.ExistsFileWithName("lab")));
    }

    /// <summary>A virus scanner may hold a file for a moment, or another window may be reading it.</summary>
    [Fact]
    public void A_file_that_cant_be_written_at_first_leaves_no_update_half_done()
    {
        Serve(0);
        GameData.LatestAssetVersion = _downloads.Publish();
        Start();
        Run(() => _stack.IsEmpty);

        var inTheWay = Directory.CreateDirectory(AssetBundleManager.DownloadClientPath + FileNames.OfCatalog(GameData.LatestAssetVersion) + ".tmp");
        _downloads.Catalog.Remove("f8");
        GameData.LatestAssetVersion = _downloads.File("new", [1, 2, 3]).Publish();
        var (gone, frames) = (AssetBundleManager.DownloadClientPath + AssetBundleManager.GetMd5Hash("f8"), 0);
        Start();
        Run(() => frames++ > 200);
        Assert.Equal((false, true), (_stack.IsEmpty, File.Exists(gone)));
        inTheWay.Delete();
        Run(() => _stack.IsEmpty);
        Assert.Equal((true, false), (AssetBundleManager.ExistsFileWithName("new"), AssetBundleManager.ListedInTheCatalog("f8")));
    }

    /// <summary>The game calls a friend's server "localhost", too. Its files aren't downloaded without asking.</summary>
    [Theory]
    [InlineData("http://localhost/", true, true)]
    [InlineData("http://localhost/", false, false)]
    [InlineData("http://far.example/", true, false)]
    public void Only_files_of_this_machine_cost_nothing(string server, bool isServerHere, bool expected)
    {
        _ = new Stage(isServerHere ? new HeadlessHost() : new Guest());
        Managers.Stand();
        AssetBundleManager.SetSourceAssetBundleUri(server);
        Assert.Equal(expected, AssetUpdate.IsFromHere);
    }

    /// <summary>A hotel's network does this until the guest has signed in.</summary>
    [Fact]
    public void A_web_page_sent_instead_of_files_destroys_none()
    {
        const string Page = "<html>Welcome! Please sign in.</html>";
        Serve(0);
        GameData.LatestAssetVersion = _downloads.Publish();
        Start();
        Run(() => _stack.IsEmpty);

        var next = _downloads.File("new", [1, 2, 3]).Publish();
        _downloads.Swap(FileNames.OfCatalog(next), Page);
        GameData.LatestAssetVersion = next;
        Start();
        Run(() => _downloads.Server.Asked.Count(name => name == FileNames.OfCatalog(next)) > 2);
        Assert.Equal(Count, Directory.GetFiles(AssetBundleManager.DownloadClientPath, "file*").Length);

        var file = _downloads.Catalog["new"]!.Hash;
        _downloads.Publish();
        _downloads.Swap(file, Page);
        Run(() => _downloads.Server.Asked.Count(name => name == file) > 2);
        Assert.True(GameData.IsAssetVersionChanged());

        _downloads.Swap(file, "abc");
        Run(() => _stack.IsEmpty);
        Assert.Equal((Count + 1, false), (AssetBundleManager.Catalog.Count, GameData.IsAssetVersionChanged()));
        Assert.Equal("abc", File.ReadAllText(AssetBundleManager.DownloadClientPath + file));
    }

    /// <summary>A machine whose game plays on a friend's server.</summary>
    private sealed class Guest : HeadlessHost, IHost
    {
        bool IHost.IsServerHere => false;
    }
}
