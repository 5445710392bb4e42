namespace Nexa;

public sealed class JoinShopTournamentResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
