using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Possession)]
[RefusesSilently(Already_Finished_Season_Event)]
public sealed record ExchangeSpecialDiceRequest(long SeasonEventId, long SeasonEventSpecialDiceId, int Count) : HttpRequest<ExchangeSpecialDiceResponse>;

public sealed class ExchangeSpecialDiceResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public SpecialDiceInfoListParam[] SpecialDiceInfoList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class SpecialDiceInfoListParam : SpecialDiceRow;
}
