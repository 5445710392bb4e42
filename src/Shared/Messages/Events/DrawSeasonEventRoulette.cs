using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Gem, Not_Join_Season_Event, Unable_Season_Event_Roulette)]
[RefusesSilently(Already_Finished_Season_Event)]
public sealed record DrawSeasonEventRouletteRequest(long SeasonEventId, bool IsFixedFever) : HttpRequest<DrawSeasonEventRouletteResponse>;

public sealed class DrawSeasonEventRouletteResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public int FeverState { get; set; }
    public int FeverRate { get; set; }
    public long Spot { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
}
