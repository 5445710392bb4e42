using static Nexa.ErrorCode;

namespace Nexa;

[RefusesSilently(Authentication_Failed)]
public sealed record GetLinkSNSInfoRequest : HttpRequest<GetLinkSNSInfoResponse>;

public sealed class GetLinkSNSInfoResponse : SuccessResponse
{
    public LinkSNSInfoesParam[] LinkSNSInfoes { get; set; }

    public sealed class LinkSNSInfoesParam : LinkRow;
}
