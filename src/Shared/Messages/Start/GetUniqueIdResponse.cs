namespace Nexa;

public sealed class GetUniqueIdResponse : SuccessResponse
{
    public string? Uuid { get; set; }
}
