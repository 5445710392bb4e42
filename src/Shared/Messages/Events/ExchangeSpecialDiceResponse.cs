namespace Nexa;

public sealed class ExchangeSpecialDiceResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public SpecialDiceInfoListParam[] SpecialDiceInfoList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class SpecialDiceInfoListParam : SpecialDiceRow;
}
