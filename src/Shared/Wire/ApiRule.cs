using System.Reflection;

namespace Nexa;

/// <summary>How a request deals with refusals. A code in neither list shows a dialog, and the call is sent again, forever.</summary>
/// <param name="Call">The server's name for it.</param>
/// <param name="Key">The key under which the client keeps the answer.</param>
/// <param name="Told">These show a dialog, then the call ends.</param>
/// <param name="Hidden">These end the call silently: the screen shows it in its own way.</param>
public sealed record ApiRule(string Call, string Key, ErrorCode[] Told, ErrorCode[] Hidden)
{
    public ErrorCode[] Exit { get; } = [.. Told, .. Hidden];

    /// <summary>The rule given by the request's attributes.</summary>
    public static ApiRule Of(string call)
    {
        var request = Calls.Requests[call];
        return new(
            call, request.GetCustomAttribute<KeptAsAttribute>()?.Key ?? call,
            request.GetCustomAttribute<RefusesAttribute>()?.Codes ?? [], request.GetCustomAttribute<RefusesSilentlyAttribute>()?.Codes ?? []);
    }
}

/// <summary>The server may refuse the call with these codes: a dialog reports it, then the call ends.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RefusesAttribute(params ErrorCode[] codes) : Attribute
{
    public ErrorCode[] Codes => codes;
}

/// <summary>With these codes, too, but without a dialog: the screen shows it in its own way.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RefusesSilentlyAttribute(params ErrorCode[] codes) : Attribute
{
    public ErrorCode[] Codes => codes;
}

/// <summary>The answer is kept under the key of another call, whose answer it replaces.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class KeptAsAttribute(string key) : Attribute
{
    public string Key => key;
}
