using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Condition_Season_Event_Story)]
[RefusesSilently(Already_Finished_Season_Event)]
public sealed record CompleteSeasonEventStoryRequest(long SeasonEventId, long SeasonEventStoryId) : HttpRequest<CompleteSeasonEventStoryResponse>;

public sealed class CompleteSeasonEventStoryResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public SeasonEventStoryListParam[] SeasonEventStoryList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class SeasonEventStoryListParam : SeasonEventStoryRow;
}
