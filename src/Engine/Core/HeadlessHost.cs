using System.Diagnostics;

namespace Sixfold.Engine;

/// <summary>
/// No window and no clock: each frame lasts exactly its step, and waits until open web calls and loads have ended.
/// This makes runs repeat exactly.
/// </summary>
public class HeadlessHost : IHost
{
    private const string Prefix = "sixfold-run-";
    private static int _hosts;

    /// <summary>Holds what runs without a folder of their own leave behind; removed when the program ends.</summary>
    private static readonly Lazy<string> Temporary = new(() =>
    {
        foreach (var left in Directory.GetDirectories(Path.GetTempPath(), Prefix + "*").Where(Abandoned)) Remove(left);
        var folder = Directory.CreateTempSubdirectory($"{Prefix}{Environment.ProcessId}-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Remove(folder);
        return folder;
    });

    private static string? _before;
    private string? _data;

    public double SinceStart { get; private set; }
    public DateTime Now { get; set; } = new(2026, 6, 1, 12, 0, 0);
    /// <summary>How far this machine's clock is ahead of the server's: hardly any two clocks in the world agree.</summary>
    public TimeSpan Apart
    {
        get;
        set
        {
            Now += value - field;
            field = value;
        }
    }

    public uint? Seed { get; set; } = 1;
    /// <summary>Seconds per frame; null = what the scene wants.</summary>
    public double? Step { get; set; }
    public IGraphics Graphics { get; set; } = new Recorder();
    public IAudioOut Audio { get; set; } = new SilentOut();
    public string DataFolder { get => _data ??= NewFolder(); set => _data = value; }
    public string ContentFolder { get; set; } = Home.Content;
    public HttpMessageHandler Http { get => field ??= new AssetFolder(Home.Content); set; }
    public Dictionary<Type, object> Services { get; } = [];

    public object? Service(Type type) => Services.GetValueOrDefault(type);

    public void NextFrame(int targetFps)
    {
        Background.Settle(60);
        var step = Step ?? 1.0 / targetFps;
        SinceStart += step;
        Now = Now.AddSeconds(step);
    }

    /// <summary>Only one world lives at a time. In long test runs, the downloads of earlier ones would fill the disk.</summary>
    private static string NewFolder()
    {
        if (_before != null && (Loop.Host as HeadlessHost)?._data != _before) Remove(_before);
        return _before = Directory.CreateDirectory(Path.Combine(Temporary.Value, $"{++_hosts}")).FullName;
    }

    /// <summary>Whether the folder's program was killed before it could tidy up; test runners do that.</summary>
    private static bool Abandoned(string folder) =>
        int.TryParse(Path.GetFileName(folder)[Prefix.Length..].Split('-')[0], out var id) && Process.GetProcesses().All(p => p.Id != id);

    private static void Remove(string folder)
    {
        try
        {
            Directory.Delete(folder, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A download may still be writing there, or the folder belongs to another user.
        }
    }
}
