using Sixfold.Engine;
using Sixfold.LocalServer;

namespace Sixfold.Desktop;

/// <summary>
/// The server that runs beside the game. It starts on its own thread while the window opens; the first calls wait for it.
/// A second window on the same folder talks to the first one's.
/// </summary>
internal sealed class BesideGame : DelegatingHandler
{
    private readonly Task<Uri> _address;
    private WebHost? _host;

    public BesideGame(string folder, string? account) : base(new HttpClientHandler()) => _address = Task.Run(() => Find(folder) ?? Start(folder, account));

    /// <summary>The game calls its server "localhost".</summary>
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        if (request.RequestUri is { Host: "localhost", IsDefaultPort: true } address) request.RequestUri = new(await _address, address.PathAndQuery);
        return await base.SendAsync(request, stop);
    }

    protected override void Dispose(bool disposing)
    {
        _host?.Dispose();
        base.Dispose(disposing);
    }

    private static Uri? Find(string folder) => new ServerFolder(folder).Address is { } text && Uri.TryCreate(text, UriKind.Absolute, out var address) && Answers(address) ? address : null;

    private Uri Start(string folder, string? account)
    {
        var server = LocalGame.Open(folder, () => DateTime.Now, account);
        try { _host = new(server, server.Port); }
        catch (IOException) { _host = new(server, 0); }
        var address = new Uri(server.Settings.Address);
        server.Port = address.Port;
        new ServerFolder(folder).Address = server.Settings.Address;
        // The first call takes much longer than the others: it shouldn't be the player's.
        Answers(address);
        return address;
    }

    /// <summary>Something else may have taken the port of a server that has gone.</summary>
    private static bool Answers(Uri address)
    {
        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(2) };
        try
        {
            using var form = new FormUrlEncodedContent([new("param", """{"Data":{"Platform":1}}""")]);
            return client.PostAsync(new Uri(address, "/api/GetDomain"), form).Result.Content.ReadAsStringAsync().Result.Contains("\"ServerDomain\"");
        }
        catch (AggregateException) { return false; }
    }
}
