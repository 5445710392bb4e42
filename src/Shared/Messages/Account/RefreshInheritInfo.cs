namespace Nexa;

public sealed record RefreshInheritInfoRequest(string? InheritPassword) : HttpRequest<RefreshInheritInfoResponse>;

public sealed class RefreshInheritInfoResponse : SuccessResponse
{
    public string? InheritId { get; set; }
    public string? InheritPassword { get; set; }
}
