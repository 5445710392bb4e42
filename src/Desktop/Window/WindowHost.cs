using System.Diagnostics;
using Client.Scripts;
using Plinth.Networking;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>The real machine: its clock, its folders, a window and a sound card.</summary>
public sealed class WindowHost : IHost
{
    private readonly TaskCompletionSource<IGraphics> _graphics = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private readonly PlayerFolder _player;
    private readonly BesideGame _server;
    private readonly RoomsDoor _rooms;
    private readonly Stopwatch _watch = Stopwatch.StartNew();

    /// <param name="data">Null: where this machine keeps such things.</param>
    /// <param name="account">The account that a new player starts with.</param>
    /// <param name="server">One that runs elsewhere; null: this machine's own.</param>
    public WindowHost(string? data, string? account = null, Uri? server = null)
    {
        var root = data != null
            ? Path.GetFullPath(data)
            : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Sixfold");
        _player = server == null ? PlayerFolder.Take(root) : PlayerFolder.TakeElsewhere(root);
        IsServerHere = server is null or { IsLoopback: true };
        ServerFolder = PlayerFolder.ServerOf(root);
        Http = _server = new(ServerFolder, account, server == null ? null : () => server);
        _rooms = SocketDoor.To(_server);
    }

    public double SinceStart => _watch.Elapsed.TotalSeconds;
    public DateTime Now => DateTime.Now;
    public uint? Seed { get; init; }
    /// <summary>The game starts while the window opens: a call that comes too early waits for it.</summary>
    public IGraphics Graphics { get => _graphics.Task.GetAwaiter().GetResult(); set => _graphics.SetResult(value); }
    public bool HasGraphics => _graphics.Task.IsCompleted;
    public IAudioOut Audio { get; set; } = new SilentOut();
    public string DataFolder => _player.Path;
    public bool IsSecond => _player.IsSecond;
    public bool IsServerHere { get; }
    /// <summary>The server's folder, shared by all windows.</summary>
    public string ServerFolder { get; }
    public string ContentFolder => Home.Content;
    public HttpMessageHandler Http { get; }

    /// <summary>What reaches a player who is doing something else.</summary>
    public INotifier? Notifier { get; set; }

    public object? Service(Type type) => type == typeof(RoomsDoor) ? _rooms : type == typeof(INotifier) ? Notifier : null;
    public void NextFrame(int targetFps) => _server.TellTroubles();
    public void GiveBack() => HeldMemory.GiveBack();
    public void KeepVolume() => _player.KeepVolume();

    /// <summary>
    /// Releases the player's folder before the window closes. The program ends a second or two later; a game opened before then is the same player's.
    /// </summary>
    public void Leave()
    {
        _player.Dispose();
        // Windows doesn't let a build replace the files of a running program: there the server ends with its last window.
        if (OperatingSystem.IsWindows() && !PlayerFolder.IsAnyHeld(ServerFolder)) ServerProcess.End(ServerFolder);
    }
}
