using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Reads the links of banners and tables: two words that name a place, and a number for it.</summary>
public static class TransitionHelper
{
    /// <summary>What a banner does.</summary>
    public enum TransitionType { None, Transition, URL }

    /// <summary>The home scene's tabs, each with the words for what opens there.</summary>
    private static readonly Dictionary<ModelMenuBase.HomeTopScene, Type> Tabs = new()
    {
        [ModelMenuBase.HomeTopScene.Home] = typeof(ModelHome.HomeSubScene),
        [ModelMenuBase.HomeTopScene.Fight] = typeof(ModelFightReception.FightSubScene),
        [ModelMenuBase.HomeTopScene.Card] = typeof(ModelCardMenu.CardSubScene),
        [ModelMenuBase.HomeTopScene.Shop] = typeof(ModelShop.ShopSubScene),
    };

    private static readonly Dictionary<Enum, Func<object>> TabScreens = new()
    {
        [ModelHome.HomeSubScene.Mission] = () => new MissionParcel(),
        [ModelHome.HomeSubScene.Present] = () => new PresentParcel(),
        [ModelHome.HomeSubScene.CharacterFight] = () => new CharacterFightParcel(),
        [ModelFightReception.FightSubScene.FriendFight] = () => new FriendFightParcel(),
        [ModelFightReception.FightSubScene.ShopTournament] = () => new ShopTournamentParcel(),
        [ModelFightReception.FightSubScene.RankFight] = () => new RankFightParcel(),
        [ModelFightReception.FightSubScene.SeasonReward] = () => new SeasonRewardParcel(),
        [ModelFightReception.FightSubScene.Ranking] = () => new RankingParcel(),
        [ModelCardMenu.CardSubScene.UserDeckBBS] = () => new DeckBBSParcel(LayerCardMenuDeckBBSTop.BBSMode.User, false),
        [ModelCardMenu.CardSubScene.RecommendedDeckBBS] = () => new DeckBBSParcel(LayerCardMenuDeckBBSTop.BBSMode.Recommended, false),
        [ModelCardMenu.CardSubScene.DeckSelect] = () => new DeckSelectParcel(DeckMode.Construction),
        [ModelCardMenu.CardSubScene.CardList] = () => new CardListParcel(),
    };

    /// <summary>Null for a link that leads nowhere.</summary>
    public static MenuTransitionData? CreateMenuTransitionData(string scene1, string scene2, string param1, string param2)
    {
        var number = long.TryParse(param1, out var given) ? given : (long?)null;
        if (Enum.TryParse<ModelMenuBase.HomeTopScene>(scene1, out var tab)) return To(OnTab(tab, scene2, number));
        if (Enum.TryParse<ModelMenuBase.MenuAdditiveScene>(scene2, out var screen)) return To(Anywhere(screen, number ?? 0));
        if (scene1 != "MenuScene" || !Enum.TryParse<MenuScenes>(scene2, out var scene)) return null;
        return Of(scene, number ?? 0) is { } parcel ? To(parcel) : new(scene, null);
    }

    /// <summary>Pages lead into the game with links such as <c>game:MenuScene/OpenPack</c>. Null for any other link.</summary>
    public static MenuTransitionData? Follow(string link)
    {
        const string Game = "game:";
        if (!link.StartsWith(Game, StringComparison.Ordinal) || link[Game.Length..].Split('/') is not [var scene, var screen, .. var rest]) return null;
        return CreateMenuTransitionData(scene, screen, rest.FirstOrDefault() ?? "", "");
    }

    private static MenuTransitionData To(object? contents) => new(contents == null ? null : new Parcel(contents));

    /// <summary>The parcel for a screen on a tab; null leads to the tab itself.</summary>
    private static object? OnTab(ModelMenuBase.HomeTopScene tab, string word, long? number)
    {
        if (!Tabs.TryGetValue(tab, out var words) || !Enum.TryParse(words, word, out var screen)) return null;
        if (screen is ModelShop.ShopSubScene.ItemExchange) return new ItemExchangeParcel(number is { } id ? EventHelper.GetEventCategoryId(word, id) : 1);
        return TabScreens.GetValueOrDefault((Enum)screen!)?.Invoke();
    }

    private static object? Anywhere(ModelMenuBase.MenuAdditiveScene screen, long number) => screen switch
    {
        ModelMenuBase.MenuAdditiveScene.Training => new TrainingParcel(),
        ModelMenuBase.MenuAdditiveScene.Challenge => new ChallengeParcel(),
        ModelMenuBase.MenuAdditiveScene.Profile => new ProfileParcel(),
        ModelMenuBase.MenuAdditiveScene.Friend => new FriendParcel(),
        ModelMenuBase.MenuAdditiveScene.ItemList => new ItemListParcel(),
        ModelMenuBase.MenuAdditiveScene.MaterialList => new MaterialListParcel(),
        ModelMenuBase.MenuAdditiveScene.Information => new InformationParcel(number),
        ModelMenuBase.MenuAdditiveScene.Help => new HelpParcel(0),
        ModelMenuBase.MenuAdditiveScene.Option => new OptionParcel(),
        ModelMenuBase.MenuAdditiveScene.DataLink => new DataLinkParcel(),
        ModelMenuBase.MenuAdditiveScene.RecoverStamina => new RecoverStaminaParcel(),
        ModelMenuBase.MenuAdditiveScene.GemShop => new GemDialogParcel(number),
        ModelMenuBase.MenuAdditiveScene.MenuListStoryAlbum => new MenuListStoryAlbumParcel(),
        _ => null,
    };

    private static object? Of(MenuScenes scene, long number) => scene switch
    {
        MenuScenes.Story => new StoryParcel(),
        MenuScenes.MyRoom => new MyRoomParcel(),
        MenuScenes.OpenPack => new OpenPackParcel(),
        MenuScenes.ClanEvent => new ClanEventParcel(number, null),
        MenuScenes.SeasonEvent => new SeasonEventParcel(number, null),
        MenuScenes.ElementalEvent => new ElementalEventParcel(number),
        _ => null,
    };
}
