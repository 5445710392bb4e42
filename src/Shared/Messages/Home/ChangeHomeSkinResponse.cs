namespace Nexa;

public sealed class ChangeHomeSkinResponse : SuccessResponse
{
    public long HomeSkinId { get; set; }
}
