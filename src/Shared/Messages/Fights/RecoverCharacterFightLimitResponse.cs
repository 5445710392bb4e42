namespace Nexa;

public sealed class RecoverCharacterFightLimitResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public UserCharacterFightListParam[] UserCharacterFightList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserCharacterFightListParam : CharacterFightRow;
}
