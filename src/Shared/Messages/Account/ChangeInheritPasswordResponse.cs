namespace Nexa;

public sealed class ChangeInheritPasswordResponse : SuccessResponse
{
    public string? InheritPassword { get; set; }
}
