using Sixfold.Engine;
using Sixfold.Game.Debug.Watch;
using Sixfold.Shared;
using static SDL.SDL3;

namespace Sixfold.Desktop;

/// <summary>The game in its window.</summary>
[Command("play", "[--data DIR] [--account NAME] [--server URL] [--debug] [--watch] [--seed N] [--script FILE --shots DIR] [--pack]: "
    + "opens the game, each window for a player of its own; --script lets a script play it; --pack packs changed content first, for IDEs")]
public static class Play
{
    private const string Name = "Sixfold";

    /// <summary>Tools open the window at their own scene.</summary>
    internal static string FirstScene { get; set; } = "BootUp";

    public static int Run(Options o)
    {
        HeldMemory.Share();
        Device.Debug = o.Has("debug");
        Uri? server = null;
        if (o["server"] is { } url && !(Uri.TryCreate(url, UriKind.Absolute, out server) && server.Scheme is "http" or "https"))
        {
            o.Out.WriteLine("Which server? --server http://192.168.1.5:5200");
            return 2;
        }

        if (o.Has("pack") && !Packing.Run()) return 1;
        ScriptLine[]? lines = null;
        if (o["script"] is { } file)
        {
            if (!File.Exists(file))
            {
                o.Out.WriteLine($"There is no script {file}");
                return 2;
            }

            try
            {
                lines = [.. ScriptLine.Read(file, File.ReadAllText(file))];
            }
            catch (ScriptFailure e)
            {
                o.Out.WriteLine(e.Message);
                return 2;
            }
        }

        Assets.ReadAhead(Home.Content);
        // A worker looks through all classes for tables meanwhile.
        _ = Task.Run(static () => MasterData.Types);
        // Players begin at the beginning; developers and scripts with something in their hands.
        var account = ScriptCommand.AccountOf(lines ?? [], o) ?? (o.Has("debug") || lines != null ? null : "new");
        // The window doesn't wait for the host, so the game's own thread makes it.
        var host = new Lazy<WindowHost>(() => new(o["data"], account, server) { Seed = o.Has("seed") || o.Has("script") ? (uint)o.Int("seed", 1) : null });
        var shots = o["shots"] ?? "out/shots";
        using var player = lines == null
            ? null
            : new ScriptPlayer(lines, o.Out.WriteLine) { Shoot = name => PictureFile.Save(host.Value.Graphics, Path.Combine(shots, Path.GetFileName(name))) };
        // Not on the pool: there the game would take itself for a worker.
        var begun = Task.Factory.StartNew(() => Begin(host.Value, player), default, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        try
        {
            using var window = new GlWindow(Name, hidden: false);
            using var session = new Session(window, host.Value, o, begun);
            return session.Run(player);
        }
        catch (NotSupportedException e)
        {
            Console.Error.WriteLine(
                $"Sixfold can't open a window: {e.Message}. It needs a desktop and OpenGL 3.3; on Debian and Ubuntu: sudo apt-get install libegl1 libgl1");
            return 1;
        }
        catch (Exception e) when (!host.IsValueCreated && e is (IOException or UnauthorizedAccessException))
        {
            Console.Error.WriteLine($"Sixfold can't keep its players: {e.Message}");
            return 1;
        }
    }

    /// <summary>The first frame, which takes the longest, runs while the window opens. From then on everything belongs to the main thread.</summary>
    private static void Begin(WindowHost host, ScriptPlayer? player)
    {
        Loop.Start(host);
        host.KeepVolume();
        PlayersGame.Begin();
        Device.Opener = static url => SDL_OpenURL(url);
        Device.Power = WindowPower.Ask;
        if (player == null) World.Load(FirstScene);
        player?.Step();
        var steps = 0;
        do Loop.Frame();
        while (World.Active.Name == Plinth.Process.SharedStateDelegates.BootUp && ++steps < StepsOfBoot);
        Picture.Rehearse();
    }

    /// <summary>The boot scene usually leads straight on to the title and has nothing to show. If it stays longer, it does: it is fetching files.</summary>
    private const int StepsOfBoot = 5;

    /// <summary>A player who sees nothing for longer would start the game again.</summary>
    private const double LongestUnseen = 3;

    /// <summary>One run, from the first frame to the closed window.</summary>
    private sealed class Session : IDisposable
    {
        private readonly GlWindow _window;
        private readonly GlGraphics _graphics;
        private readonly WindowInput _input;
        private readonly Options _options;
        private readonly WindowNotices _notices;
        private readonly WindowHost _host;
        private readonly Pace _pace = new();
        private SdlSound? _sound;
        private bool _isOpen;

        public Session(GlWindow window, WindowHost host, Options o, Task begun)
        {
            (_window, _host, _options, _input, _notices) = (window, host, o, new(window), new(window, Name));
            _input.Place = Letterbox.In(window.Pixels.Width, window.Pixels.Height);
            _graphics = new(window.Gl, _input.Place.Width, _input.Place.Height) { Saves = true };
            Rehearsal.Play(_graphics, window.Pixels.Width, window.Pixels.Height);
            (host.Notifier, host.Graphics) = (_notices, _graphics);
            begun.GetAwaiter().GetResult();
        }

        public int Run(ScriptPlayer? player)
        {
            while (!_input.Quit)
            {
                _input.Take();
                if (_input.Hidden) Sleep();
                player?.Step();
                if (player?.Done == true) break;
                if (_options.Has("watch")) Renewal.Tick();
                Frame();
            }

            if (Device.Debug) _options.Out.WriteLine(Held.Report());
            if (player == null) return 0;
            _options.Out.WriteLine(player.Failure ?? "ok");
            return player.Failure == null ? 0 : 1;
        }

        public void Dispose()
        {
            _sound?.Dispose();
            _host.Leave();
        }

        private void Frame()
        {
            // The first picture comes before the first sound: some desktops take their time to find the sound card.
            if (_isOpen) _host.Audio = _sound ??= SdlSound.Open();
            _sound?.Tick();
            var (width, height) = _window.Pixels;
            _input.Place = Letterbox.In(width, height);
            _graphics.Resize(_input.Place.Width, _input.Place.Height);
            // Scripts count the time of each picture's step.
            _pace.Hurry(catchesUp: !_options.Has("script"));
            // Scripts want their pictures even if other windows cover this one.
            var seen = !_isOpen || !_input.Covered || _options.Has("script");
            Loop.Frame(draw: seen);
            if (!_isOpen) Open();
            if (_isOpen && seen && _graphics.Show(_input.Place.X, _input.Place.Y, width, height, _input.TakeExposed())) _window.Swap();
            _notices.Tick();
            _pace.Wait();
        }

        /// <summary>The window opens with its first picture, not with a black one.</summary>
        private void Open()
        {
            if (!_graphics.HasPicture && Loop.Host.SinceStart < LongestUnseen) return;
            _window.Open();
            _isOpen = true;
        }

        /// <summary>While others wait for this player, the game continues unseen: its clock runs out as it should, and a broken line is restored.</summary>
        private void Sleep()
        {
            if (IsAwaited)
            {
                for (; _input.Hidden && !_input.Quit && IsAwaited; _input.Take())
                {
                    Loop.Frame();
                    _pace.Wait();
                }

                return;
            }

            Loop.Pause(true);
            for (; _input.Hidden && !_input.Quit; _notices.Tick()) _input.Wait();
            Loop.Pause(false);
        }

        private static bool IsAwaited => Plinth.Foundation.Director.CommManager?.IsAwaited == true;
    }
}
