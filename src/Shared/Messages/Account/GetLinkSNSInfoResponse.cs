namespace Nexa;

public sealed class GetLinkSNSInfoResponse : SuccessResponse
{
    public LinkSNSInfoesParam[] LinkSNSInfoes { get; set; }

    public sealed class LinkSNSInfoesParam : LinkRow;
}
