namespace Client.Scenes.Menus;

/// <summary>A page of the tabs' carousel.</summary>
public sealed class HomeBannerRecord : BannerRecord
{
    public HomeBannerRecord(ModelHomeBanner modelBanner, TextureMap bannerMap)
        : base(modelBanner, bannerMap) => (ModelBanner, PrefabKey) = (modelBanner, nameof(HomeBannerEntity));

    public new ModelHomeBanner ModelBanner { get; }
}

public sealed class HomeBannerEntity : BannerEntity;
