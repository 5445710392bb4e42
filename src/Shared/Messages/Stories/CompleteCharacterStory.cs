using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Condition_Season_Event_Story)]
[RefusesSilently(Already_Finished_Season_Event)]
public sealed record CompleteCharacterStoryRequest(long CharacterStoryId) : HttpRequest<CompleteCharacterStoryResponse>;

public sealed class CompleteCharacterStoryResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public CharacterStoryListParam[] CharacterStoryList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class CharacterStoryListParam : CharacterStoryRow;
}
