namespace Client.DataModel;

/// <summary>
/// Names under which answers of the server are kept. The compiler writes one for each call, <c>ApiKeyOfUseItem</c> for <see cref="Nexa.UseItemRequest"/>;
/// these belong to none.
/// </summary>
public sealed partial class GameData
{
    public const string ApiKeyOfPostGood = "PostGood";
    public const string ApiKeyOfGetElementalEventInfo = "GetElementalEventInfo";
    public const string ApiKeyOfCompleteElementalEventStory = "CompleteElementalEventStory";
    // Nobody makes these calls any more.
    public const string ApiKeyOfBuyGemBegin = "BuyGemBegin";
    public const string ApiKeyOfBuyGemCheck = "BuyGemCheck";
    public const string ApiKeyOfSendFriendCoin = "SendFriendCoin";
}
