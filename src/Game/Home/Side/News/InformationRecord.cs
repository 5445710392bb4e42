using System.Globalization;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>A notice from the server.</summary>
public sealed class InformationRecord : CircularRecordMenu
{
    private const int WithBanner = 2;

    /// <summary>The tab of each kind, and the word on its tag. Other kinds appear only under "all".</summary>
    private static readonly Dictionary<int, (LayerHomeInformation.Windows Tab, string Tag)> Kinds = new()
    {
        [10] = (LayerHomeInformation.Windows.News, "HOME_INFORMATION_NEWS_TAG"),
        [11] = (LayerHomeInformation.Windows.News, "HOME_INFORMATION_UPDATE_TAG"),
        [12] = (LayerHomeInformation.Windows.News, "HOME_INFORMATION_MAINTENANCE_TAG"),
        [13] = (LayerHomeInformation.Windows.News, "HOME_INFORMATION_BUGFIXES_TAG"),
        [21] = (LayerHomeInformation.Windows.Event, "HOME_INFORMATION_EVENT_TAG"),
        [22] = (LayerHomeInformation.Windows.Event, "HOME_INFORMATION_SHOP_TAG"),
        [23] = (LayerHomeInformation.Windows.Event, "HOME_INFORMATION_CAMPAIGN_TAG"),
    };

    /// <param name="notice">As the server has sent it.</param>
    /// <param name="isNew">The player hasn't opened it, and it is less than a week old.</param>
    /// <param name="banner">The picture, for notices that have one.</param>
    public InformationRecord(GetInformationListResponse.InformationListParam notice, bool isNew, Texture? banner)
    {
        (InformationId, TitleText, Kind, IsNew, WebURL, BannerTexture) = (notice.InfoId, notice.Title, notice.InfoKind, isNew, notice.HtmlUri, banner);
        DateOfIssueText = notice.StartDate.ToString("d MMMM yyyy", CultureInfo.InvariantCulture);
        PrefabKey = notice.ButtonType == WithBanner && banner != null ? "Event" : "Notice";
    }

    public long InformationId { get; }
    public string TitleText { get; }
    public int Kind { get; }
    public string DateOfIssueText { get; }
    public string WebURL { get; }
    public Texture? BannerTexture { get; }
    public bool IsNew { get; private set; }
    /// <summary>Where the reader wants to go after pressing a button on the notice's page.</summary>
    public MenuTransitionData? Way { get; set; }

    public LayerHomeInformation.Windows Tab => Kinds.GetValueOrDefault(Kind).Tab;
    public string TagText => Kinds.TryGetValue(Kind, out var kind) ? GameData.GetLocalizedText(kind.Tag) : "";

    public void ReadInformation()
    {
        IsNew = false;
        (Entity as UIInformationItem)?.ReadInformation();
    }
}

public sealed class UIInformationItem : CircularEntityMenu
{
    [Scene] private Label? _titleLabel, _dateLabel;
    [Scene] private InformationTag? _tag;
    [Scene] private SceneObject? _newIcon;
    [Scene] private RawImage? _bannerImage;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not InformationRecord notice) return;
        _titleLabel?.Text = notice.TitleText;
        _dateLabel?.Text = notice.DateOfIssueText;
        _tag?.Show(notice);
        _bannerImage?.Texture = notice.BannerTexture;
        GameHelper.SetActive(_newIcon, notice.IsNew);
    }

    public void ReadInformation() => GameHelper.SetActive(_newIcon, false);
}

/// <summary>The tag with a notice's topic: events have another colour than the rest.</summary>
public sealed class InformationTag : Component
{
    [Scene] private Graphic? _ground;
    [Scene] private Label? _text;
    [Scene] private Color _events = Color.White, _news = Color.White;

    public void Show(InformationRecord notice)
    {
        GameHelper.SetActive(this, notice.TagText != "");
        _text?.Text = notice.TagText;
        _ground?.Color = notice.Tab == LayerHomeInformation.Windows.Event ? _events : _news;
    }
}
