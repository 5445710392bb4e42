namespace Nexa;

/// <summary>The invitations alone, for a player who is already at home.</summary>
public sealed record GetInviteRoomFightListRequest : HttpRequest<GetInviteRoomFightListResponse>;

public sealed class GetInviteRoomFightListResponse : SuccessResponse
{
    public SyncHomeResponse.InviteRoomFightListParam[] InviteRoomFightList { get; set; }
}
