namespace Sixfold.LocalServer;

/// <summary>Ends a call: none of its changes are kept, and the client gets the code.</summary>
internal sealed class Refusal(ErrorCode code, string reason = "") : Exception(reason)
{
    public ErrorCode Code => code;
}
