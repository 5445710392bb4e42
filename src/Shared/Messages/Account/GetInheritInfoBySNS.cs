using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(User_Not_Found, Not_Exist_Valid_Inherit_Info)]
public sealed record GetInheritInfoBySNSRequest(int InheritSNSType, string? InheritCode, string? Uuid, int Platform) : HttpRequest<GetInheritInfoBySNSResponse>;

public sealed class GetInheritInfoBySNSResponse : SuccessResponse
{
    public long UserId { get; set; }
    public string? Name { get; set; }
    public int Rank { get; set; }
    public int Fg { get; set; }
}
