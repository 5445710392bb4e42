using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>A banner of the tabs. If it sells something, it shows how long the offer lasts.</summary>
public sealed partial class ModelHomeBanner : ModelBannerBase
{
    /// <param name="banner">From the server.</param>
    /// <param name="products">How long the gem shop's offers last, by their common id.</param>
    public ModelHomeBanner(GetBannerListResponse.BannerListParam banner, IReadOnlyDictionary<int, string>? products)
        : base(banner) => TellDeadline(products, banner.TextRouleId);
    public ModelHomeBanner(DataModel.Tables.BannerRecord banner, IReadOnlyDictionary<int, string>? products)
        : base(banner) => TellDeadline(products, banner.TextRouleId);

    public string ExpirationDaysText { get; private set; } = "";

    private void TellDeadline(IReadOnlyDictionary<int, string>? products, string text)
    {
        if (MenuTransitionData?.Parcel?.Contents is not GemDialogParcel offer) return;
        ExpirationDaysText = products?.GetValueOrDefault((int)offer.DefaultShowItemId) ?? "";
        if (ExpirationDaysText != "") DateText = GameData.GetLocalizedText(text, ExpirationDaysText);
    }
}

/// <summary>The banner of the pack on sale.</summary>
public sealed partial class ModelGachaBanner : ModelBannerBase
{
    public ModelGachaBanner(GetBannerListResponse.BannerListParam banner) : base(banner) { }
    public ModelGachaBanner(DataModel.Tables.BannerRecord banner) : base(banner) { }
}

/// <summary>The banner of the exchange's current offer.</summary>
public sealed partial class ModelItemExchangeBanner : ModelBannerBase
{
    public ModelItemExchangeBanner(GetBannerListResponse.BannerListParam banner) : base(banner)
    {
        if (int.TryParse(banner.Params01, out var category)) CategoryId = category;
    }

    public ModelItemExchangeBanner(DataModel.Tables.BannerRecord banner) : base(banner) { }

    /// <summary>The shelf at which the exchange opens.</summary>
    public int CategoryId { get; } = 1;
}

/// <summary>The banner above the challenges.</summary>
public sealed partial class ModelChallengeBanner : ModelBannerBase
{
    public ModelChallengeBanner(GetBannerListResponse.BannerListParam banner) : base(banner) { }
    public ModelChallengeBanner(DataModel.Tables.BannerRecord banner) : base(banner) { }
}
