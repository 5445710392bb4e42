namespace Client.Scenes.Menus;

/// <summary>Where banners are shown.</summary>
public enum BannerCategory
{
    None = 0, Home = 10, ShopTournament = 11, ItemExchange = 12, Gacha = 13, LimitedSale = 14, Challenge = 15,
}
