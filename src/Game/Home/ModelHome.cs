using Client.DataModel.Tables;
using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Shared by the home field and the tabs over it. Each visit has a new one.</summary>
public sealed partial class ModelHome : ModelMenuBase
{
    /// <summary>The screens over home, as named by links in the tables.</summary>
    public enum HomeSubScene { None, Mission, Present, CharacterFight, RewardList }

    private static readonly Dictionary<MenuScenes, HomeTopScene> Tabs = new()
    {
        [MenuScenes.Home] = HomeTopScene.Home,
        [MenuScenes.FightReception] = HomeTopScene.Fight,
        [MenuScenes.CardMenu] = HomeTopScene.Card,
        [MenuScenes.OpenPack] = HomeTopScene.Shop,
    };

    public CharacterFightDeckRecord? CpuDeck { get; private set; }
    /// <summary>The field's character speaks in the next frame.</summary>
    public bool ShouldTalk { get; set; }
    /// <summary>The animators that move each tab's elements in and out.</summary>
    public Dictionary<HomeTopScene, Animator> TopUIAnimators { get; } = [];
    public string RecommendedQuestName { get; private set; } = "";
    public IReadOnlyList<ModelItemExchangeBanner> ModelItemExchangeBannerList =>
        [.. Rows(BannerCategory.ItemExchange).Select(row => new ModelItemExchangeBanner(row))];
    public IReadOnlyList<ModelGachaBanner> ModelGachaBannerList => [.. Rows(BannerCategory.Gacha).Select(row => new ModelGachaBanner(row))];
    public bool IsShowInformationBadge => HomeBoard.Current.HasNews;
    public HomeReader Reader { get; } = new();
    /// <summary>False: the camera jumps once instead of flying.</summary>
    public bool DoTransitionAnimation { get; set; } = true;
    /// <summary>Where the field goes next, with what the tab should open.</summary>
    public Parcel? HomeTopParcel { get; set; }
    /// <summary>The field still has to go there: the camera hasn't begun to move.</summary>
    public bool HomeTransitionTrigger { get; set; }
    /// <summary>The current tab.</summary>
    public HomeTopScene CurrentTopScene { get; set; } = HomeTopScene.Home;

    /// <summary>None for a scene without a tab.</summary>
    public static HomeTopScene MenuScenesToTopScene(MenuScenes scene) => Tabs.GetValueOrDefault(scene);

    public static MenuScenes SceneOf(HomeTopScene tab) => Tabs.FirstOrDefault(pair => pair.Value == tab).Key;

    /// <summary>The tab that a parcel's contents belong to; null if they belong to another screen.</summary>
    public static MenuScenes? SceneOf(object? parcel) => parcel switch
    {
        Parcels.HomeTopParcel => MenuScenes.Home,
        FightTopParcel => MenuScenes.FightReception,
        CardTopParcel => MenuScenes.CardMenu,
        ShopTopParcel => MenuScenes.OpenPack,
        MyRoomParcel => MenuScenes.MyRoom,
        _ => null,
    };

    /// <summary>A parcel that leads to that tab, or to the first one if there is none.</summary>
    public static object ParcelOf(HomeTopScene tab) => tab switch
    {
        HomeTopScene.Fight => new FightTopParcel((RankFightParcel?)null),
        HomeTopScene.Card => new CardTopParcel(),
        HomeTopScene.Shop => new ShopTopParcel(),
        _ => new HomeTopParcel(),
    };

    public void SetCpuDeck(CharacterFightDeckRecord? deck) => CpuDeck = deck;
    public void SetRecommendedQuestName(string name) => RecommendedQuestName = name;
    public void SetShowInformationBadge(bool value) => HomeBoard.Current.HasNews = value;

    /// <summary>Sends the field to a tab: it notices in the next frame, whatever lies over it.</summary>
    public void GoToTab(Parcel parcel) => (HomeTopParcel, HomeTransitionTrigger) = (parcel, true);

    public SceneObject? GetPrefab(string type, long id) => id < 1 || type == "" ? null : GetPrefab(KeyOf(type, id));

    /// <summary>Adds a template. If the key is taken, the old one stays.</summary>
    public void AddPrefab(SceneObject? template, string type, long id)
    {
        if (template != null && id > 0 && type != "" && !ContainsPrefab(KeyOf(type, id))) AddPrefab(template, KeyOf(type, id));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Reader.End();
        (CpuDeck, RecommendedQuestName, HomeTopParcel) = (null, "", null);
        TopUIAnimators.Clear();
    }

    private static GetBannerListResponse.BannerListParam[] Rows(BannerCategory category) => HomeBoard.Current.Banners.GetValueOrDefault(category) ?? [];

    private static string KeyOf(string type, long id) => $"{id}_{type}";
}
