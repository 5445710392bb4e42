namespace Sixfold.ContentBuild.Tests;

public sealed class MusicTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    private Pcm Song(string part, string head = "")
    {
        File.WriteAllText(Path.Combine(_folder, "a.song"), $"chords A Dm F\norder A\n{head}{part}\n");
        return Instrument.Play("song", ["a"], _folder);
    }

    [Fact]
    public void A_song_closes_its_circle_and_repeats()
    {
        var sound = Song("tune A flute 0.5 0 | . . . . . . . . | . . . . D5---");
        Assert.Equal(6 * sound.Rate, sound.Frames);
        Assert.Null(sound.Fault(loop: true));
        // Notes that ring on past the end are heard at the beginning.
        Assert.Contains(sound.Channels[0].Take(2000), s => MathF.Abs(s) > 0.01f);
        Assert.Equal(sound.Channels[0], Song("tune A flute 0.5 0 | . . . . . . . . | . . . . D5---").Channels[0]);
    }

    [Fact]
    public void A_score_says_how_long_bars_are_how_late_beats_come_and_how_high_tunes_lie()
    {
        const string Waltz = "tempo 60\nmetre 6\nswing 0.5\n";
        var sound = Song("tune A kalimba 0.5 0 | . D5 . . . .", Waltz);
        Assert.Equal(6 * sound.Rate, sound.Frames);
        Assert.Equal(0.75, Array.FindIndex(sound.Channels[0], s => MathF.Abs(s) > 0.1f) / (double)sound.Rate, 0.02);
        Assert.Equal(sound.Channels[0], Song("tune A kalimba -1 0.5 0 | . D6 . . . .", Waltz).Channels[0]);
    }

    [Fact]
    public void A_chord_turns_to_stay_above_its_lowest_note() =>
        Assert.Equal(Song("tune A harp 0.5 0 | D5+A5------- | F5+C5-------").Channels[0], Song("play A harp C5 0.5 0 | 1+5-------").Channels[0]);

    [Theory]
    [InlineData("metre 0", "a.song:3: a bar has 2 to 16 beats, and metre comes before all parts")]
    [InlineData("tune A flute 0.5 0 | D5--- D5-- | D5-------", "a.song:3: a bar ends after 7 of 8 beats")]
    [InlineData("tune A flut 0.5 0 | D5-------", "a.song:3: nothing sounds like 'flut'; did you mean 'flute'?")]
    [InlineData("tune A flute 0.5 0 | H5-------", "a.song:3: 'H' is no note name such as D, F# or Bb")]
    [InlineData("play A flute 0.5 0 | 1-------", "a.song:3: before the first | stand sections, instrument, octave (of play), loudness and place")]
    public void Mistakes_are_named(string line, string message) => Assert.Equal(message, Assert.Throws<FormatException>(() => Song(line)).Message);

    [Theory]
    [InlineData("strokes", "1 drum lute:D4,A4/0.05@0.1*0.5")]
    [InlineData("say", "flute D4 quick 0 2 . -1-")]
    public void Short_sounds_begin_softly_and_end_in_silence(string instrument, string words)
    {
        var sound = Instrument.Play(instrument, words.Split(' '));
        Assert.Null(sound.Fault(loop: false));
        Assert.InRange(MathF.Abs(sound.Channels[0][0]), 0, 0.01f);
    }
}
