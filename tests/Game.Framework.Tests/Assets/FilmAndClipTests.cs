using Plinth.Media.Engine;
using Plinth.Media.Middleware;
using Sixfold.ContentBuild;
using Music = Plinth.Media.Engine.MusicManager;

namespace Sixfold.Game.Framework.Tests.Assets;

public class FilmAndClipTests
{
    private readonly Stage _stage = new();

    private static SoundClip Tone(string name)
    {
        var sound = Instrument.Play("tone", ["440", "0.5"]);
        return new(name, OggWriter.Write(sound));
    }

    [Fact]
    public void A_film_is_asked_each_frame()
    {
        var player = new SceneObject("screen").Add<MoviePlayer>();
        Assert.Equal((false, false, true, -1, false), (player.IsReady, player.IsPlaying, player.HasStopped, player.FrameNo, player.Play()));
        player.SetLoop(true);
        Assert.True(player.IsLooping);
        player.SetMovieMaterial(player.Object.Add<Film>());
        Assert.True(player.SetFile("mana/gallery") && !player.SetFile("mana/gallery", MovieSetMode.Append));
        player.SetLoop(false);
        player.Prepare();
        Assert.Equal((false, true, false), (player.IsReady, player.IsPlaying, player.HasStopped));
        _stage.Frames(2);
        Assert.True(player.IsReady);
        player.Play();
        _stage.Frames(30);
        Assert.InRange(player.FrameNo, 12, 16);
        _stage.Frames(40);
        Assert.Equal((true, -1), (player.HasStopped, player.FrameNo));
        player.SetFile("mana/missing");
        player.Prepare();
        _stage.Frames(2);
        Assert.Equal((true, false), (player.HasStopped, player.IsPlaying));
    }

    [Fact]
    public void Single_sounds_play_by_name_and_leave_with_their_bundle()
    {
        new SceneObject("sounds").Add<NoiseManager>();
        NoiseManager.AddAudioClip(AudioRecordType.StaticSE, "", Tone("always"));
        NoiseManager.AddAudioClip(AudioRecordType.BundleSE, "a", Tone("a"));
        NoiseManager.AddAudioClip(AudioRecordType.BundleSE, "b", Tone("b"));
        var own = NoiseManager.RegistPlayer(new SceneObject("own").Add<ClipSource>())!;
        Assert.True(NoiseManager.Play("a") && !NoiseManager.Play("missing"));
        Assert.False(NoiseManager.PlayWithPlayer("a", NoiseManager.MainPlayer, 1, 1, true));
        Assert.True(NoiseManager.PlayWithPlayer("a", own, 1, 2, true) && own.Pitch == 1);
        NoiseManager.MasterVolume = 0.5f;
        Assert.Equal(0.5f, own.Source.Volume);
        NoiseManager.Pause(true);
        Assert.True(!own.IsPlaying && NoiseManager.Play("a"));
        NoiseManager.Resume();
        Assert.True(own.IsPlaying);
        List<string> bundles = ["b", "c"];
        NoiseManager.PrepareAssetsAndBundleList(bundles);
        Assert.Equal(["c"], bundles);
        Assert.Equal(["always", "b"], NoiseManager.Instance!.AudioMap.GetList().Select(p => p.Key));
    }

    [Fact]
    public void Music_of_single_sounds_changes_like_that_of_sheets()
    {
        new SceneObject("music").Add<Music>();
        foreach (var name in new[] { "a", "b" }) Music.AddAudioClip(AudioRecordType.StaticBGM, "", Tone(name));
        Music.RequestPlay(new("a", duration: 0));
        _stage.Frames(2);
        Music.RequestPlay(new("b", CueingType.Ridge, 0.2f));
        _stage.Frames(12);
        Assert.Equal(("b", true, 1f), (Music.CurrentPlayer!.Clip!.Name, Music.CurrentPlayer.IsPlaying, Music.CurrentPlayer.ScaledVolume));
        Music.RequestStop(CueingType.Plain, 0);
        _stage.Frames(2);
        Assert.False(Music.CurrentPlayer.IsPlaying);
    }
}
