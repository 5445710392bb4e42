namespace Nexa;

public sealed record GetReceivedPresentListRequest : HttpRequest<GetReceivedPresentListResponse>;

public sealed class GetReceivedPresentListResponse : SuccessResponse
{
    public ReceivePresentListParam[] ReceivePresentList { get; set; }

    public sealed class ReceivePresentListParam : ReceivedPresentRow;
}
