namespace Nexa;

public class LaunchResponse : SuccessResponse
{
    public string? AssetVersionAtBoot { get; set; }
}
