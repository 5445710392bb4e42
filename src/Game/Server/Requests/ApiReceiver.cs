namespace Plinth.Process;

/// <summary>Runs server requests that outlive the screen that started them.</summary>
public sealed class ApiReceiver : Singleton<ApiReceiver>
{
    /// <summary>True from a fatal answer until the software reset has loaded the boot scene: no scene ticks.</summary>
    public static bool ProcessBlocking => NotBuilt.Answer(false);

    public static void Tick() => NotBuilt.Answer();
    public static void Reset() => NotBuilt.Answer();
}
