namespace Nexa;

public sealed class ChangeConfigResponse : SuccessResponse
{
    public int[] ConfigKind { get; set; }
    public long[] ConfigValue { get; set; }
}
