namespace Nexa;

public sealed record ChangeInheritPasswordRequest(string? NewInheritPassword) : HttpRequest<ChangeInheritPasswordResponse>;

public sealed class ChangeInheritPasswordResponse : SuccessResponse
{
    public string? InheritPassword { get; set; }
}
