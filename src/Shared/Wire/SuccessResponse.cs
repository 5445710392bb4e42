namespace Nexa;

/// <summary>
/// The answer to a call. Its class is the contract: the properties of the derived class are the keys of <c>Result</c>,
/// an array has to be there, everything else may be missing. See the README of <c>Messages</c>.
/// </summary>
public class SuccessResponse : HttpResponse
{
    /// <summary>Fails when anything about the text is wrong. A refusal isn't a failure: then only the envelope is read.</summary>
    public static T Read<T>(WebAnswer answer) where T : SuccessResponse, new()
    {
        var response = new T { Headers = answer.Headers };
        response.ReadEnvelope(parse(answer));
        if (response.ResultCode == ErrorCode.None) MessageFields.Read(response, response.Result);
        return response;
    }

    /// <summary>The inner envelope, whether it comes as a text, enciphered or not, or as an object.</summary>
    public static JsonMap parse(WebAnswer answer)
    {
        var param = JsonExtention.ToJson(answer.Text)?["Param"];
        if (param is string text) param = JsonExtention.ToJson(answer.Cipher.decrypto(text));
        return param as JsonMap ?? throw new InternalServerErrorException("invalid result format");
    }

    /// <summary>Fails if an entry that the client keeps is missing or isn't whole.</summary>
    public void CheckKept()
    {
        foreach (var field in MessageFields.Of(GetType()))
        {
            if (field.PropertyType.IsSubclassOf(typeof(KeptRow)))
                (field.GetValue(this) as Row ?? throw new InvalidCastException($"{GetType().Name}.{field.Name} is missing")).Check();
            else if (field.GetValue(this) is KeptRow[] rows) Array.ForEach(rows, row => row.Check());
        }
    }

    private void ReadEnvelope(JsonMap envelope)
    {
        Version = StringExtensions.ToVersion(envelope.Get<string>("Version"));
        SupportedVersion = StringExtensions.ToVersion(envelope.Get<string>("Supported"));
        ResultCode = envelope.Get<ErrorCode>("ResultCode");
        ServerTime = envelope.Get<DateTime>("ServerTime");
        AssetVersion = envelope.Get<string?>("AssetVersion");
        SessionId = envelope.Get<string?>("SessionId");
        Result = envelope.Get<JsonMap?>("Result");
        if (ResultCode == ErrorCode.Maintenance) ErrorMessage = envelope.Get<JsonMap?>("Errors")?.GetValueOrDefault("Message")?.ToString() ?? "";
    }
}
