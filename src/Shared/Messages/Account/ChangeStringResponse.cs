namespace Nexa;

public sealed class ChangeStringResponse : SuccessResponse
{
    public int ConfigKind { get; set; }
    public string? ConfigString { get; set; }
}
