namespace Nexa;

public sealed class SendInviteRoomFightResponse : SuccessResponse;
