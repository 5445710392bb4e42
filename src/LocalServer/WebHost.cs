using System.Diagnostics;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Sixfold.LocalServer.Rooms;
using Sixfold.Shared.Rooms;
using HttpRequest = Microsoft.AspNetCore.Http.HttpRequest;

namespace Sixfold.LocalServer;

/// <summary>The server behind a port of this machine, for windows, tools and other processes.</summary>
public sealed class WebHost : IDisposable
{
    /// <summary>Headers with the server's build, and with what a damaged file has cost the players: a date, or "all".</summary>
    public const string BuildHeader = "X-Build", LossHeader = "X-Loss", EndPath = "/end", PartnerPath = "/partner";
    private const string Api = "/api/", Accounts = "/accounts/";

    private readonly GameServer _server;
    /// <summary>The guests from other machines; null: only this machine's own programs may call.</summary>
    private readonly Guests? _guests;
    private readonly Watchword _word;
    private readonly WebApplication _app;
    private long _calledAt = Stopwatch.GetTimestamp();

    /// <param name="server">Who answers.</param>
    /// <param name="port">The port; 0: any free one. One that is in use fails with an <see cref="IOException"/>.</param>
    /// <param name="isOpen">Other machines may call, too.</param>
    public WebHost(GameServer server, int port, bool isOpen = false)
    {
        (_server, _guests) = (server, isOpen ? new(server.Settings.Seconds) : null);
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(isOpen ? IPAddress.Any : IPAddress.Loopback, port, way => way.Use(next => line => Connect(line, next)));
            kestrel.Limits.MaxRequestBodySize = GameServer.LongestForm * 2;
        });
        builder.Services.AddSingleton<IHostLifetime>(new NoLifetime());
        _app = builder.Build();
        // Otherwise everybody behind a proxy on this machine would have the same address.
        _app.UseForwardedHeaders(new() { ForwardedHeaders = ForwardedHeaders.XForwardedFor });
        _app.UseWebSockets();
        _app.Run(Guard);
        _app.Start();
        // Games on other machines already know the way here: they use it for every local address.
        server.Settings.Address = $"http://{IPAddress.Loopback}:{new Uri(_app.Urls.First()).Port}";
        _word = server.Settings.DataFolder is { } folder ? new ServerFolder(folder).Announce(server.Settings.Address) : new(GameServer.NewSecret());
    }

    /// <summary>Identifies the server's code.</summary>
    public static string Code { get; } = $"{typeof(WebHost).Module.ModuleVersionId:N}";

    /// <summary>A server's build: a window of another build needs another server.</summary>
    public static string BuildOf(string assetVersion) => $"{Code} {assetVersion}";

    /// <summary>The time since the last call, or since somebody was in a room.</summary>
    public TimeSpan Idle => _server.Rooms.Lines > 0 ? TimeSpan.Zero : Stopwatch.GetElapsedTime(_calledAt);
    /// <summary>Somebody asked this server to end.</summary>
    public bool ShouldEnd { get; set; }

    public void Dispose() => _app.DisposeAsync().AsTask().Wait();

    /// <summary>Logs a failure, which would otherwise go unnoticed, and answers with a 500.</summary>
    private async Task Guard(HttpContext context)
    {
        try
        {
            await Answer(context);
        }
        catch (Exception e) when (e is not BadHttpRequestException && !context.RequestAborted.IsCancellationRequested)
        {
            _server.Settings.Log($"{context.Request.Path} failed: {e.GetType().Name} {GameServer.ReasonOf(e)}\n{e.StackTrace}");
            throw;
        }
    }

    private async Task Answer(HttpContext context)
    {
        var (request, response, path) = (context.Request, context.Response, context.Request.Path.Value ?? "");
        var ask = request.Headers[Watchword.Header].ToString();
        response.StatusCode = Judge(request, path, ask);
        if (response.StatusCode != 200) return;
        if (ask != "") response.Headers[Watchword.Header] = _word.Answer(ask, context.Connection.LocalPort);
        if (path == PartnerPath)
        {
            // Partners alone don't keep the server awake.
            using var body = new StreamReader(request.Body);
            var words = (await body.ReadToEndAsync()).Split(' ', 3);
            // A partner of another version might play by other rules than its opponent.
            var isOurs = words.Length == 3 && request.Headers[BuildHeader] == Code;
            await response.WriteAsync(isOurs && int.TryParse(words[0], out var program) && int.TryParse(words[1], out var number)
                ? _server.Partners.Ask(number, words[2], program)
                : Partners.End);
            return;
        }

        _calledAt = Stopwatch.GetTimestamp();
        if (path == EndPath)
        {
            ShouldEnd = true;
            return;
        }

        if (path == RoomSocket.Path && context.WebSockets.IsWebSocketRequest)
        {
            await Connect(context);
            return;
        }

        if (IsCall(path))
        {
            using var body = new StreamReader(request.Body);
            var form = await body.ReadToEndAsync();
            var account = _guests != null ? "" : request.Headers[Envelope.AccountHeader].ToString();
            var columns = request.Headers[Envelope.ColumnsHeader].ToString();
            var reply = columns != "" && columns != PackedTable.Columns ? _server.RefuseVersion(path[Api.Length..])
                : path.StartsWith(Accounts, StringComparison.Ordinal) ? await _server.AskAccounts(path[Accounts.Length..], form)
                : _server.Answer(
                    path[Api.Length..], form, request.Headers[Envelope.CallIdHeader].ToString(), account,
                    () => _guests?.TryBegin(context.Connection.RemoteIpAddress!) != false);
            response.Headers[BuildHeader] = BuildOf(_server.AssetVersion);
            if (_server.Loss is { } loss) response.Headers[LossHeader] = loss.Since?.ToString("O") ?? "all";
            response.StatusCode = reply.Code;
            response.ContentType = "application/json";
            await response.WriteAsync(reply.Text);
            return;
        }

        await using var file = _server.Site.Open(path);
        if (file == null)
        {
            response.StatusCode = 404;
            return;
        }
        response.ContentLength = file.Length;
        response.ContentType = path.StartsWith("/html/", StringComparison.Ordinal) && Path.GetExtension(path) is "" or ".html"
            ? "text/html; charset=utf-8"
            : "application/octet-stream";
        await file.CopyToAsync(response.Body);
    }

    /// <summary>
    /// Serves a connection, or closes it at once if its address has too many: each takes a file handle and, half-way through a call, memory.
    /// A server without either ends.
    /// </summary>
    private async Task Connect(ConnectionContext line, ConnectionDelegate serve)
    {
        var address = ((IPEndPoint)line.RemoteEndPoint!).Address;
        if (_guests?.Connections.TryEnter(address) == false) return;
        try { await serve(line); }
        finally { _guests?.Connections.Leave(address); }
    }

    private async Task Connect(HttpContext context)
    {
        var address = context.Connection.RemoteIpAddress!;
        if (_guests?.Lines.TryEnter(address) == false)
        {
            context.Response.StatusCode = 429;
            return;
        }

        try
        {
            using var socket = await context.WebSockets.AcceptWebSocketAsync();
            await new RoomSocket(socket) { LongestFirst = Limits.LongestHello }.Run(_server.Rooms.Open);
        }
        finally
        {
            _guests?.Lines.Leave(address);
        }
    }

    private static bool IsCall(string path) => path.StartsWith(Api, StringComparison.Ordinal) || path.StartsWith(Accounts, StringComparison.Ordinal);

    /// <summary>
    /// Decides whether a caller is allowed. A web page in the player's browser can guess the port, but not hide its origin: the game has none.
    /// Only what a page merely shows, like a picture, is requested without an origin, and never as a POST.
    /// </summary>
    /// <returns>An HTTP code.</returns>
    private int Judge(HttpRequest request, string path, string ask)
    {
        var isOwnDoor = path is EndPath or PartnerPath;
        if (request.Headers.ContainsKey("Origin") || _guests == null && request.Host.Host is not ("localhost" or "127.0.0.1")) return 403;
        if ((isOwnDoor || IsCall(path)) && request.Method != HttpMethods.Post) return 405;
        return isOwnDoor && !_word.IsKnownTo(ask) ? 403 : 200;
    }

    /// <summary>Does nothing: the default one catches the signals that should end the game.</summary>
    private sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken stop) => Task.CompletedTask;
        public Task StopAsync(CancellationToken stop) => Task.CompletedTask;
    }
}
