using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Exist_Master)]
[RefusesSilently(Already_Finished_Clan_Event)]
public sealed record CompleteClanEventStoryRequest(long ClanEventId, long ClanEventStoryId) : HttpRequest<CompleteClanEventStoryResponse>;

public sealed class CompleteClanEventStoryResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public ClanEventStoryListParam[] ClanEventStoryList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class ClanEventStoryListParam : ClanEventStoryRow;
}
