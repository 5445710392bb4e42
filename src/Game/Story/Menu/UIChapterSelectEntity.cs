using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.Story;

/// <summary>A page of the chapter list: a small theatre whose film plays in a loop.</summary>
public sealed class UIChapterSelectEntity : CircularEntityMenu
{
    private const float Patience = 1;

    [Scene] private MoviePlayer? _moviePlayer;
    private readonly StateStack _localSm = new();

    /// <summary>The chapter that the film belongs to; 0: none.</summary>
    public int SeriesNo { get; private set; }
    public int ChapterNo { get; private set; }

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ChapterSelectRecord chapter) return;
        _localSm.Init();
        if (_moviePlayer?.IsPlaying == true && (SeriesNo, ChapterNo) == (chapter.Series, chapter.Chapter)) return;
        Release();
        _localSm.Push(CoStatePlayMovie_(chapter.MovieName));
        (SeriesNo, ChapterNo) = (chapter.Series, chapter.Chapter);
    }

    public override void Tick() => _localSm.Tick();

    public override void Reset()
    {
        base.Reset();
        (SeriesNo, ChapterNo) = (0, 0);
        Release();
        _localSm.Init();
    }

    protected override void OnDestroyed() => Reset();

    /// <summary>A film that isn't ready in time isn't shown; the still picture behind it stays.</summary>
    private IEnumerator CoStatePlayMovie_(string movieName)
    {
        if (_moviePlayer == null || movieName == "") yield break;
        GameHelper.SetActive(_moviePlayer, true);
        _moviePlayer.HideScreen();
        yield return null;
        _moviePlayer.SetFile(GameData.ToMovieAssetBundlePath(movieName));
        _moviePlayer.Prepare();
        for (var timer = 0f; !_moviePlayer.IsReady && timer < Patience; timer += Clock.Delta) yield return null;
        if (!_moviePlayer.IsReady) yield break;
        _moviePlayer.PlayWithLoop();
        yield return null;
        _moviePlayer.ShowScreen();
    }

    private void Release()
    {
        _moviePlayer?.Stop();
        _moviePlayer?.HideScreen();
        _moviePlayer?.Release();
    }
}
