using System.Globalization;
using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>A banner: its picture, its dates, and where it leads. It comes from the server's list or from the table.</summary>
public partial class ModelBannerBase
{
    /// <summary>The exchange's shelf for an event's prizes unless another one is given.</summary>
    private const int FirstCategory = 1;
    private static readonly MenuScenes[] Events = [MenuScenes.ClanEvent, MenuScenes.SeasonEvent, MenuScenes.ElementalEvent];

    public ModelBannerBase(GetBannerListResponse.BannerListParam banner)
    {
        (EndDate, EventEndDate, Order, ActiveFg, ImageId) =
            (banner.EndDate, banner.EventEndDate, (int)banner.Priority, (int)banner.ActiveFG, banner.BannerImageId);
        LeadTo(banner.TransitionType, banner.TransitionScenes01, banner.TransitionScenes02, banner.Params01, banner.Params02);
        if (TransitionType == TransitionHelper.TransitionType.Transition)
            SetupDateText(banner.TextRouleId, DateOf(banner.Text1Condition), banner.TextRouleId2, DateOf(banner.Text2Condition));
    }

    public ModelBannerBase(DataModel.Tables.BannerRecord banner)
    {
        if (Periods.Date(banner.StartDate) is { } start && Periods.Date(banner.EndDate) is { } end && Periods.Date(banner.EventEndDate) is { } eventEnd)
            SetDate(start, end, eventEnd);
        (Order, ActiveFg, ImageId) = ((int)banner.Priority, (int)banner.ActiveFG, banner.BannerImageId);
        if (Periods.Date(banner.Text1Condition) is { } one && Periods.Date(banner.Text2Condition) is { } two)
            SetupDateText(banner.TextRouleId, one, banner.TextRouleId2, two);
        var type = banner.TransitionType.ToString(CultureInfo.InvariantCulture);
        LeadTo(type, banner.TransitionScenes01, banner.TransitionScenes02, banner.Params01, banner.Params02);
    }

    // DateTime.MinValue means none.
    public DateTime StartDate { get; private set; }
    public DateTime EndDate { get; private set; }
    public DateTime EventEndDate { get; private set; }
    /// <summary>The banner's position: the lowest number comes first.</summary>
    public int Order { get; protected set; } = 1;
    /// <summary>Bundle and name of the picture, separated by a comma.</summary>
    public string ImageId { get; protected set; } = "";
    public string DateText { get; protected set; } = "";
    /// <summary>The fighter grade from which it may be followed.</summary>
    public int ActiveFg { get; protected set; }
    public TransitionHelper.TransitionType TransitionType { get; private set; }
    public MenuTransitionData? MenuTransitionData { get; private set; }
    /// <summary>Whether the banner leads to an event's scene.</summary>
    public bool IsEventBanner { get; private set; }
    public string Url { get; private set; } = "";

    /// <summary>The event is over, but its tokens can still be exchanged.</summary>
    public virtual bool IsInRewardPeriod => IsEventBanner && EventEndDate != DateTime.MinValue && Director.CurrentTime >= EventEndDate;

    public void SetDate(DateTime start, DateTime end, DateTime eventEnd) => (StartDate, EndDate, EventEndDate) = (start, end, eventEnd);

    /// <summary>Sets the text with the date. After an event's end the second text and date apply, if there are any.</summary>
    protected virtual void SetupDateText(string text1, DateTime date1, string text2, DateTime date2)
    {
        var (text, date) = date2 != DateTime.MinValue && EventEndDate <= Director.CurrentTime ? (text2, date2) : (text1, date1);
        DateText = date == DateTime.MinValue ? GameData.GetLocalizedText(text) : GameData.GetLocalizedText(text, date);
    }

    private void LeadTo(string type, string scene1, string scene2, string param1, string param2)
    {
        TransitionType = type switch
        {
            "1" => TransitionHelper.TransitionType.Transition,
            "2" => TransitionHelper.TransitionType.URL,
            _ => TransitionHelper.TransitionType.None,
        };
        if (TransitionType == TransitionHelper.TransitionType.URL) Url = param1;
        if (TransitionType != TransitionHelper.TransitionType.Transition) return;
        MenuTransitionData = TransitionHelper.CreateMenuTransitionData(scene1, scene2, param1, param2);
        IsEventBanner = MenuTransitionData != null && Events.Contains(MenuTransitionData.MenuScene);
        if (!IsInRewardPeriod) return;
        var category = long.TryParse(param1, out var id) ? EventHelper.GetEventCategoryId($"{MenuTransitionData!.MenuScene}", id) : FirstCategory;
        MenuTransitionData = new(new Parcel(new ItemExchangeParcel(category)));
    }

    private static DateTime DateOf(string text) => Periods.Date(text) ?? DateTime.MinValue;
}
