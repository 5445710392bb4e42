using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tests;

public sealed class SoundTests : IDisposable
{
    private const float Step = 1 / 30f;

    private readonly HeadlessHost _host = new();
    private readonly List<string> _log = [];
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public SoundTests()
    {
        _host.ContentFolder = _folder;
        Loop.Start(_host);
        Log.Written += Collect;
    }

    public void Dispose()
    {
        Log.Written -= Collect;
        Directory.Delete(_folder, true);
    }

    private void Collect(LogLevel level, string text) => _log.Add($"{level}: {text}");

    /// <summary>Cues "a", "b" … of these lengths, each a tone.</summary>
    private void Sheet(bool stream, bool loop, params float[] seconds) =>
        Sheet(stream, loop, [.. seconds.Select(s => Instrument.Play("tone", ["441", FormattableString.Invariant($"{s}")]))]);

    private void Sheet(bool stream, bool loop, params Pcm[] sounds)
    {
        var (list, waves) = SheetFile.Write([.. sounds.Select((sound, i) =>
            (new Cue($"{(char)('a' + i)}", sound.Frames, sound.Rate) { Streamed = stream, Loop = loop }, OggWriter.Write(sound, loop)))]);
        File.WriteAllBytes(Path.Combine(_folder, "s.acb"), list);
        File.WriteAllBytes(Path.Combine(_folder, "s.awb"), waves);
        Assert.True(Sheets.Add("s", "s.acb", stream ? "s.awb" : null));
    }

    private static SoundSource Source(string cue = "a")
    {
        var source = new SceneObject(cue).Add<SoundSource>();
        (source.Sheet, source.Cue) = ("s", cue);
        return source;
    }

    private static float SecondsOf(Playback playback)
    {
        var frames = 0;
        for (; playback.Status != Playing.Removed && frames < 300; frames++) Loop.Frame();
        return frames * Step;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Sixteen_voices_end_on_time_without_a_device(bool stream)
    {
        var seconds = Enumerable.Range(1, 16).Select(i => i * 0.13f).ToArray();
        Sheet(stream, false, seconds);
        var playbacks = seconds.Select((_, i) => Source($"{(char)('a' + i)}").Play()).ToArray();
        var ends = new float[16];
        for (var frame = 1; frame < 80; frame++)
        {
            Loop.Frame();
            for (var i = 0; i < 16; i++)
                if (ends[i] == 0 && playbacks[i].Status == Playing.Removed) ends[i] = frame * Step;
        }

        for (var i = 0; i < 16; i++) Assert.InRange(ends[i] - seconds[i], 0, 4 * Step);
        Assert.Equal(0, Mixer.Count);
    }

    [Fact]
    public void A_sound_is_never_removed_in_its_first_frame_and_what_is_missing_always_is()
    {
        Sheet(false, false, 0.001f);
        Assert.Equal(Playing.Removed, default(Playback).Status);
        Assert.Equal(0u, Source("z").Play().Id);
        var playback = Source().Play();
        Assert.NotEqual(Playing.Removed, playback.Status);
        Assert.InRange(SecondsOf(playback), Step, 4 * Step);
    }

    [Fact]
    public void Pitch_pause_and_stop_change_the_length()
    {
        Sheet(false, false, 1);
        var source = Source();
        source.Pitch = 1200;
        Assert.InRange(SecondsOf(source.Play()), 0.5f, 0.63f);
        source.Pitch = 0;
        var held = source.Play();
        for (var i = 0; i < 15; i++) Loop.Frame();
        held.Pause(true);
        for (var i = 0; i < 60; i++) Loop.Frame();
        Assert.Equal(Playing.Playing, held.Status);
        held.Pause(false);
        Assert.InRange(SecondsOf(held), 0.4f, 0.63f);
        var stopped = source.Play();
        source.Stop();
        Assert.Equal((Playing.Removed, Playing.Removed), (stopped.Status, source.Status));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_loop_goes_on_without_a_gap_and_repeats_exactly(bool stream)
    {
        var runs = Enumerable.Range(0, 2).Select(_ =>
        {
            Loop.Start(_host);
            Sheet(stream, true, 0.5f);
            var source = Source();
            var analyzer = new Analyzer();
            analyzer.Attach(source);
            source.Play();
            var levels = new List<float>();
            for (var i = 0; i < 90; i++)
            {
                Loop.Frame();
                levels.Add(analyzer.Level);
            }

            source.Volume = 0;
            Loop.Frame();
            Loop.Frame();
            Assert.Equal(0, analyzer.Level);
            return levels;
        }).ToArray();
        Assert.Equal(runs[0], runs[1]);
        Assert.All(runs[0].Skip(4), level => Assert.InRange(level, 0.25f, 0.36f));
    }

    /// <summary>The Ogg library's own way back to the beginning misses it by some blocks.</summary>
    [Fact]
    public void A_tune_repeats_with_its_first_beat()
    {
        // Half a second with a click.
        var wave = new float[Mixer.Rate / 2];
        wave[300] = 0.8f;
        Sheet(true, true, new Pcm(Mixer.Rate, wave));
        var source = Source();
        var analyzer = new Analyzer();
        analyzer.Attach(source);
        source.Play();
        var clicks = new List<int>();
        for (var frame = 0; frame < 90; frame++)
        {
            Loop.Frame();
            if (analyzer.Level > 0.005f) clicks.Add(frame);
        }

        Assert.Equal(clicks.Select((_, i) => clicks[0] + 15 * i), clicks);
        Assert.InRange(clicks.Count, 5, 6);
    }

    [Fact]
    public void A_tune_continues_from_anothers_position()
    {
        Sheet(true, false, 1, 1);
        var first = Source().Play();
        for (var i = 0; i < 15; i++) Loop.Frame();
        var second = Source("b").Play();
        second.GoOnFrom(first);
        Assert.InRange(SecondsOf(second), 0.4f, 0.63f);
    }

    [Theory]
    [InlineData(1, 0.5f)]
    // The Ogg library can't seek to the last page.
    [InlineData(5, 0.9f)]
    public void A_tune_can_begin_with_a_later_part(float seconds, float part)
    {
        Sheet(true, false, seconds);
        var tune = Source().Play();
        tune.BeginAt(part);
        Assert.InRange(SecondsOf(tune), 0.4f, 0.63f);
    }

    [Fact]
    public void A_tune_that_begins_later_is_faded_in()
    {
        Sheet(true, false, 1);
        Source().Play().BeginAt(0.5f);
        Loop.Frame();
        var heard = new float[2 * 960];
        // The file is read beside the mixer.
        SpinWait.SpinUntil(() =>
        {
            Mixer.Mix(heard);
            return heard.Max() > 0;
        }, 5000);
        Assert.InRange(heard.Max(), 0.4f, 0.55f);
        Assert.InRange(heard[..(2 * 100)].Max(), 0, 0.1f);
    }

    [Fact]
    public void A_sound_is_heard_from_its_beginning()
    {
        Sheet(false, false, 0.5f);
        SecondsOf(Source().Play());
        Source().Play();
        var heard = new float[2 * 960];
        Mixer.Mix(heard);
        for (var i = 0; i < 960; i++)
        {
            var time = i / (float)Mixer.Rate;
            Assert.Equal(0.5f * Math.Min(1, time / 0.005f) * MathF.Sin(MathF.Tau * 441 * time), heard[2 * i], 0.05f);
        }
    }

    [Fact]
    public void A_stroke_has_its_full_force_from_the_first_moment()
    {
        Sheet(false, false, 0.5f);
        SecondsOf(Source().Play());
        Source().Play();
        var heard = new float[2 * 4800];
        Mixer.Mix(heard);
        Assert.InRange(heard[..(2 * 480)].Max(), 0.45f, 0.55f);
    }

    [Fact]
    public void Ten_cards_that_move_at_once_sound_like_one()
    {
        Sheet(false, false, 0.5f);
        SecondsOf(Source().Play());
        Assert.Equal(Loudest(1), Loudest(10), 0.02f);
    }

    [Fact]
    public void Half_the_volume_is_half_as_loud_which_is_ten_decibels()
    {
        Sheet(false, false, 0.5f);
        SecondsOf(Source().Play());
        Assert.Equal(10, 20 * MathF.Log10(Loudest(1) / Loudest(1, 0.5f)), 0.3f);
    }

    private static float Loudest(int sounds, float volume = 1)
    {
        var heard = new float[9600];
        var source = Source();
        source.Volume = volume;
        var playbacks = Enumerable.Range(0, sounds).Select(_ => source.Play()).ToArray();
        Mixer.Mix(heard);
        foreach (var playback in playbacks) SecondsOf(playback);
        return heard.Max();
    }

    [Fact]
    public void A_cut_sheet_is_refused_and_a_cut_wave_only_falls_silent()
    {
        Sheet(true, false, 1);
        Assert.False(Sheets.Add("t", File.ReadAllBytes(Path.Combine(_folder, "s.acb"))[..20]));
        Assert.False(Sheets.Add("t", "missing.acb"));
        File.WriteAllBytes(Path.Combine(_folder, "s.awb"), new byte[10]);
        Assert.InRange(SecondsOf(Source().Play()), 0, 0.2f);
        Assert.Equal(3, _log.Count);
        Assert.All(_log, line => Assert.StartsWith("Warn", line));
    }

    [Fact]
    public void A_single_sound_can_be_placed_and_panned()
    {
        var clip = new SoundClip("a", OggWriter.Write(Instrument.Play("tone", ["441", "1"])));
        Assert.InRange(clip.Length, 1, 1.1f);
        var source = new SceneObject("o").Add<ClipSource>();
        (source.Clip, source.Pan) = (clip, 1);
        source.Play();
        source.Time = 0.5f;
        Loop.Frame();
        Assert.InRange(source.Time, 0.5f, 0.6f);
        var heard = new float[960];
        Mixer.Mix(heard);
        Assert.Equal((0, true), (heard.Where((_, i) => i % 2 == 0).Max(MathF.Abs), heard.Max() > 0.4f));
        for (var i = 0; i < 19; i++) Loop.Frame();
        Assert.False(source.Playing);
        Assert.Throws<InvalidDataException>(() => new SoundClip("b", new byte[100]));
    }

    [Fact]
    public async Task A_sound_can_be_placed_while_the_card_plays_it()
    {
        var source = new SceneObject("o").Add<ClipSource>();
        (source.Clip, source.Loop) = (new SoundClip("a", OggWriter.Write(Instrument.Play("tone", ["441", "1"]))), true);
        source.Play();
        var card = Task.Run(() =>
        {
            var heard = new float[9600];
            for (var i = 0; i < 2000; i++) Mixer.Mix(heard);
        });
        while (!card.IsCompleted) source.Time = source.Clip.Length;
        await card;
    }
}
