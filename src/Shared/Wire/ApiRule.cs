namespace Nexa;

/// <summary>What a request does with refusals. Whatever stands in neither list shows a dialog and is sent again, without end.</summary>
/// <param name="Call">The server's name for it.</param>
/// <param name="Key">Under which the client keeps the answer.</param>
/// <param name="Told">A dialog, then the call ends.</param>
/// <param name="Hidden">The call ends silently: the screen tells it in its own way.</param>
public sealed record ApiRule(string Call, string Key, ErrorCode[] Told, ErrorCode[] Hidden)
{
    public ErrorCode[] Exit { get; } = [.. Told, .. Hidden];
}
