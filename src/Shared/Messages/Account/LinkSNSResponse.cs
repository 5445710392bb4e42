namespace Nexa;

public sealed class LinkSNSResponse : SuccessResponse
{
    public LinkSNSInfoesParam[] LinkSNSInfoes { get; set; }

    public sealed class LinkSNSInfoesParam : LinkRow;
}
