using System.Threading;
using Nexa;

namespace Sixfold.Game.Debug;

/// <summary>Writes a line for each call: its name, the server's code and the answer's size.</summary>
public sealed class CallLog(HttpMessageHandler server, TextWriter output) : DelegatingHandler(server)
{
    /// <summary>Appended to the name of the next call.</summary>
    public string Note { get; set; } = "";

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var name = $"{request.RequestUri!.Segments[^1]} {Note}".TrimEnd();
        Note = "";
        try
        {
            var reply = await base.SendAsync(request, stop);
            var text = await reply.Content.ReadAsStringAsync(stop);
            output.WriteLine($"{name,-28} {Code(text),3} {text.Length,7}");
            return reply;
        }
        catch (HttpRequestException e)
        {
            output.WriteLine($"{name,-28} {e.Message}");
            throw;
        }
    }

    private static string Code(string text)
    {
        try { return $"{JsonExtenstions.ToInt(SuccessResponse.parse(new(new Dictionary<string, string>(), text, Cipher.StaticContext)), "ResultCode")}"; }
        catch (Exception e) when (e is AzureException or FormatException or InvalidCastException or KeyNotFoundException) { return "?"; }
    }
}
