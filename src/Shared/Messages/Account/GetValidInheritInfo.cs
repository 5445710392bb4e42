namespace Nexa;

public sealed record GetValidInheritInfoRequest : HttpRequest<GetValidInheritInfoResponse>;

public sealed class GetValidInheritInfoResponse : SuccessResponse
{
    public string? InheritId { get; set; }
    public string? InheritPassword { get; set; }
}
