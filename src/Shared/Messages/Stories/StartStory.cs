using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Stamina)]
public sealed record StartStoryRequest(long StoryId) : HttpRequest<StartStoryResponse>;

public sealed class StartStoryResponse : SuccessResponse
{
    /// <summary>The episode played (not new) and those it has opened (new).</summary>
    public UserStoriesListParam[] UserStoriesList { get; set; }
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public int Stamina { get; set; }
    public int PresentCount { get; set; }
    public bool IsFirstClear { get; set; }
    public DateTime LastRecoveredTime { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }

    public sealed class UserStoriesListParam : StoryRow;
    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
}
