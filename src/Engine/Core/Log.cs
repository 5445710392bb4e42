namespace Sixfold.Engine;

public enum LogLevel { Info, Warn, Error }

/// <summary>Warn: content, files or peers are at fault. Error: our code is; it fails a test run.</summary>
public static class Log
{
    /// <summary>Where lines go. The window program prints them; tests collect them.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Written?.Invoke(LogLevel.Info, text);
    public static void Warn(string text) => Written?.Invoke(LogLevel.Warn, text);
    public static void Error(string text) => Written?.Invoke(LogLevel.Error, text);
}
