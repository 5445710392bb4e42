using static Nexa.ErrorCode;

namespace Nexa;

[RefusesSilently(Maintenance, Account_Lock, Need_Application_Update)]
public sealed record LaunchRequest(string? Uuid, int Platform) : HttpRequest<LaunchResponse>;

public sealed class LaunchResponse : SuccessResponse
{
    public string? AssetVersionAtBoot { get; set; }
    /// <summary>A different date than before makes the player agree again.</summary>
    public DateTime UpdateTermsOfServiceDate { get; set; }
    /// <summary>The fight that is still open; empty for none.</summary>
    public string? FightSessionId { get; set; }
    /// <summary>Whether the other player has won that fight in the meantime.</summary>
    public bool IsFightLost { get; set; }
}
