namespace Nexa;

public sealed record LinkSNSRequest(int InheritSNSType, string? InheritCode) : HttpRequest<LinkSNSResponse>;

public sealed class LinkSNSResponse : SuccessResponse
{
    public LinkSNSInfoesParam[] LinkSNSInfoes { get; set; }

    public sealed class LinkSNSInfoesParam : LinkRow;
}
