using Client.Scripts;

namespace Client.DataModel;

/// <summary>The player's settings. All are on until somebody switches them off.</summary>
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

    /// <summary>The cards of a cost are chosen for the player.</summary>
    public static bool AutoCounterBlastEnabled { get => IsOn(KeyOfAutoCounterBlast); set => Switch(KeyOfAutoCounterBlast, value); }
    public static bool AutoCounterChargeEnabled { get => IsOn(KeyOfAutoCounterCharge); set => Switch(KeyOfAutoCounterCharge, value); }
    public static bool AutoSoulBlastEnabled { get => IsOn(KeyOfAutoSoulBlast); set => Switch(KeyOfAutoSoulBlast, value); }
    /// <summary>The fight is seen in perspective.</summary>
    public static bool CameraProjection { get => IsOn(KeyOfCameraProjection); set => Switch(KeyOfCameraProjection, value); }
    public static bool StaminaNotificationEnabled { get => IsOn(KeyOfStaminaNotification); set => Switch(KeyOfStaminaNotification, value); }

    /// <summary>The speed that fights by the computer had last: the usual one until somebody wants more.</summary>
    public static bool FastAuto { get => GetValue(KeyOfFastAuto, false); set => SetValue(KeyOfFastAuto, value); }

    public static void SetStaminaNotificationEnableAndApply(bool enable)
    {
        StaminaNotificationEnabled = enable;
        Notifications.UpdateStamina();
    }

    public static JsonMap GetJson() => Stored.Map;

    /// <summary>An option that was asked for is written with the next change, so that the stored text shows all in use.</summary>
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
