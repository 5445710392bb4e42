namespace Nexa;

/// <summary>An answer as the server writes it. No key can be missing, whatever the handler left out.</summary>
public static class Envelope
{
    /// <summary>The header with the call's id: the same for all attempts to make one call.</summary>
    public const string CallIdHeader = "X-Call-Id";
    /// <summary>The header with the account that a new player starts with: one from <c>content/accounts</c>.</summary>
    public const string AccountHeader = "X-Account";
    /// <summary>The header with the columns of the caller's tables.</summary>
    public const string ColumnsHeader = "X-Columns";

    /// <param name="answer">The message, with version, asset version, session and code set.</param>
    /// <param name="now">For the envelope and for all dates that weren't set.</param>
    /// <param name="cipher">Null: plain.</param>
    public static string Write(SuccessResponse answer, DateTime now, CryptoObject? cipher = null)
    {
        var inner = new JsonMap
        {
            ["Version"] = (answer.Version ?? new(1, 0)).ToString(),
            ["Supported"] = (answer.SupportedVersion ?? new(1, 0)).ToString(),
            ["ResultCode"] = (long)answer.ResultCode,
            ["ServerTime"] = Json.From(now),
            ["AssetVersion"] = answer.AssetVersion ?? "",
            ["SessionId"] = answer.SessionId ?? "",
            ["Result"] = answer.ResultCode == ErrorCode.None ? MessageFields.Write(answer, now) : new JsonMap(),
        };
        if (answer.ResultCode == ErrorCode.Maintenance) inner["Errors"] = new JsonMap { ["Message"] = answer.ErrorMessage ?? "" };
        // A reader takes 5 for a whole number and refuses it as a double.
        return Json.Write(new JsonMap { ["Param"] = cipher == null ? inner : cipher.encrypto(Json.Write(inner, points: true)) }, points: true);
    }

    /// <summary>The same answer for a call that is repeated, perhaps a night later: only the time is new.</summary>
    public static string Again(string answer, DateTime now)
    {
        var text = (JsonMap)Json.Read(answer)!;
        ((JsonMap)text["Param"]!)["ServerTime"] = Json.From(now);
        return Json.Write(text, points: true);
    }
}
