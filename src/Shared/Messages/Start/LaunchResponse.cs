namespace Nexa;

public sealed class LaunchResponse : SuccessResponse
{
    public string? AssetVersionAtBoot { get; set; }
    /// <summary>Another one asks for the agreement again.</summary>
    public DateTime UpdateTermsOfServiceDate { get; set; }
    /// <summary>The fight that is still open; empty for none.</summary>
    public string? FightSessionId { get; set; }
}
