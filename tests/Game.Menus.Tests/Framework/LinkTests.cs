using Client.Scenes.Adventure;
using Client.Scenes.Parcels;

namespace Sixfold.Game.Menus.Tests;

public class LinkTests
{
    [Theory]
    [InlineData("Home", "Mission", "", "Home MissionParcel")]
    [InlineData("1", "2", "", "Home PresentParcel")]
    [InlineData("Home", "RewardList", "", "Home")]
    [InlineData("Fight", "Ranking", "", "Home RankingParcel")]
    [InlineData("Card", "CardList", "", "CardMenu CardListParcel")]
    [InlineData("Card", "Organize", "", "Home")]
    [InlineData("Shop", "ItemExchange", "x", "Home ItemExchangeParcel 1")]
    [InlineData("", "Profile", "", "Home ProfileParcel anywhere")]
    [InlineData("", "Information", "12", "Home InformationParcel 12")]
    [InlineData("", "GemShop", "x", "Home GemDialogParcel 0")]
    [InlineData("MenuScene", "ClanEvent", "x", "ClanEvent ClanEventParcel 0")]
    [InlineData("MenuScene", "SeasonEvent", "5", "SeasonEvent SeasonEventParcel 5")]
    [InlineData("MenuScene", "Friend", "", "Home FriendParcel")]
    [InlineData("MenuScene", "ShopTournament", "", "ShopTournament")]
    [InlineData("Elsewhere", "Friends", "", "nowhere")]
    public void A_link_leads_where_its_words_say(string scene1, string scene2, string param, string target) =>
        Assert.Equal(target, Read(TransitionHelper.CreateMenuTransitionData(scene1, scene2, param, "")));

    [Fact]
    public void A_jumps_parcel_decides_where_it_leads() =>
        Assert.Equal("Adventure AdventureKizunaData", Read(new(MenuScenes.Story, new(new AdventureKizunaData(10101, 0, null, 0, false)))));

    private static string Read(MenuTransitionData? to)
    {
        if (to == null) return "nowhere";
        var contents = to.Parcel?.Contents;
        object? number = contents switch
        {
            ItemExchangeParcel p => p.DefaultCategoryId,
            InformationParcel p => p.DefaultShowInfoId,
            GemDialogParcel p => p.DefaultShowItemId,
            ClanEventParcel p => p.ClanEventId,
            SeasonEventParcel p => p.SeasonEventId,
            _ => null,
        };
        return string.Join(' ', new[] { $"{to.MenuScene}", contents?.GetType().Name, $"{number}", to.IgnoreMenuScene ? "anywhere" : "" }.Where(word => !string.IsNullOrEmpty(word)));
    }
}
