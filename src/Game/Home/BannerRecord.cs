namespace Client.Scenes.Menus;

/// <summary>A banner in a list, and the pictures that have been loaded.</summary>
public class BannerRecord(ModelBannerBase modelBanner, TextureMap bannerMap) : CircularRecordMenu
{
    public ModelBannerBase ModelBanner { get; } = modelBanner;
    public TextureMap BannerMap { get; } = bannerMap;
    public string DateText => ModelBanner.DateText;
}

/// <summary>Shows a banner once its picture is there.</summary>
public partial class BannerEntity : CircularEntityMenu
{
    public BannerCategory Category { get; protected set; } = BannerCategory.Home;
    public StateStack State { get; } = new();

    public virtual void Setup() => NotBuilt.Answer();

    public override void Tick()
    {
        base.Tick();
        State.Tick();
    }

    protected virtual StateStackResult StateBannerLoader(StateStack s) => NotBuilt.Answer(s);
}
