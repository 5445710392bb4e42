using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>One banner in one place: the first that the server offers, or the table's if it offers none. It is only a picture.</summary>
public abstract class SingleBannerController<TBanner> : BannerController where TBanner : ModelBannerBase
{
    [Scene] public BannerEntity? Entity;

    public TBanner? ModelBanner { get; private set; }
    /// <summary>All requests are done, even if there is no banner: nothing waits for one.</summary>
    public bool SetupCompleted { get; private set; }

    protected abstract BannerCategory Category { get; }
    protected abstract TBanner Of(DataModel.Tables.BannerRecord row);
    /// <summary>The banner that is shown: the lowest number comes first, as on the tabs.</summary>
    protected virtual TBanner? First(IEnumerable<TBanner> banners) => banners.MinBy(banner => banner.Order);

    public void Setup(IReadOnlyList<TBanner> banners)
    {
        if (UseLocalData || banners.Count == 0) banners = [.. LocalBanners(Category).Select(Of)];
        Setup(First(banners));
    }

    public void Setup(TBanner? banner)
    {
        (ModelBanner, SetupCompleted) = (banner, true);
        Fsm.Init(StateIdle);
        GameHelper.SetActive(Entity, banner != null);
        if (banner != null) Entity?.Setup([0, new BannerRecord(banner, BannerMap), null]);
    }

    public override void Tick(Dictionary<int, Gesture> gestures)
    {
        base.Tick(gestures);
        Entity?.Tick();
    }
}

public sealed partial class GachaBannerController : SingleBannerController<ModelGachaBanner>
{
    protected override BannerCategory Category => BannerCategory.Gacha;
    protected override ModelGachaBanner Of(DataModel.Tables.BannerRecord row) => new(row);
}

public sealed partial class ItemExchangeBannerController : SingleBannerController<ModelItemExchangeBanner>
{
    protected override BannerCategory Category => BannerCategory.ItemExchange;
    protected override ModelItemExchangeBanner Of(DataModel.Tables.BannerRecord row) => new(row);
}

public sealed partial class ChallengeBannerController : SingleBannerController<ModelChallengeBanner>
{
    protected override BannerCategory Category => BannerCategory.Challenge;
    protected override ModelChallengeBanner? First(IEnumerable<ModelChallengeBanner> banners) => banners.MaxBy(banner => banner.Order);
    protected override ModelChallengeBanner Of(DataModel.Tables.BannerRecord row) => new(row);
}

/// <summary>The banner of a single-banner controller. It shows no date.</summary>
public sealed partial class SingleBannerEntity : BannerEntity
{
    public override void Setup(object?[] argv)
    {
        Shown = argv.ElementAtOrDefault(1) as BannerRecord;
        Setup();
    }

    protected override void SetupDate() => GameHelper.SetActive(DateLabel, false);
}
