namespace Nexa;

/// <summary>The entry is free (0), or paid with gems (1) or with a ticket (2).</summary>
public sealed record JoinShopTournamentRequest(long ShopTournamentId, int ShopTournamentJoinType) : HttpRequest<JoinShopTournamentResponse>;

public sealed class JoinShopTournamentResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
