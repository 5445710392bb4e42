using System.Globalization;
using System.Net;
using Client.DataModel;
using Nexa;
using Plinth.Process;
using Sixfold.Engine;
using Sixfold.LocalServer;
using Sixfold.Shared;

namespace Sixfold.Desktop;

/// <summary>
/// The way from a window to its server, which starts while the window opens; the first calls wait for it. A second window finds the same server,
/// and a window that finds it gone starts it again: the player notices nothing. A new window replaces another version's server with its own.
/// </summary>
internal sealed class BesideGame : DelegatingHandler
{
    private const double StartSeconds = 30;

    private readonly Lock _lock = new();
    private readonly string _folder;
    private readonly string? _account;
    private readonly Func<Uri>? _elsewhere;
    private Task<Uri>? _address;
    private Watchword? _word;
    /// <summary>This window hasn't had a server yet: it may end one of another version.</summary>
    private bool _isNew = true;
    private bool _hasLostRooms;
    private string _loss = "", _told = "";
    private string? _fault;

    /// <param name="folder">The server's own folder.</param>
    /// <param name="account">The account that a new player starts with.</param>
    /// <param name="elsewhere">A server that somebody else looks after.</param>
    public BesideGame(string folder, string? account, Func<Uri>? elsewhere = null)
    {
        InnerHandler = new ProvenServer(() => _word);
        Way = new(InnerHandler, disposeHandler: false);
        (_folder, _account, _elsewhere) = (folder, account, elsewhere);
        Find();
    }

    private bool IsFull => new ServerFolder(_folder).IsFull;

    /// <summary>The way to an address that was found.</summary>
    public HttpMessageInvoker Way { get; }

    public Task<Uri> Find()
    {
        lock (_lock) return _address ??= Task.Run(_elsewhere ?? Open);
    }

    /// <summary>Asked each frame: dialogs tell the player what a damaged file has cost, and why there is no server, as soon as dialogs can be shown.</summary>
    public void TellTroubles()
    {
        if (SystemUI.NoticeLayer == null || GameData.DialogPresetTable == null) return;
        if (Interlocked.Exchange(ref _fault, null) is { } fault) SystemUI.Dialog("SERVER_FAILED", [fault], null);
        if (_hasLostRooms)
        {
            _hasLostRooms = false;
            SystemUI.Dialog("SYSTEM-APP_UPDATE_DETECTED", static _ => ApiReceiver.LeadBack());
        }

        if (_loss == _told) return;
        _told = _loss;
        if (DateTime.TryParse(_loss, CultureInfo.InvariantCulture, out var since)) SystemUI.Dialog("STORE_DAMAGED", [$"{since:d MMMM, HH:mm}"], null);
        else SystemUI.Dialog("STORE_LOST");
    }

    /// <summary>The game calls its server "localhost", or by the address that a previous one has named.</summary>
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        if (request.RequestUri is not { IsLoopback: true } address) return await base.SendAsync(request, stop);
        if (_account != null) request.Headers.TryAddWithoutValidation(Envelope.AccountHeader, _account);
        // A server on this machine is always of the same version.
        if (_elsewhere != null) request.Headers.TryAddWithoutValidation(Envelope.ColumnsHeader, PackedTable.Columns);
        for (var isFirst = true; ; isFirst = false)
        {
            var server = Find();
            try
            {
                request.RequestUri = new(await server, address.PathAndQuery);
                var answer = await base.SendAsync(request, stop);
                if (answer.Headers.TryGetValues(WebHost.LossHeader, out var loss)) _loss = loss.First();
                return answer;
            }
            catch (Exception e) when (e is not OperationCanceledException)
            {
                Log.Warn($"The game's server doesn't answer: {e.Message}");
                Forget(server);
                if (isFirst && server.IsCompletedSuccessfully && MayRepeat(request, e)) continue;
                // The game shows both as if a running server had answered. With a full disk it asks again when there is room.
                if (e is AnotherVersion) return new(HttpStatusCode.UpgradeRequired);
                if (IsFull) return new(HttpStatusCode.InsufficientStorage);
                throw;
            }
        }
    }

    /// <summary>Whether a request may be sent again: it reached nobody, only reads, or has an id that the server knows. Any other may be half done.</summary>
    private static bool MayRepeat(HttpRequestMessage request, Exception e) =>
        e is HttpRequestException { HttpRequestError: HttpRequestError.ConnectionError }
        || request.Method == HttpMethod.Get || request.Headers.Contains(Envelope.CallIdHeader);

    /// <summary>Forgets an address: the next call looks for a server again.</summary>
    public void Forget(Task<Uri> failed)
    {
        lock (_lock)
            if (_address == failed) _address = null;
    }

    /// <summary>
    /// Forgets an address at which there are no rooms. A running fight makes no calls that would notice the server's end, and would wait for ever
    /// if another version's server had replaced it.
    /// </summary>
    public void LoseRooms(Task<Uri> failed)
    {
        Forget(failed);
        if (failed.Exception?.InnerException is AnotherVersion) _hasLostRooms = true;
    }

    private Uri Open()
    {
        try
        {
            return FindOrStart();
        }
        catch (Exception e) when (e is not AnotherVersion)
        {
            if (!IsFull) _fault = e.Message;
            throw;
        }
    }

    private Uri FindOrStart()
    {
        var folder = new ServerFolder(Directory.CreateDirectory(_folder).FullName);
        // The program that serves a folder holds its lock. A copied folder still names the original's server.
        using (var free = PlayerFolder.Lock(_folder))
            if (free != null) folder.Forget();
        var (began, started) = (Clock(), double.NegativeInfinity);
        while (Clock() - began < StartSeconds)
        {
            if (ServerProcess.Find(_folder) is var (address, word, build))
            {
                var isOurs = build == WebHost.BuildOf(GameServer.AssetVersionOf(Home.Content));
                // Otherwise two open windows would end each other's server for ever.
                if (!isOurs && !_isNew) throw new AnotherVersion();
                (_word, _isNew) = (word, false);
                if (isOurs) return address;
                ServerProcess.End(_folder);
            }

            // Two windows opened together start two: the folder's lock decides which one stays.
            if (Clock() - started > StartSeconds / 3)
            {
                started = Clock();
                folder.Fault = null;
                ServerProcess.Start(_folder, _account);
            }

            if (folder.Fault is { } fault) throw new IOException(fault);
            Thread.Sleep(50);
        }

        throw new IOException($"no server has started within {StartSeconds} seconds; {Path.Combine(_folder, "server.log")} may say why");
    }

    private static double Clock() => System.Diagnostics.Stopwatch.GetElapsedTime(0).TotalSeconds;

    /// <summary>A window of another version was opened in the meantime, and has replaced this one's server with its own.</summary>
    private sealed class AnotherVersion() : Exception("another version of the game runs here by now");
}
