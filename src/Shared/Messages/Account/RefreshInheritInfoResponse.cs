namespace Nexa;

public sealed class RefreshInheritInfoResponse : SuccessResponse
{
    public string? InheritId { get; set; }
    public string? InheritPassword { get; set; }
}
