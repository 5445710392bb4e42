using System.Diagnostics;
using Sixfold.Engine;

namespace Sixfold.Desktop.Tests;

public sealed class SoundCardTests
{
    [Fact]
    public void The_card_or_its_stand_in_plays_in_real_time()
    {
        using var card = SdlSound.Open();
        Assert.True(card.Pulls, "not even SDL's dummy driver");
        Loop.Start(new HeadlessHost { Audio = card });
        Assert.True(Sheets.Add("test", "mw/atom/test.acb", "mw/atom/test.awb"));
        var source = new SceneObject("o").Add<SoundSource>();
        (source.Sheet, source.Cue) = ("test", "middle");
        var watch = Stopwatch.StartNew();
        var playback = source.Play();
        while (playback.Status != Playing.Removed && watch.Elapsed.TotalSeconds < 5)
        {
            Loop.Frame();
            Thread.Sleep(5);
        }

        Assert.InRange(watch.Elapsed.TotalSeconds, 0.2, 3);
    }
}
