namespace Nexa;

public sealed class ReleaseLinkSNSResponse : SuccessResponse
{
    public LinkSNSInfoesParam[] LinkSNSInfoes { get; set; }

    public sealed class LinkSNSInfoesParam : LinkRow;
}
