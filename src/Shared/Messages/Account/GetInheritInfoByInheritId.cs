namespace Nexa;

public sealed record GetInheritInfoByInheritIdRequest(
    string? InheritId, string? InheritPassword, string? Uuid, int Platform) : HttpRequest<GetInheritInfoByInheritIdResponse>;

public sealed class GetInheritInfoByInheritIdResponse : SuccessResponse
{
    public long UserId { get; set; }
    public string? Name { get; set; }
    public int Rank { get; set; }
    public int Fg { get; set; }
}
