namespace Nexa;

public sealed class PostMyRoomGoodResponse : SuccessResponse
{
    public long FriendId { get; set; }
    public int GoodCount { get; set; }
}
