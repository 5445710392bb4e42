namespace Nexa;

public sealed class DrawSeasonEventRouletteResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public int FeverState { get; set; }
    public int FeverRate { get; set; }
    public long Spot { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
