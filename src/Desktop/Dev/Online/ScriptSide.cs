using System.Globalization;
using Plinth.Networking;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>One whole client of a script that is played on several.</summary>
public static class ScriptSide
{
    /// <summary>All clients and their server share one clock.</summary>
    public const double Step = 1.0 / 30;
    private const string Clipboard = "clipboard";

    /// <param name="how">seed, folder, file, apart; "shots" if pictures are wanted.</param>
    /// <param name="http">The way to the server.</param>
    /// <param name="rooms">Opens a line to its rooms.</param>
    /// <param name="print">Receives each line as it begins.</param>
    /// <returns>
    /// Starts to play the lines that it gets; for null, plays a frame. Returns null while there is more to do, "" at the end, else what went wrong.
    /// </returns>
    public static Func<string?, string?> Open(
        Dictionary<string, string> how, HttpMessageHandler http, Func<Action<byte[]?>, Action<byte[]?>> rooms, Action<string> print)
    {
        var host = new HeadlessHost
        {
            Seed = uint.Parse(how["seed"], CultureInfo.InvariantCulture),
            Step = Step,
            DataFolder = how["folder"],
            Http = http,
            Apart = ServerClock.Apart(how["apart"]),
        };
        host.Services[typeof(RoomsDoor)] = new RoomsDoor(receive => rooms(receive));
        var window = how.TryGetValue("shots", out var folder) ? new GlWindow("script", hidden: true) : null;
        if (window != null) host.Graphics = new GlGraphics(window.Gl, Screen.Width, Screen.Height);
        PlayersGame.Begin();
        _ = new Stage(host);
        Action<string>? shoot = window == null ? null : name => PictureFile.Save(host.Graphics, Path.Combine(folder!, Path.GetFileName(name)));
        ScriptPlayer? player = null;
        return lines =>
        {
            if (lines != null)
            {
                Device.Clipboard = AppContext.GetData(Clipboard) as string ?? "";
                player?.Dispose();
                player = new(ScriptLine.Read(how["file"], lines), print) { Shoot = shoot };
                return null;
            }

            window?.Enter();
            if (player is { Done: false }) player.Step();
            if (player is { Done: true }) return player.Failure ?? Idle();
            Loop.Frame(player?.Shooting == true);
            // All players sit at one machine.
            if (Device.Clipboard != "") AppContext.SetData(Clipboard, Device.Clipboard);
            return null;
        };

        // Others may still have something to do, and this client keeps running.
        static string Idle()
        {
            Loop.Frame();
            return "";
        }
    }
}
