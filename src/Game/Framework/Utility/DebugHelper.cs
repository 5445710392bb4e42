namespace Plinth.Utility;

/// <summary>Messages for developers: they go out only when the program was started with --debug.</summary>
public static class DebugHelper
{
    public static bool IsDebugBuild => Device.Debug;
    public static bool IsReleaseBuild => !IsDebugBuild;

    public static void Log(string? message, EngineObject? context = null) => Write(Sixfold.Engine.Log.Info, message, context);
    public static void Warning(string? message, EngineObject? context = null) => Write(Sixfold.Engine.Log.Warn, message, context);
    public static void Error(string? message, EngineObject? context = null) => Write(Sixfold.Engine.Log.Error, message, context);

    private static void Write(Action<string> log, string? message, EngineObject? context)
    {
        if (IsDebugBuild && !(string.IsNullOrEmpty(message) && context == null)) log(context == null ? message! : $"[{context.Name}] {message}");
    }
}
