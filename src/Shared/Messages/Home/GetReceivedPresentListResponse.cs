namespace Nexa;

public sealed class GetReceivedPresentListResponse : SuccessResponse
{
    public ReceivePresentListParam[] ReceivePresentList { get; set; }

    public sealed class ReceivePresentListParam : ReceivedPresentRow;
}
