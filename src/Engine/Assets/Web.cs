namespace Sixfold.Engine;

/// <summary>What came back from a server. Error is null unless no answer came; then the code is 0.</summary>
public sealed record WebReply(int Code, IReadOnlyDictionary<string, string> Headers, byte[] Body, string? Error)
{
    public string Text => System.Text.Encoding.UTF8.GetString(Body);
}

/// <summary>Web requests through the host. Answers arrive at a frame's start, and so do failures: as a reply with an error.</summary>
public static class Web
{
    /// <summary>Films and bundles are fetched another way; other answers above this size would only fill the memory.</summary>
    private const int LargestAnswer = 32 * 1024 * 1024;

    /// <summary>Seconds that a slow network adds to each answer and each file.</summary>
    internal static readonly PerWorld<float> Delay = new(() => 0);

    public static AsyncOp<WebReply> Get(string url, IReadOnlyDictionary<string, string>? headers = null, float seconds = 15) =>
        Send(HttpMethod.Get, url, null, headers, seconds);

    public static AsyncOp<WebReply> Post(
        string url, IReadOnlyDictionary<string, string> form, IReadOnlyDictionary<string, string>? headers = null, float seconds = 15) =>
        Send(HttpMethod.Post, url, new FormUrlEncodedContent(form), headers, seconds);

    /// <summary>A form with one file.</summary>
    public static AsyncOp<WebReply> Upload(string url, IReadOnlyDictionary<string, string> form, string fileName, byte[] file, string? type, float seconds = 60)
    {
        var content = new MultipartFormDataContent();
        foreach (var (name, value) in form) content.Add(new StringContent(value), name);
        var part = new ByteArrayContent(file);
        if (type != null) part.Headers.ContentType = new(type);
        content.Add(part, "file", fileName);
        return Send(HttpMethod.Post, url, content, null, seconds);
    }

    public static AsyncOp<WebReply> Put(string url, byte[] data, IReadOnlyDictionary<string, string>? headers = null, float seconds = 15) =>
        Send(HttpMethod.Put, url, new ByteArrayContent(data), headers, seconds);

    private static AsyncOp<WebReply> Send(HttpMethod method, string url, HttpContent? content, IReadOnlyDictionary<string, string>? headers, float seconds)
    {
        var client = new HttpClient(Trouble.Network, false) { Timeout = TimeSpan.FromSeconds(seconds), MaxResponseContentBufferSize = LargestAnswer };
        return Late(seconds, Background.Run($"{method} {url}", async () =>
        {
            try
            {
                using var request = new HttpRequestMessage(method, url) { Content = content };
                foreach (var (name, value) in headers ?? new Dictionary<string, string>())
                {
                    if (request.Headers.TryAddWithoutValidation(name, value) || content == null) continue;
                    content.Headers.Remove(name);
                    content.Headers.TryAddWithoutValidation(name, value);
                }

                using var reply = await client.SendAsync(request);
                var told = reply.Headers.Concat(reply.Content.Headers)
                    .ToDictionary(h => h.Key, h => string.Join(", ", h.Value), StringComparer.OrdinalIgnoreCase);
                return new((int)reply.StatusCode, told, await reply.Content.ReadAsByteArrayAsync(), null);
            }
            catch (Exception e) when (e is HttpRequestException or IOException or OperationCanceledException
                or InvalidOperationException or UriFormatException or NotSupportedException)
            {
                return e is OperationCanceledException ? NoAnswer(seconds) : new WebReply(0, new Dictionary<string, string>(), [], e.Message);
            }
        }));
    }

    private static WebReply NoAnswer(float seconds) => new(0, new Dictionary<string, string>(), [], $"No answer within {seconds} s");

    /// <summary>Holds an answer back as a slow network would; the server has done its part all the same.</summary>
    private static AsyncOp<WebReply> Late(float patience, AsyncOp<WebReply> answer)
    {
        if (Delay.Value == 0) return answer;
        var (late, comes) = (new AsyncOp<WebReply>(), Delay.Value < patience);
        Clock.After(null, Math.Min(Delay.Value, patience), () => answer.Completed += _ => late.Finish(comes ? answer.Result! : NoAnswer(patience)));
        return late;
    }

    [ScriptWord("slow", "SECONDS|off|never: how long each answer and each file takes from now on")]
    private static System.Collections.IEnumerator Slow(ScriptPlayer p, ScriptLine line)
    {
        Delay.Value = line.Arg(0) switch { "off" => 0, "never" => float.PositiveInfinity, _ => line.Float(0) };
        yield break;
    }
}
