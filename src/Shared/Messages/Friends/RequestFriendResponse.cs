namespace Nexa;

public sealed class RequestFriendResponse : SuccessResponse;
