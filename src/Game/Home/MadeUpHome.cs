using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Home as it appears when entered from elsewhere.</summary>
internal static class MadeUpHome
{
    [MadeUp("Home at home")] private static Parcel Home() => new(new HomeTopParcel());
    [MadeUp("Home at fights")] private static Parcel Fights() => new(new FightTopParcel((RankFightParcel?)null));
    [MadeUp("Home at cards")] private static Parcel Cards() => new(new CardTopParcel());
    [MadeUp("Home at the shop")] private static Parcel Shop() => new(new ShopTopParcel());
    [MadeUp("Home to missions")] private static Parcel Missions() => new(new MissionParcel());
    [MadeUp("Home to presents")] private static Parcel Presents() => new(new PresentParcel());
    [MadeUp("Home to rewards")] private static Parcel Rewards() => new(new ShpRewardParcel());
    [MadeUp("Home to fighters")] private static Parcel Fighters() => new(new CharacterFightParcel());
    [MadeUp("Home to fighters from the fair")] private static Parcel FightersOfFair() => new(new CharacterFightParcel { Event = MenuScenes.ClanEvent });
    [MadeUp("Home to the exchange")] private static Parcel Exchange() => new(new ItemExchangeParcel(1));
    [MadeUp("Home to lessons")] private static Parcel Lessons() => new(new TrainingParcel());
    [MadeUp("Home to challenges")] private static Parcel Challenges() => new(new ChallengeParcel());
    [MadeUp("Home to the profile")] private static Parcel Profile() => new(new ProfileParcel());
    [MadeUp("Home to friends")] private static Parcel Friends() => new(new FriendParcel());
    [MadeUp("Home to things")] private static Parcel Things() => new(new ItemListParcel());
    [MadeUp("Home to scraps")] private static Parcel Scraps() => new(new MaterialListParcel());
    [MadeUp("Home to news")] private static Parcel News() => new(new InformationParcel(0));
    [MadeUp("Home to the manual")] private static Parcel Manual() => new(new HelpParcel(0));
    [MadeUp("Home to options")] private static Parcel Options() => new(new OptionParcel());
    [MadeUp("Home to the gems")] private static Parcel Gems() => new(new GemDialogParcel(0));
    [MadeUp("Home to another device")] private static Parcel Device() => new(new DataLinkParcel());
    [MadeUp("Home to the album")] private static Parcel Album() => new(new MenuListStoryAlbumParcel());
}
