/*
 * Checks how asset bundles are requested, loaded, shared and closed again, along with the
 * operations, routines and scene loader built on them. Downloads prepares bundles with their
 * dependencies, Open makes the manager ready and Tick lets time pass. A request counts a reference
 * on the bundle and on what it needs; a release only lowers the counts, and a later tick closes
 * what nobody holds. Most tests therefore end with a tick and then look at Bundle.Opened and
 * IsBusy, which show any reference that was left behind.
 */
using Plinth.AssetBundles;

namespace Sixfold.Game.Framework.Tests.Assets;

public class BundleTests
{
    /// <summary>+A requests, -A releases, !A breaks the file, =A mends it, ?A retries, a dot is a tick, ~ many, * a reset. Then: references (small = not loaded, x = failed), loading, failed.</summary>
    [Theory]
    [InlineData("+A", "a1 b1 c2 loading 3")]
    [InlineData("+A +A", "a2 b2 c4 loading 3")]
    [InlineData("+A ~ -A", "A0 B0 C0")]
    [InlineData("+A ~ -A .", "")]
    [InlineData("+A ~ +B -A .", "B1 C1")]
    // C is opened first, then B, then A: a bundle's dependencies are there before it.
    [InlineData("+A ..", "a1 b1 C2 loading 2")]
    [InlineData("+A ....", "a1 B1 C2 loading 1")]
    [InlineData("+A ......", "A1 B1 C2")]
    // Released while it is loading: it is removed once it has loaded.
    [InlineData("+C . -C", "c0 loading 1")]
    [InlineData("+C . -C .", "")]
    // Requested again before it is removed: it stays, and so do its dependencies.
    [InlineData("+A ~ -A +A ~", "A1 B1 C2")]
    [InlineData("+A ..... -A . +A ~", "A1 B1 C2")]
    [InlineData("+A ~ -A +A -A +A -A ~", "")]
    // A failure blocks nothing else, and may be retried.
    [InlineData("!B +A ~", "A1 Bx1 C2 failed 1")]
    [InlineData("!B +A ~ =B ?B ~", "A1 B1 C2")]
    [InlineData("!B +A ~ -A .", "")]
    [InlineData("+A ~ *", "")]
    [InlineData("+A . * ~ -A ~", "")]
    public void Bundles_are_held_with_all_they_need(string steps, string expected)
    {
        var downloads = new Downloads().Add("C").Add("B", "C").Add("A", "B").Open();
        var held = new List<AssetBundleHandle>();
        foreach (var step in steps.Split(' '))
        {
            var name = step[1..];
            switch (step[0])
            {
                case '~': downloads.Tick(9); break;
                // The number of dots is the number of ticks, so ".." is one step of two ticks.
                case '.': downloads.Tick(step.Length); break;
                case '+': held.Add(AssetBundleManager.RequestHandle(name)!); break;
                // A name may have been requested several times, so the newest handle is taken. One
                // without a name is accepted as well.
                case '-': AssetBundleManager.ReleaseHandle(held.Last(h => h.AssetBundleName == name || h.AssetBundleName == "")); break;
                case '?': AssetBundleManager.RetryErrorHandle(AssetBundleManager.GetHandleWithName(name)!); break;
                case '!': Spoil(name); break;
                // Installing writes the files of all bundles again, not just the one named in the
                // step.
                case '=': downloads.Install(); break;
                case '*': AssetBundleManager.Reset(); break;
            }
        }

        // Bundles that the manager doesn't know any more give null and drop out here, so an empty
        // result means that none is left.
        var now = new[] { "A", "B", "C" }.Select(AssetBundleManager.GetHandleWithName).OfType<AssetBundleHandle>()
            .Select(h => $"{(h.Loaded || h.HasError ? h.AssetBundleName : h.AssetBundleName.ToLowerInvariant())}{(h.HasError ? "x" : "")}{h.ReferencedCount}").ToList();
        if (AssetBundleManager.IsLoading) now.Add($"loading {AssetBundleManager.LoadingCount}");
        if (AssetBundleManager.ErrorOccursed) now.Add($"failed {AssetBundleManager.ErrorCount}");
        Assert.Equal(expected, string.Join(' ', now));
        // Capital letters without an x are the loaded bundles, and exactly those must be open. The
        // entries for loading and failed begin with small letters and aren't counted.
        Assert.Equal(now.Count(n => char.IsUpper(n[0]) && n[1] != 'x'), Bundle.Opened.Count);
    }

    [Fact]
    public void Bundles_that_wait_for_each_other_are_refused_with_their_manifest()
    {
        var downloads = new Downloads().Add("A", "B").Add("B", "C").Add("C", "B").Open();
        Assert.False(AssetBundleManager.IsReady);
        // A isn't part of the circle, it only leads into it, and so the message starts at B. The
        // manager doesn't become ready at all, instead of failing later at a request.
        Assert.Contains(downloads.Stage.Said, line => line.Contains("B -> C -> B"));
    }

    /// <summary>
    /// Changes one bit at the start of an installed file and leaves its length as it is. The file
    /// must already be there, under the hash of the bundle's name; a second call would undo the
    /// first.
    /// </summary>
    private static string Spoil(string name)
    {
        var path = AssetBundleManager.DownloadClientPath + AssetBundleManager.GetMd5Hash(name);
        var bytes = File.ReadAllBytes(path);
        bytes[0] ^= 1;
        File.WriteAllBytes(path, bytes);
        return path;
    }

    [Fact]
    public void A_file_that_is_no_bundle_is_deleted_so_that_it_is_fetched_again()
    {
        var downloads = new Downloads().Add("A").Open();
        var path = Spoil("A");
        var handle = AssetBundleManager.RequestHandle("A")!;
        downloads.Tick(2);
        // The error is reported and the file removed in the same step. As nothing downloads it
        // here, the retry finds no file and reports a different error.
        Assert.Equal((true, "A is not AssetBundle.", false), (handle.HasError, handle.ErrorMessage, File.Exists(path)));
        AssetBundleManager.RetryErrorHandle(handle);
        downloads.Tick();
        Assert.Equal("A is not found.", handle.ErrorMessage);
    }

    [Fact]
    public void Operations_end_once_and_give_their_bundle_back()
    {
        var early = new Downloads().Add("A").Install();
        // The files are installed, but the manager hasn't been opened, so the operation fails. It
        // still counts as busy until it is released and a tick has passed.
        var refused = AssetBundleManager.LoadAllAssetsAsync("A");
        early.Tick(3);
        Assert.Equal((true, false, true), (refused.HasError, refused.IsDone, AssetBundleManager.IsBusy));
        AssetBundleManager.ReleaseOperation(refused);
        early.Tick();
        Assert.False(AssetBundleManager.IsBusy);

        var downloads = new Downloads().Add("A").Add("B").Open();
        var told = 0;
        var one = AssetBundleManager.LoadAssetAsync<TextAsset>("A", "a");
        // A right result adds 1 and a wrong one 100, so a total of 1 proves one call with the
        // right asset.
        one.OnCompleted = op => told += op.GetAsset<TextAsset>()!.Text == "A" ? 1 : 100;
        var wrong = AssetBundleManager.LoadAssetAsync<Texture>("A", "A");
        downloads.Tick(4);
        // The asset "A" is found as "a" too. Asking for it as the wrong type is no failure: the
        // operation is done and gives null.
        Assert.Equal((true, true, 1, null), (one.IsDone, wrong.IsDone, told, wrong.GetAsset<Texture>()));
        var text = one.GetAsset<TextAsset>();
        AssetBundleManager.ReleaseOperation(one);
        AssetBundleManager.ReleaseOperation(wrong);
        downloads.Tick();
        // The asset outlives its bundle: closing the bundle doesn't take the text away from
        // whoever has it.
        Assert.True(Bundle.Opened.Count == 0 && text != null);

        // One that fails, and one that is no longer needed, are removed too: otherwise no bundle would ever be.
        Spoil("B");
        var failed = AssetBundleManager.LoadAllAssetsAsync("B");
        var dropped = AssetBundleManager.LoadAllAssetsAsync("A");
        downloads.Tick();
        AssetBundleManager.ReleaseOperation(dropped);
        downloads.Tick(2);
        // A failed operation is never done, so a caller who waits for IsDone alone would wait for
        // ever. It also keeps the manager busy until it is released.
        Assert.True(failed.HasError && !failed.IsDone && AssetBundleManager.IsBusy);
        AssetBundleManager.ReleaseOperation(failed);
        downloads.Tick(2);
        Assert.Equal((false, 0, null), (AssetBundleManager.IsBusy, Bundle.Opened.Count, AssetBundleManager.GetHandleWithName("B")));
    }

    /// <summary>A routine takes an asset: it gets the result once, and no bundle stays open, however early its screen drops it.</summary>
    [Theory]
    [InlineData("A", 9, "A")]
    [InlineData("spoilt", 9, "nothing")]
    [InlineData("A", 0, "")]
    [InlineData("A", 1, "")]
    public void Taking_an_asset_leaves_no_bundle_open(string bundle, int steps, string expected)
    {
        var downloads = new Downloads().Add("A").Add("spoilt").Open();
        Spoil("spoilt");
        var heard = "";
        var routine = AssetBundleManager.CoTake<TextAsset>(bundle, bundle, asset => heard += asset == null ? "nothing" : asset.Text);
        for (var tick = 0; tick < 9; tick++)
        {
            // With 0 steps the routine is created but never started; with 1 it is dropped while
            // its bundle is loading. The ticks go on in each case, so the manager has time to
            // clean up.
            if (tick < steps) routine.MoveNext();
            downloads.Tick();
        }

        Assert.Equal((expected, false, 0), (heard, AssetBundleManager.IsBusy, Bundle.Opened.Count));
    }

    /// <summary>Screens wait for the assets that they take: one that was taken before costs them no frame, and its bundle closes as usual.</summary>
    [Fact]
    public void What_was_taken_before_is_there_at_once()
    {
        var downloads = new Downloads().Add("B").Add("A", "B").Open();
        // The handle keeps A and B open between the two takes.
        var holder = AssetBundleManager.RequestHandle("A")!;
        downloads.Tick(9);
        Assert.True(AssetBundleManager.CoTake<TextAsset>("A", "A", static _ => { }).MoveNext());
        downloads.Tick(9);
        var heard = "";
        // False from the first step means that the routine ended without waiting, and the callback
        // has already run.
        Assert.False(AssetBundleManager.CoTake<TextAsset>("A", "A", asset => heard += asset?.Text).MoveNext());
        // Even with the asset in memory the type is checked: a texture is asked for, so the
        // callback gets null.
        Assert.False(AssetBundleManager.CoTake<Texture>("A", "A", asset => heard += asset?.Name ?? ", nothing").MoveNext());
        AssetBundleManager.ReleaseHandle(holder);
        downloads.Tick();
        Assert.Equal(("A, nothing", false, 0), (heard, AssetBundleManager.IsBusy, Bundle.Opened.Count));
    }

    [Fact]
    public void Scenes_of_bundles_are_added_and_hand_out_their_layers()
    {
        // The content of a scene is one line of text with its root object and the layer on it.
        BundleEntry Scene(string name, string root) => new(name, Bundle.Scene, System.Text.Encoding.UTF8.GetBytes($"{root} layer:SceneLayerBase\n"));
        var downloads = new Downloads().Add("screens", [Scene("One", "Root"), Scene("Two", "Two")]).Open();
        var loader = new SceneLoader([new("screens", "One"), new("screens", "Two")]);
        Assert.False(loader.IsDone);
        downloads.Tick(4);
        Assert.True(loader.IsDone);
        // The keys are scene names: the root of the first scene is called Root, yet its layer is
        // found under One.
        Assert.Equal(["One", "Two"], loader.GetLayerHash().Keys);
        loader.CleanUp();
        downloads.Tick();
        Assert.Equal((true, 0, false), (loader.IsDone, Bundle.Opened.Count, AssetBundleManager.IsBusy));
    }

    [Theory]
    [InlineData("nowhere", "Two", "nowhere can't give the scene Two: ")]
    [InlineData("screens", "Two", "screens can't give the scene Two: There is no scene 'Two'")]
    [InlineData("spoilt", "Two", "spoilt can't give the scene Two: ")]
    public void Waiting_for_scenes_ends_when_one_cant_be_loaded(string bundle, string scene, string error)
    {
        var downloads = new Downloads().Add("screens", [new BundleEntry("One", Bundle.Scene, "One layer:SceneLayerBase\n"u8.ToArray())]).Add("spoilt").Open();
        Spoil("spoilt");
        var loader = new SceneLoader([new("screens", "One"), new(bundle, scene)]);
        downloads.Tick(10);
        // The loader ends when a scene fails, so that a screen doesn't wait for ever, and what did
        // load is still handed out.
        Assert.True(loader.IsDone);
        // Only the start is compared, because the reason after the colon is spelled out for the
        // second case alone.
        Assert.StartsWith(error, loader.Error);
        Assert.Equal(["One"], loader.GetLayerHash().Keys);
        loader.CleanUp();
        downloads.Tick(2);
        Assert.Equal((true, null, false), (loader.IsDone, loader.Error, AssetBundleManager.IsBusy));
    }

    [Fact]
    public void Clearing_the_downloads_spares_the_players_files()
    {
        new Downloads().Add("A").Install();
        var fight = Client.DataModel.GameData.GetFightSaveDataPath(Client.DataModel.SaveDataFormat.Encrypted);
        string[] own =
            [fight, Client.DataModel.GameData.KeptResultPath, Client.DataModel.GameData.KeptClimbPath, Client.DataModel.GameData.KeptPacksPath];
        // These files share the folder with the downloads, so clearing must leave exactly these
        // four and remove the bundle's file.
        foreach (var file in own) Files.Write(file, [1]);
        AssetBundleManager.DeleteAllDownloadedFiles();
        Assert.Equal(own.Select(Path.GetFileName).Order(), Directory.GetFiles(AssetBundleManager.DownloadClientPath).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void The_preferred_variant_is_taken()
    {
        var downloads = new Downloads().Add("a.sd").Add("a.hd").Add("b").Open();
        AssetBundleManager.Variants = ["hd", "sd"];
        // The order of Variants decides: hd wins although sd was added first. A bundle without
        // variants is found under its plain name.
        Assert.Equal(("a.hd", "b"), (AssetBundleManager.RequestHandle("a")!.NameWithVariant, AssetBundleManager.RequestHandle("b")!.NameWithVariant));
        AssetBundleManager.Variants = ["xx"];
        // Neither "xx" nor "none" exists, and the request still gets a variant that does instead
        // of failing.
        Assert.Equal("a.sd", AssetBundleManager.RequestHandle("a.none")!.NameWithVariant);
        downloads.Tick(2);
        Assert.True(AssetBundleManager.IsLoadedAssetBundle("a"));
    }
}
