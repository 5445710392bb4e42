namespace Nexa;

/// <summary>What every answer of the server carries besides its own data.</summary>
public abstract class HttpResponse
{
    public Version? Version { get; set; }
    public Version? SupportedVersion { get; set; }
    public ErrorCode ResultCode { get; set; }
    public DateTime ServerTime { get; set; }
    public string? AssetVersion { get; set; }
    public string? SessionId { get; set; }
    public JsonMap? Result { get; set; }
    public string? Error { get; set; }
    public IReadOnlyDictionary<string, string> Headers { get; set; } = new Dictionary<string, string>();
    /// <summary>The text for the title screen, set during maintenance only.</summary>
    public string? ErrorMessage { get; set; }

    public bool isError => this is ErrorResponse;
    public string Status => Headers["STATUS"];
    public string CacheControl => Headers["CACHE-CONTROL"];
    public string ContentType => Headers["CONTENT-TYPE"];
    public string Expires => Headers["EXPIRES"];
    public string ContentLength => Headers["CONTENT-LENGTH"];
}

/// <summary>A transfer that brought no answer.</summary>
public sealed class ErrorResponse : HttpResponse
{
    public ErrorResponse(IReadOnlyDictionary<string, string> headers, string? error) => (Headers, Error) = (headers, error);
}
