namespace Nexa;

public sealed record ChangeConfigRequest(int[] ConfigKind, long[] ConfigValue) : HttpRequest<ChangeConfigResponse>;

public sealed class ChangeConfigResponse : SuccessResponse
{
    public int[] ConfigKind { get; set; }
    public long[] ConfigValue { get; set; }
}
