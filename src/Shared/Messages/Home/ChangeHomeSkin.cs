namespace Nexa;

public sealed record ChangeHomeSkinRequest(long HomeSkinId) : HttpRequest<ChangeHomeSkinResponse>;

public sealed class ChangeHomeSkinResponse : SuccessResponse
{
    public long HomeSkinId { get; set; }
}
