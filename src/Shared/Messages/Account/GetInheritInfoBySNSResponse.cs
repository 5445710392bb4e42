namespace Nexa;

public sealed class GetInheritInfoBySNSResponse : SuccessResponse
{
    public long UserId { get; set; }
    public string? Name { get; set; }
    public int Rank { get; set; }
    public int Fg { get; set; }
}
