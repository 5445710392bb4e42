using System.Diagnostics;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Sixfold.Shared.Rooms;

namespace Sixfold.LocalServer;

/// <summary>The server behind a port of this machine, for windows, tools and other processes.</summary>
public sealed class WebHost : IDisposable
{
    private readonly GameServer _server;
    /// <summary>Tells clients what their server is made of, and what a damaged file has cost them: a date, or "all".</summary>
    public const string BuildHeader = "X-Build", LossHeader = "X-Loss", EndPath = "/end", PartnerPath = "/partner";

    private readonly WebApplication _app;
    private long _calledAt = Stopwatch.GetTimestamp();

    /// <param name="server">Who answers.</param>
    /// <param name="port">0: any that is free. One that's taken fails with an <see cref="IOException"/>.</param>
    public WebHost(GameServer server, int port)
    {
        _server = server;
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Listen(IPAddress.Loopback, port);
            kestrel.Limits.MaxRequestBodySize = GameServer.LongestForm * 2;
        });
        builder.Services.AddSingleton<IHostLifetime>(new NoLifetime());
        _app = builder.Build();
        _app.UseWebSockets();
        _app.Run(Answer);
        _app.Start();
        server.Settings.Address = _app.Urls.First();
    }

    /// <summary>A window of another build needs another server.</summary>
    public static string BuildOf(string assetVersion) => $"{typeof(WebHost).Module.ModuleVersionId:N} {assetVersion}";

    /// <summary>Since the last call, or since somebody was in a room.</summary>
    public TimeSpan Idle => _server.Rooms.Lines > 0 ? TimeSpan.Zero : Stopwatch.GetElapsedTime(_calledAt);
    /// <summary>Somebody asked this server to end.</summary>
    public bool ShouldEnd { get; private set; }

    public void Dispose() => _app.DisposeAsync().AsTask().Wait();

    private async Task Answer(HttpContext context)
    {
        if (!IsOwn(context.Request))
        {
            context.Response.StatusCode = 403;
            return;
        }
        var path = context.Request.Path.Value ?? "";
        if (path == PartnerPath)
        {
            // Partners alone don't keep the server awake.
            using var body = new StreamReader(context.Request.Body);
            var words = (await body.ReadToEndAsync()).Split(' ', 2);
            await context.Response.WriteAsync(words.Length == 2 && int.TryParse(words[0], out var number) ? _server.Partners.Ask(number, words[1]) : Partners.End);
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
            using var socket = await context.WebSockets.AcceptWebSocketAsync();
            await new RoomSocket(socket).Run(_server.Rooms.Open);
            return;
        }
        var isAccounts = path.StartsWith("/accounts/", StringComparison.Ordinal);
        if (isAccounts || path.StartsWith("/api/", StringComparison.Ordinal))
        {
            using var body = new StreamReader(context.Request.Body);
            var (headers, form) = (context.Request.Headers, await body.ReadToEndAsync());
            var reply = isAccounts
                ? _server.AskAccounts(path["/accounts/".Length..], form)
                : _server.Answer(path["/api/".Length..], form, headers[Envelope.CallIdHeader].ToString(), headers[Envelope.AccountHeader].ToString());
            context.Response.Headers[BuildHeader] = BuildOf(_server.AssetVersion);
            if (_server.Loss is { } loss) context.Response.Headers[LossHeader] = loss.Since?.ToString("O") ?? "all";
            context.Response.StatusCode = reply.Code;
            context.Response.ContentType = "application/json";
            await context.Response.WriteAsync(reply.Text);
            return;
        }

        await using var file = _server.Site.Open(path);
        if (file == null)
        {
            context.Response.StatusCode = 404;
            return;
        }
        context.Response.ContentLength = file.Length;
        context.Response.ContentType = path.StartsWith("/html/", StringComparison.Ordinal) && Path.GetExtension(path) is "" or ".html" ? "text/html; charset=utf-8" : "application/octet-stream";
        await file.CopyToAsync(context.Response.Body);
    }

    /// <summary>A web page in the player's browser can guess the port, but not hide where it comes from. The game has no origin.</summary>
    private static bool IsOwn(HttpRequest request) => !request.Headers.ContainsKey("Origin") && request.Host.Host is "localhost" or "127.0.0.1";

    /// <summary>The usual one takes the signals that should end the game.</summary>
    private sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken stop) => Task.CompletedTask;
        public Task StopAsync(CancellationToken stop) => Task.CompletedTask;
    }
}
