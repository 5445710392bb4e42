namespace Sixfold.Engine;

/// <summary>What the game may know about the machine, and the little it may do there.</summary>
public static class Device
{
    public static bool Debug { get; set; }
    public static bool Online { get; set; } = true;
    public static string Version { get; set; } = "1.0";
    /// <summary>The window program keeps it in step with the desktop's.</summary>
    public static string Clipboard { get; set; } = "";

    /// <summary>How the host reads its battery. Without a window the answer is always the same, so that pictures repeat.</summary>
    public static Func<(BatteryStatus Status, float Level)> Power { get; set; } = static () => (BatteryStatus.Discharging, 0.8f);
    /// <summary>Also unknown if there is no battery.</summary>
    public static BatteryStatus Battery => Power().Status;
    /// <summary>0 to 1.</summary>
    public static float BatteryLevel => Power().Level;
    public const string Model = "desktop";

    /// <summary>How the host opens an address; without a window there is none, and nothing opens.</summary>
    public static Action<string>? Opener { get; set; }

    /// <summary>Opens a web page. Anything but http and https is refused.</summary>
    public static bool OpenUrl(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
        {
            Log.Warn($"Not a web address: {url}");
            return false;
        }

        Opener?.Invoke(uri.AbsoluteUri);
        return true;
    }
}

public enum BatteryStatus
{
    Unknown,
    Charging,
    Discharging,
    NotCharging,
    Full,
}
