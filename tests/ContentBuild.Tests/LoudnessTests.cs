namespace Sixfold.ContentBuild.Tests;

public class LoudnessTests
{
    /// <summary>A click is as loud as a blow: sounds written with the same level are perceived alike.</summary>
    [Theory]
    [InlineData("0.3 kalimba:D5")]
    [InlineData("1.2 drum:0.7 gust:0.3")]
    [InlineData("2 strings:D3,A3")]
    public void Equal_levels_are_equally_loud(string strokes)
    {
        var sound = Instrument.Play("strokes", strokes.Split(' '));
        var volume = Loudness.VolumeFor(sound, -18);
        var played = new Pcm(sound.Rate, [.. sound.Channels.Select(c => Array.ConvertAll(c, s => s * volume))]);
        Assert.Equal(-18, Loudness.Of(played), 0.3f);
        Assert.Throws<FormatException>(() => Loudness.VolumeFor(sound, 0));
    }

    [Fact]
    public void Low_tones_count_less_and_half_the_amplitude_is_six_decibels_less()
    {
        static Pcm Tone(float hertz, float loud) => new(44100, [.. new[] { Enumerable.Range(0, 44100).Select(i => loud * MathF.Sin(i * hertz * MathF.Tau / 44100)).ToArray() }]);
        Assert.Equal(6, Loudness.Of(Tone(1000, 0.8f)) - Loudness.Of(Tone(1000, 0.4f)), 0.1f);
        Assert.InRange(Loudness.Of(Tone(3000, 0.5f)) - Loudness.Of(Tone(60, 0.5f)), 8, 20);
    }
}
