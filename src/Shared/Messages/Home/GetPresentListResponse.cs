namespace Nexa;

public sealed class GetPresentListResponse : SuccessResponse
{
    public UserPresentListParam[] UserPresentList { get; set; }

    public sealed class UserPresentListParam : PresentRow;
}
