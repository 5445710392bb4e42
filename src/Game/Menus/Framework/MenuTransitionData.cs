using Client.Scenes.Adventure;
using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Where a menu wants to go. The parcel's contents decide the scene, whatever else was asked for.</summary>
public sealed class MenuTransitionData
{
    private static readonly Dictionary<Type, MenuScenes> Scenes = new()
    {
        [typeof(HomeTopParcel)] = MenuScenes.Home,
        [typeof(FightTopParcel)] = MenuScenes.Home,
        [typeof(CardTopParcel)] = MenuScenes.Home,
        [typeof(ShopTopParcel)] = MenuScenes.Home,
        [typeof(MenuListStoryAlbumParcel)] = MenuScenes.Home,
        [typeof(WayBackParcel)] = MenuScenes.Home,
        [typeof(DeckBBSParcel)] = MenuScenes.CardMenu,
        [typeof(CardListParcel)] = MenuScenes.CardMenu,
        [typeof(OrganizeParcel)] = MenuScenes.CardMenu,
        [typeof(ClanSelectParcel)] = MenuScenes.CardMenu,
        [typeof(StoryParcel)] = MenuScenes.Story,
        [typeof(MyRoomParcel)] = MenuScenes.MyRoom,
        [typeof(OpenPackParcel)] = MenuScenes.OpenPack,
        [typeof(SeasonEventParcel)] = MenuScenes.SeasonEvent,
        [typeof(ClanEventParcel)] = MenuScenes.ClanEvent,
        [typeof(ElementalEventParcel)] = MenuScenes.ElementalEvent,
        [typeof(AdventureKizunaData)] = MenuScenes.Adventure,
        [typeof(AdventureSeasonData)] = MenuScenes.Adventure,
        [typeof(AdventureClanData)] = MenuScenes.Adventure,
    };

    /// <summary>Parcels whose screens open over any scene.</summary>
    private static readonly HashSet<Type> Anywhere = [typeof(TrainingParcel), typeof(ChallengeParcel), typeof(ProfileParcel), typeof(ShpRewardParcel)];

    public MenuTransitionData(Parcel? parcel) => SetParcel_(parcel);

    public MenuTransitionData(MenuScenes scene, Parcel? parcel)
    {
        MenuScene = scene;
        SetParcel_(parcel);
    }

    public MenuScenes MenuScene { get; set; }
    public Parcel? Parcel { get; set; }
    public bool IgnoreMenuScene { get; set; }

    /// <summary>The parcel for the place. An event has to know which one it is, and where it leads back to.</summary>
    /// <param name="here">The scene that is left.</param>
    public Parcel? ParcelFrom(ModelMenuBase here)
    {
        EventParcel? parcel = MenuScene switch
        {
            MenuScenes.SeasonEvent => Parcel?.Open<SeasonEventParcel>() ?? new(EventHelper.GetCurrentHoldSeasonEventId(), null),
            MenuScenes.ClanEvent => Parcel?.Open<ClanEventParcel>() ?? new(EventHelper.GetCurrentHoldClanEventId(), null),
            MenuScenes.ElementalEvent => Parcel?.Open<ElementalEventParcel>() ?? new(EventHelper.GetCurrentHoldElementalEventId()),
            _ => null,
        };
        if (parcel == null) return Parcel;
        if (here is ModelHome home) parcel.SetMenuTransitionData(home.CurrentTopScene);
        else if (parcel is not SeasonEventParcel) parcel.SetMenuTransitionData(ModelMenuBase.HomeTopScene.Home);
        return new(parcel);
    }

    public void SetMenuScene_(MenuScenes scene) => (MenuScene, IgnoreMenuScene) = (scene, false);

    public void SetParcel_(Parcel? parcel)
    {
        Parcel = parcel;
        var contents = parcel?.Contents?.GetType();
        if (contents == null) return;
        if (Scenes.TryGetValue(contents, out var scene)) MenuScene = scene;
        IgnoreMenuScene |= Anywhere.Contains(contents);
    }
}
