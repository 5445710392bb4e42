using System.Diagnostics;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>The real machine: its clock, its folders, a window and a sound card.</summary>
public sealed class WindowHost(GlGraphics graphics, string? data) : IHost
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();

    public double SinceStart => _watch.Elapsed.TotalSeconds;
    public DateTime Now => DateTime.Now;
    public uint? Seed { get; init; }
    public IGraphics Graphics => graphics;
    public IAudioOut Audio { get; init; } = new SilentOut();
    public string DataFolder { get; } = data ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Sixfold");
    public string CacheFolder => Path.Combine(DataFolder, "cache");
    public string ContentFolder => Home.Content;
    public HttpMessageHandler Http { get; } = new AssetFolder(Home.Content);

    public object? Service(Type type) => null;
}
