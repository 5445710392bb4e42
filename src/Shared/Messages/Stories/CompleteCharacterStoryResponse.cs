namespace Nexa;

public sealed class CompleteCharacterStoryResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public CharacterStoryListParam[] CharacterStoryList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class CharacterStoryListParam : CharacterStoryRow;
}
