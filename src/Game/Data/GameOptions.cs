using Client.Scripts;

namespace Client.DataModel;

/// <summary>The player's settings. All are on until the player switches them off.</summary>
public static class GameOptions
{
    public const string PrefsKey = "Config.Options";
    public const string KeyOfAutoCounterBlast = "Fight.AutoCounterBlast";
    public const string KeyOfAutoCounterCharge = "Fight.AutoCounterCharge";
    public const string KeyOfAutoSoulBlast = "Fight.AutoSoulBlast";
    public const string KeyOfCameraProjection = "Fight.CameraProjection";
    public const string KeyOfFastAuto = "Fight.FastAuto";
    public const string KeyOfStaminaNotification = "Notification.Stamina";

    private static readonly StoredObject Stored = new(() => PrefsKey, "オプション");

    /// <summary>The cards for a cost are chosen automatically.</summary>
    public static bool AutoCounterBlastEnabled { get => IsOn(KeyOfAutoCounterBlast); set => Switch(KeyOfAutoCounterBlast, value); }
    public static bool AutoCounterChargeEnabled { get => IsOn(KeyOfAutoCounterCharge); set => Switch(KeyOfAutoCounterCharge, value); }
    public static bool AutoSoulBlastEnabled { get => IsOn(KeyOfAutoSoulBlast); set => Switch(KeyOfAutoSoulBlast, value); }
    /// <summary>The fight is shown in perspective.</summary>
    public static bool CameraProjection { get => IsOn(KeyOfCameraProjection); set => Switch(KeyOfCameraProjection, value); }
    public static bool StaminaNotificationEnabled { get => IsOn(KeyOfStaminaNotification); set => Switch(KeyOfStaminaNotification, value); }

    /// <summary>The last speed of fights played by the computer: normal until the player chooses the fast one.</summary>
    public static bool FastAuto { get => GetValue(KeyOfFastAuto, false); set => SetValue(KeyOfFastAuto, value); }

    public static void SetStaminaNotificationEnableAndApply(bool enable)
    {
        StaminaNotificationEnabled = enable;
        Notifications.UpdateStamina();
    }

    public static JsonMap GetJson() => Stored.Map;

    /// <summary>An option that has been read is saved with the next change, so that the stored text shows all options in use.</summary>
    public static T GetValue<T>(string key, T otherwise)
    {
        Stored.Map.TryAdd(key, Json.From(otherwise));
        return Stored.Get(key, otherwise);
    }

    public static void SetValue<T>(string key, T value) => Stored.Set(key, value);

    private static bool IsOn(string key) => GetValue(key, true);

    private static void Switch(string key, bool value)
    {
        if (IsOn(key) != value) SetValue(key, value);
    }
}
