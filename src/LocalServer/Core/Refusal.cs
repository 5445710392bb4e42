namespace Sixfold.LocalServer;

/// <summary>Ends a call: nothing of it stays, and the client learns the code.</summary>
internal sealed class Refusal(ErrorCode code, string reason = "") : Exception(reason)
{
    public ErrorCode Code => code;
}
