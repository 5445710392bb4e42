using Nexa;

namespace Client.Scenes.Menus;

/// <summary>A banner: its picture, its time, and where it leads.</summary>
public partial class ModelBannerBase
{
    public ModelBannerBase(GetBannerListResponse.BannerListParam banner) => NotBuilt.Answer();
    public ModelBannerBase(DataModel.Tables.BannerRecord banner) => NotBuilt.Answer();

    /// <summary>The lowest first.</summary>
    public int Order { get; protected set; } = 1;
    /// <summary>Bundle and name of the picture, with a comma between.</summary>
    public string ImageId { get; protected set; } = "";
    public string DateText { get; protected set; } = "";
    public DateTime EndDate { get; protected set; }
    /// <summary>The fighter grade from which it may be followed.</summary>
    public int ActiveFg { get; protected set; }
    public TransitionHelper.TransitionType TransitionType { get; protected set; }
    public MenuTransitionData? MenuTransitionData { get; protected set; }
    public string Url { get; protected set; } = "";
    /// <summary>It leads to an event's scene.</summary>
    public bool IsEventBanner { get; protected set; }
}

/// <summary>A banner of the tabs.</summary>
public sealed partial class ModelHomeBanner(GetBannerListResponse.BannerListParam banner) : ModelBannerBase(banner);
