namespace Client.DataModel;

/// <summary>
/// Keys under which the server's answers are stored. The compiler generates one for each call, <c>ApiKeyOfUseItem</c> for <see cref="Nexa.UseItemRequest"/>;
/// the ones here belong to none.
/// </summary>
public sealed partial class GameData
{
    public const string ApiKeyOfPostGood = "PostGood";
    public const string ApiKeyOfGetElementalEventInfo = "GetElementalEventInfo";
    public const string ApiKeyOfCompleteElementalEventStory = "CompleteElementalEventStory";
    // These calls are no longer made.
    public const string ApiKeyOfBuyGemBegin = "BuyGemBegin";
    public const string ApiKeyOfBuyGemCheck = "BuyGemCheck";
    public const string ApiKeyOfSendFriendCoin = "SendFriendCoin";
}
