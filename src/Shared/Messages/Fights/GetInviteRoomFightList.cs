namespace Nexa;

/// <summary>The invitations alone, for a player who stands at home already.</summary>
public sealed record GetInviteRoomFightListRequest : HttpRequest<GetInviteRoomFightListResponse>;

public sealed class GetInviteRoomFightListResponse : SuccessResponse
{
    public SyncHomeResponse.InviteRoomFightListParam[] InviteRoomFightList { get; set; }
}
