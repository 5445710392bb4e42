namespace Client.Scenes.Menus;

/// <summary>A banner in a list, and the pictures that have been loaded.</summary>
public class BannerRecord(ModelBannerBase modelBanner, TextureMap bannerMap) : CircularRecordMenu
{
    public ModelBannerBase ModelBanner { get; } = modelBanner;
    public TextureMap BannerMap { get; } = bannerMap;
    public string DateText => ModelBanner.DateText;
}

/// <summary>Shows a banner once its picture has loaded.</summary>
public partial class BannerEntity : CircularEntityMenu
{
    [Scene] public RawImage? Image;
    [Scene] public Label? DateLabel;

    public BannerCategory Category { get; protected set; } = BannerCategory.Home;
    public StateStack State { get; } = new();
    public virtual TextureMap? BannerMap => Shown?.BannerMap;
    public virtual string ImageId => Shown?.ModelBanner.ImageId ?? "";
    public virtual bool LoadedBannerTexture => BannerMap?.ContainsKey(ImageId) == true;

    protected BannerRecord? Shown { get; set; }

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        Shown = Record as BannerRecord;
        Setup();
    }

    public virtual void Setup()
    {
        State.Init();
        ShowPicture();
        if (!LoadedBannerTexture && BannerMap != null) State.Push(StateBannerLoader(State));
        SetupDate();
    }

    public override void Tick()
    {
        base.Tick();
        State.Tick();
    }

    protected virtual void SetupDate()
    {
        if (DateLabel != null) DateLabel.Text = Shown?.DateText ?? "";
    }

    /// <summary>Loads the picture. If it doesn't exist, the banner stays empty.</summary>
    private IEnumerator StateBannerLoader(StateStack s)
    {
        MenuStateDelegates.PushStateBannerLoader(s, ImageId, BannerMap!);
        yield return null;
        ShowPicture();
    }

    protected override void OnDestroyed()
    {
        State.Term();
        ResourceHelper.ReleaseUGuiRawImage(Image);
    }

    private void ShowPicture()
    {
        if (Image == null) return;
        Image.Texture = LoadedBannerTexture ? BannerMap![ImageId] : null;
        GameHelper.SetActive(Image, Image.Texture != null);
    }
}
