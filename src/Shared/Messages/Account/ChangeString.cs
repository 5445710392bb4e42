using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Use_Word)]
public sealed record ChangeStringRequest(int ConfigKind, string? ConfigString) : HttpRequest<ChangeStringResponse>;

public sealed class ChangeStringResponse : SuccessResponse
{
    public int ConfigKind { get; set; }
    public string? ConfigString { get; set; }
}
