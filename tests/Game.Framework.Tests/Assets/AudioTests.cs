/*
 * Checks music, sound effects, voices and the cue sheets from which they play. The constructor
 * sets up the managers and registers one sheet; after that the tests make requests and let the
 * stage run frames, since music requests and fades take effect only as frames pass. The managers
 * are static, so a test works on shared state and has to start from what the constructor prepared.
 * Cue sheets are counted by reference and can be put back to a snapshot.
 */
using Plinth.Media.Middleware;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Framework.Tests.Assets;

public class AudioTests
{
    private const string Sheet = "test";
    private readonly Stage _stage = new();

    public AudioTests()
    {
        Managers.Stand();
        CueManager.RegisterWithFullPath(Sheet, "mw/atom/test.acb", "mw/atom/test.awb");
    }

    /// <summary>The volumes of "low" and "drone" in each tick after the request, in tenths; x = silence.</summary>
    private string Change(CueingType type, int ticks)
    {
        MusicManager.RequestPlay(Sheet, "low", CueingType.Plain, 0);
        // The old music has to be sounding at full volume before the change is requested, or the
        // fade would start from somewhere else.
        _stage.Frames(3);
        MusicManager.RequestPlay(Sheet, "drone", type, 0.25f);
        var heard = new List<string>();
        for (var i = 0; i < ticks; i++)
        {
            _stage.Frames();
            // Each tick gives two characters, the old music first, so "73" means low at 0.7 and
            // drone at 0.3.
            heard.Add(Level("low") + Level("drone"));
        }

        return string.Join(' ', heard);
    }

    private static string Level(string cue)
    {
        // A new cue may be on either of the two players, so it is looked up by name. A dash means
        // that no player holds the cue, which differs from 0, a player that is silent.
        var player = new[] { MusicManager.CurrentPlayer!, MusicManager.AnotherPlayer! }.FirstOrDefault(p => p.CueName == cue);
        // Hexadecimal keeps full volume to one character: 10 tenths are written as A.
        return player == null ? "-" : $"{(int)MathF.Round(player.Source.Volume * 10):X}";
    }

    [Theory]
    [InlineData(CueingType.Plain, "-A -A")]
    [InlineData(CueingType.Cliff, "A- 9- 7- 6- 5- 3- 2- 1- 0- -A -A")]
    [InlineData(CueingType.Gorge, "A- 9- 7- 6- 5- 3- 2- 1- 0- -0 -1 -3 -4 -5 -7 -8 -9 -A -A")]
    [InlineData(CueingType.Ridge, "A0 91 73 64 55 37 28 19 0A -A -A")]
    public void New_music_takes_the_place_of_the_old(CueingType type, string expected) => Assert.Equal(expected, Change(type, expected.Split(' ').Length));

    [Fact]
    public void The_newest_request_wins_and_the_same_music_goes_on()
    {
        MusicManager.RequestPlay(Sheet, "low", CueingType.Cliff, 0);
        _stage.Frames(2);
        MusicManager.RequestPlay(Sheet, "low", CueingType.Plain, 0);
        _stage.Frames(2);
        MusicManager.RequestPlay(Sheet, "middle", CueingType.Plain, 0);
        // Both requests come before the next frame, so "middle" is replaced while it is still
        // waiting.
        MusicManager.RequestPlay(Sheet, "high", CueingType.Plain, 0);
        _stage.Frames(1);
        Assert.Equal("high", MusicManager.CurrentSource!.Cue);
        MusicManager.RequestStop(CueingType.Gorge, 0.1f);
        _stage.Frames(8);
        Assert.Equal((false, false), (MusicManager.IsPlaying, MusicManager.IsActive));
        // A missing cue is no reason to stay silent for ever.
        MusicManager.RequestPlay(Sheet, "missing", CueingType.Plain, 0);
        _stage.Frames(3);
        MusicManager.RequestPlay(Sheet, "drone", CueingType.Plain, 0);
        _stage.Frames(3);
        Assert.True(MusicManager.IsPlaying);
        // Unlike a requested stop, this takes effect without a frame.
        MusicManager.Abort();
        Assert.False(MusicManager.IsPlaying);
    }

    [Fact]
    public void Chosen_volumes_reach_what_sounds_and_are_kept()
    {
        SoundManager.MasterVolume = 1.5f;
        SoundManager.Play(Sheet, "low");
        SoundManager.MasterVolume = 0.5f;
        // The system player keeps volume 1: the master volume reaches the main source only.
        Assert.Equal((0.5f, 0.5f, 1f), (Prefs.GetFloat("SoundVolume"), SoundManager.MainSource!.Volume, SoundManager.SystemPlayer!.Source.Volume));
        SoundManager.Mute = true;
        // Muting leaves the chosen 0.5 untouched and lowers only the adjusted volume, so the
        // choice is still there afterwards.
        Assert.Equal((0.5f, 0f, 0f, 1f), (SoundManager.MasterVolume, SoundManager.AdjustedMasterVolume, SoundManager.MainSource.Volume, SoundManager.SystemPlayer.Source.Volume));
        // IsMute follows the stored preference, and a stored 2 doesn't count as mute.
        Prefs.Set("SoundMute", 2);
        Assert.False(SoundManager.IsMute);
    }

    [Fact]
    public void A_pause_cuts_short_sounds_and_holds_borrowed_players()
    {
        var loop = SoundManager.NewPlayer()!;
        var held = SoundManager.PlayWithPlayer(loop, Sheet, "drone", 1, 0);
        var cut = SoundManager.Play(Sheet, "low");
        var voice = VoiceManager.PlayWithLipSync(Sheet, "low");
        _stage.Frames();
        Loop.Pause(true);
        _stage.Frames();
        Assert.Equal((true, false, true, true), (SoundManager.IsPlaying(held), SoundManager.IsPlaying(cut), SoundManager.IsPaused, voice.Paused));
        // During a pause the shared player starts nothing, and id 0 says so. A borrowed player
        // accepts the request but begins paused, and sounds once the pause ends.
        Assert.Equal(0u, SoundManager.Play(Sheet, "low").Id);
        var later = SoundManager.PlayWithPlayer(loop, Sheet, "low", 0.5f, 0);
        Assert.True(later.Paused);
        Loop.Pause(false);
        Assert.False(later.Paused || SoundManager.IsPaused || voice.Paused);
        // The shared player keeps its volume and pitch.
        Assert.Equal(0u, SoundManager.PlayWithPlayer(SoundManager.MainPlayer, Sheet, "low", 0.5f, 0).Id);
        SoundManager.DelPlayer(loop);
        // A returned player is handed out again. With the seven that follow, eight are lent, and
        // the ninth request gets null.
        Assert.Same(loop, SoundManager.NewPlayer());
        for (var i = 0; i < 7; i++) Assert.NotNull(SoundManager.NewPlayer());
        Assert.Null(SoundManager.NewPlayer());
    }

    [Fact]
    public void A_screen_can_wait_for_the_latest_voice()
    {
        var first = VoiceManager.Play(Sheet, "low");
        Assert.Equal(first, VoiceManager.LatestPlayback);
        VoiceManager.Play(Sheet, "");
        // The empty cue didn't replace the latest playback: the first voice still counts and is
        // still sounding.
        Assert.True(VoiceManager.IsPlayingLatestPlayback);
        VoiceManager.AttachAnalyzer();
        VoiceManager.PlayWithLipSync(Sheet, "low");
        _stage.Frames(6);
        Assert.InRange(VoiceManager.Analyzer.Level, 0.05f, 1);
        _stage.Frames(20);
        Assert.False(VoiceManager.IsPlayingLatestPlayback);
    }

    [Fact]
    public void Playing_from_a_removed_sheet_is_logged_but_not_in_its_last_frame()
    {
        var told = new List<string>();
        Log.Written += (_, line) => told.Add(line);
        CueManager.Unregister(Sheet);
        SoundManager.Play(Sheet, "low");
        // In the frame in which the sheet was removed a request for it stays quiet; one frame
        // later the same request is logged, once and with the name of the sheet.
        Assert.Empty(told);
        _stage.Frames();
        SoundManager.Play(Sheet, "low");
        Assert.Contains(Sheet, Assert.Single(told));
    }

    /// <summary>+a registers, -a unregisters, S takes a snapshot, R restores it, ! releases all.</summary>
    [Theory]
    [InlineData("+a +a -a", "a1")]
    [InlineData("+a +a -a -a", "")]
    [InlineData("+a S +b +b -a R", "a1")]
    [InlineData("+a +a S -a R", "a2")]
    [InlineData("+a S R R", "")]
    [InlineData("+a +a +a !", "")]
    public void Sheets_are_counted_and_a_scene_leaves_what_it_found(string steps, string expected)
    {
        // The constructor's own sheet would otherwise appear in the list.
        CueManager.ReleaseAll();
        foreach (var step in steps.Split(' '))
        {
            switch (step[0])
            {
                case '+': CueManager.RegisterWithFullPath(step[1..], "mw/atom/test.acb"); break;
                case '-': CueManager.Unregister(step[1..]); break;
                case 'S': CueManager.TakeSnapshot(); break;
                case 'R': CueManager.RestoreSnapshot(); break;
                case '!': CueManager.ReleaseAll(); break;
            }
        }

        // The number is the reference count. In "+a S +b +b -a R" the restore drops both
        // references to b and brings a back with 1; in "+a S R R" the second restore has no
        // snapshot left and ends with nothing.
        Assert.Equal(expected, string.Join(' ', CueManager.CueMap.GetList().Select(p => p.Key + p.Value.ReferencedCount)));
        foreach (var name in new[] { "a", "b" }) Assert.Equal(expected.Contains(name), CueManager.ExistsCueSheet(name));
    }
}
