using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Exist_Valid_Inherit_Info)]
public sealed record ReleaseLinkSNSRequest(int InheritSNSType, string? InheritCode) : HttpRequest<ReleaseLinkSNSResponse>;

public sealed class ReleaseLinkSNSResponse : SuccessResponse
{
    public LinkSNSInfoesParam[] LinkSNSInfoes { get; set; }

    public sealed class LinkSNSInfoesParam : LinkRow;
}
