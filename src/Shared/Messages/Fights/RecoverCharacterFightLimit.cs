using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Enough_Gem, Not_Zero_Fight_Limit)]
public sealed record RecoverCharacterFightLimitRequest(long CharacterFightId) : HttpRequest<RecoverCharacterFightLimitResponse>;

public sealed class RecoverCharacterFightLimitResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public UserCharacterFightListParam[] UserCharacterFightList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserCharacterFightListParam : CharacterFightRow;
}
