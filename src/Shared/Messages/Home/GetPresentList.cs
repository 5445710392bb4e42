namespace Nexa;

public sealed record GetPresentListRequest : HttpRequest<GetPresentListResponse>;

public sealed class GetPresentListResponse : SuccessResponse
{
    public UserPresentListParam[] UserPresentList { get; set; }

    public sealed class UserPresentListParam : PresentRow;
}
