using Client.DataModel;
using Client.Scripts;
using Plinth.AssetBundles;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests.Assets;

public class IllustTests
{
    private const long Card = 1234567891, Special = 1234567892, Other = 4321;
    private readonly Downloads _downloads = new();
    private readonly IllustKit _kit;

    public IllustTests()
    {
        Managers.Stand();
        _kit = new SceneObject("kit").Add<IllustKit>();
        var picture = PictureForms.Write(1, 1, new byte[4], []);
        _downloads.Add(GameData.UnitIdToCardAssetBundleName(Card), [new BundleEntry("il0123456789m", "texture", picture), new BundleEntry("il0123456789t", "texture", picture)])
            .Add(GameData.UnitIdToCardAssetBundleName(Other), [new BundleEntry("il0000000432m", "texture", picture)]).Open();
    }

    private void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            _downloads.Stage.Frames();
            _kit.Tick();
        }
    }

    [Fact]
    public void Prints_of_a_card_share_its_pictures_until_nobody_holds_them()
    {
        var handle = _kit.AllocHandleWithUnitId(Card);
        Assert.Same(handle, _kit.AllocHandleWithUnitId(Special));
        Assert.Equal((2, Card), (handle.ReferencedCount, handle.UnitId));
        var told = 0;
        _kit.RequestCardTex(handle, _ => told++);
        _kit.RequestCardTex(handle, _ => told += 10); // already under way
        _kit.RequestGlintMat(handle, _ => told += 100); // its bundle is unknown
        Assert.True(_kit.IsProcessing);
        Frames(6);
        Assert.Equal((false, true, 1, 0), (_kit.IsProcessing, handle.IsCardTexReady, told, Bundle.Opened.Count));
        _kit.RequestCardTex(handle, _ => told++);
        Assert.Equal(2, told);

        _kit.ReleaseHandle(handle);
        _kit.ReleaseHandle(handle);
        Assert.Same(handle, _kit.AllocHandleWithUnitId(Card));
        Frames(1);
        Assert.True(handle.IsCardTexReady);
        _kit.ReleaseHandle(handle);
        Frames(1);
        Assert.False(_kit.ContainsUnitId(Card) || handle.IsCardTexReady);
    }

    [Fact]
    public void A_reset_also_releases_what_has_just_arrived()
    {
        _kit.RequestCardTex(_kit.AllocHandleWithUnitId(Card));
        _downloads.Stage.Frames(6); // the kit hasn't checked since
        Assert.Equal(1, Bundle.Opened.Count);
        _kit.Reset();
        Frames(2);
        Assert.Equal(0, Bundle.Opened.Count);
    }

    [Fact]
    public void A_picture_that_cant_be_read_stays_empty_and_holds_nobody_up()
    {
        File.WriteAllText(AssetBundleManager.DownloadClientPath + AssetBundleManager.GetMd5Hash(GameData.UnitIdToCardAssetBundleName(Other)), "broken");
        var handle = _kit.AllocHandleWithUnitId(Other);
        var told = false;
        _kit.RequestCardTex(handle, _ => told = true);
        _kit.ReleaseHandle(handle);
        Frames(8);
        Assert.Equal((false, true, false, false), (_kit.IsProcessing, told, _kit.ContainsUnitId(Other), AssetBundleManager.IsBusy));
    }

    [Fact]
    public void Copies_of_registered_materials_come_back()
    {
        var pool = new SceneObject("pool").Add<MaterialPool>();
        var (known, stranger) = (new Material("card") { Name = "known" }, new Material("card") { Name = "stranger" });
        pool.Register(known);
        var (a, b) = (pool.NewMaterial(known), pool.NewMaterial("known"));
        Assert.True(a != b && b != null && a.Name == "known" && pool.NewMaterial("stranger") == null);
        pool.DelMaterial(b);
        Assert.Same(b, pool.NewMaterial(known));
        var copy = pool.NewMaterial(stranger);
        pool.DelMaterial(copy);
        Assert.NotSame(copy, pool.NewMaterial(stranger));
    }
}
