namespace Nexa;

public sealed class LaunchResponse : SuccessResponse
{
    public string? AssetVersionAtBoot { get; set; }
    public DateTime UpdateTermsOfServiceDate { get; set; }
    public string? FightSessionId { get; set; }
}
