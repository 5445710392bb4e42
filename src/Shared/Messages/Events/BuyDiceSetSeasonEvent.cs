using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Condition_Buy_Dice_Set)]
[RefusesSilently(Not_Enough_Gem, Already_Finished_Season_Event)]
public sealed record BuyDiceSetSeasonEventRequest(long SeasonEventId) : HttpRequest<BuyDiceSetSeasonEventResponse>;

public sealed class BuyDiceSetSeasonEventResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
