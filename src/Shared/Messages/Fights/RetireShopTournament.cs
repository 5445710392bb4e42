namespace Nexa;

public sealed record RetireShopTournamentRequest(long ShopTournamentId) : HttpRequest<RetireShopTournamentResponse>;

public sealed class RetireShopTournamentResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public bool IsVictory { get; set; }
    public ShopTournamentRewardsParam[] ShopTournamentRewards { get; set; }
    public ShopTournamentPromotionPacksParam[] ShopTournamentPromotionPacks { get; set; }
    public bool IsFirstVictory { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class ShopTournamentRewardsParam : RewardRow;
    public sealed class ShopTournamentPromotionPacksParam : RewardRow;
}
