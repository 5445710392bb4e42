using Client.DataModel;
using Plinth.Process;
using Sixfold.Engine;
using Sixfold.LocalServer;

namespace Sixfold.Desktop;

/// <summary>
/// The server that runs beside the game. It starts on its own thread while the window opens; the first calls wait for it.
/// A second window on the same folder talks to the first one's, and starts its own when that has gone.
/// </summary>
internal sealed class BesideGame : DelegatingHandler
{
    private readonly Lock _lock = new();
    private readonly string _folder;
    private readonly string? _account;
    private Task<Uri>? _address;
    private WebHost? _host;
    private volatile GameServer? _server;
    private StoreLoss? _told;

    public BesideGame(string folder, string? account) : base(new HttpClientHandler())
    {
        (_folder, _account) = (folder, account);
        Find();
    }

    /// <summary>The game calls its server "localhost", or by the address that a former one has named.</summary>
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        if (request.RequestUri is not { IsLoopback: true } address) return await base.SendAsync(request, stop);
        var server = Find();
        try
        {
            request.RequestUri = new(await server, address.PathAndQuery);
            return await base.SendAsync(request, stop);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Warn($"The game's server doesn't answer: {e.Message}");
            Forget(server);
            throw;
        }
    }

    /// <summary>Asked each frame: a dialog tells the player what a damaged file has cost, as soon as dialogs can be shown.</summary>
    public void TellLoss()
    {
        if (_server?.Loss is not { } loss || ReferenceEquals(loss, _told) || SystemUI.NoticeLayer == null || GameData.DialogPresetTable == null) return;
        _told = loss;
        if (loss.Since is { } since) SystemUI.Dialog("STORE_DAMAGED", [$"{since:MMMM d, HH:mm}"], null);
        else SystemUI.Dialog("STORE_LOST");
    }

    protected override void Dispose(bool disposing)
    {
        _host?.Dispose();
        base.Dispose(disposing);
    }

    public Task<Uri> Find()
    {
        lock (_lock) return _address ??= Task.Run(Open);
    }

    /// <summary>The next call looks for a server anew. This one isn't repeated here: it may have been half done.</summary>
    private void Forget(Task<Uri> failed)
    {
        lock (_lock)
            if (_address == failed) _address = null;
    }

    private Uri Open() => new ServerFolder(_folder).Address is { } text && Uri.TryCreate(text, UriKind.Absolute, out var address) && Answers(address) ? address : Start();

    private Uri Start()
    {
        _host?.Dispose();
        var server = LocalGame.Open(_folder, () => DateTime.Now, _account);
        _server = server;
        try { _host = new(server, server.Port); }
        catch (IOException) { _host = new(server, 0); }
        var address = new Uri(server.Settings.Address);
        server.Port = address.Port;
        new ServerFolder(_folder).Address = server.Settings.Address;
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
