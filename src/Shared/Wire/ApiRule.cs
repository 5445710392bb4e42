using System.Reflection;

namespace Nexa;

/// <summary>What a request does with refusals. A code in neither list shows a dialog and is sent again, without end.</summary>
/// <param name="Call">The server's name for it.</param>
/// <param name="Key">Under which the client keeps the answer.</param>
/// <param name="Told">A dialog, then the call ends.</param>
/// <param name="Hidden">The call ends silently: the screen tells it in its own way.</param>
public sealed record ApiRule(string Call, string Key, ErrorCode[] Told, ErrorCode[] Hidden)
{
    public ErrorCode[] Exit { get; } = [.. Told, .. Hidden];

    /// <summary>The rule that the marks on the request make.</summary>
    public static ApiRule Of(string call)
    {
        var request = Calls.Requests[call];
        return new(
            call, request.GetCustomAttribute<KeptAsAttribute>()?.Key ?? call,
            request.GetCustomAttribute<RefusesAttribute>()?.Codes ?? [], request.GetCustomAttribute<RefusesSilentlyAttribute>()?.Codes ?? []);
    }
}

/// <summary>The server may refuse the call with these: a dialog tells it, then the call ends.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RefusesAttribute(params ErrorCode[] codes) : Attribute
{
    public ErrorCode[] Codes => codes;
}

/// <summary>With these, too, and no dialog comes: the screen tells it in its own way.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RefusesSilentlyAttribute(params ErrorCode[] codes) : Attribute
{
    public ErrorCode[] Codes => codes;
}

/// <summary>The answer lies under the key of another call, whose place it takes.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class KeptAsAttribute(string key) : Attribute
{
    public string Key => key;
}
