using Sixfold.Engine;

namespace Sixfold.Desktop.Tests;

/// <summary>What <c>./dev script --ears --eyes</c> finds.</summary>
public sealed class SensesTests : IDisposable
{
    private readonly HeadlessHost _host = new() { Step = 1 / 60.0 };
    private string _errors = "";

    public SensesTests() => Log.Written += Hear;

    public void Dispose() => Log.Written -= Hear;

    [Theory]
    [InlineData(1, 1, 3, false)]
    [InlineData(1, 1, 4, true)]
    // Too dark to be a flash, if it weren't red.
    [InlineData(0.7f, 0, 4, true)]
    [InlineData(0.3f, 0.3f, 4, false)]
    public void Eyes_report_more_than_three_bright_or_red_flashes_a_second(float red, float others, int flashes, bool isReported)
    {
        using var eyes = new Eyes(_host);
        Loop.Start(_host);
        var camera = new SceneObject("camera").Add<Camera>();
        for (var i = 0; i < 90; i++)
        {
            camera.Background = i * flashes / 30 % 2 == 0 ? Color.Black : new(red, others, others);
            Loop.Frame(draw: true);
            eyes.Look();
        }

        Assert.Equal(isReported, _errors.Contains("flashes"));
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(10, true)]
    public void Ears_report_sound_that_clips_for_longer_than_a_moment(int bangs, bool isReported)
    {
        Loop.Start(_host);
        Assert.True(Sheets.Add("test", "mw/atom/test.acb", "mw/atom/test.awb"));
        var source = new SceneObject("o").Add<SoundSource>();
        (source.Sheet, source.Cue) = ("test", Sheets.Get("test")!.Cues[0]);
        source.Play();
        var ears = new Ears();
        for (var i = 0; i < 30; i++)
        {
            // The mixer turns steady noise down: it only clips while the sound gets louder.
            source.Volume = i < bangs ? MathF.Pow(3, i + 2) : 0;
            Loop.Frame();
            ears.Listen();
        }

        Assert.Equal(isReported, _errors.Contains("clips"));
    }

    private void Hear(LogLevel level, string text) => _errors += level == LogLevel.Error ? text : "";
}
