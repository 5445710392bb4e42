namespace Nexa;

public sealed class StartFightResponse : SuccessResponse
{
    public string? FightSessionId { get; set; }
    public long SeasonId { get; set; }
}
