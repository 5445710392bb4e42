using static Nexa.ErrorCode;

namespace Nexa;

[RefusesSilently(Maintenance, Account_Lock, Need_Application_Update)]
public sealed record GetUniqueIdRequest : HttpRequest<GetUniqueIdResponse>;

public sealed class GetUniqueIdResponse : SuccessResponse
{
    public string? Uuid { get; set; }
}
