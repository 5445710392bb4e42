namespace Client.Scripts;

/// <summary>Notifications of the device itself.</summary>
public sealed class Notifications : Singleton<Notifications>
{
    /// <summary>Plans the one for full stamina anew, or takes it back.</summary>
    public static void UpdateStamina() => NotBuilt.Answer();
    /// <summary>After a login.</summary>
    public static void SetupTags() => NotBuilt.Answer();
}
