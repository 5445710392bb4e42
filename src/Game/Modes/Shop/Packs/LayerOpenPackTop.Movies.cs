using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>What the pack in view may bring, one film after the other. A tap on a film shows its card.</summary>
public sealed partial class LayerOpenPackTop
{
    /// <summary>How many seconds the next film may take to get ready before another one gets its turn.</summary>
    private const float MoviePatience = 2;

    [Scene] private Transform? _moviePlayerRoot;
    [Scene] private MovieDownloader? _movieDownloader;
    [Scene] private PackTheatre? _theatre;

    public List<MoviePlayer> MoviePlayers { get; } = [];
    /// <summary>The film that was begun last.</summary>
    public MovieInfo? PlayMovieInfo { get; private set; }

    private void PlayMovies()
    {
        StopMovies();
        GetSubSm(0).Push(CoStatePlayMovie_());
    }

    private void StopMovies()
    {
        GetSubSm(0).Init();
        ReleaseMoviePlayers_();
    }

    private IEnumerator CoStatePlayMovie_()
    {
        var list = CurrentPackRecord.MovieRecords.OrderBy(_ => Chance.Show.Float())
            .Select(record => Model!.MovieInfos.GetValueOrDefault(record.MovieId)).OfType<MovieInfo>().ToArray();
        foreach (var _ in list)
        {
            var player = Model!.NewObjectAsComponent<MoviePlayer>(nameof(MoviePlayer));
            if (player == null) yield break;
            GameHelper.SetParentAndResetSRT(player.Transform, _moviePlayerRoot);
            MoviePlayers.Add(player);
            GameHelper.SetActive(player, true);
            player.HideScreen();
        }

        var prepared = new bool[list.Length];
        for (var (current, waited) = (0, 0f); list.Length > 0;)
        {
            for (var i = 0; i < list.Length; i++)
            {
                if (!list[i].DownloadFinished) continue;
                if (!prepared[i])
                {
                    prepared[i] = MoviePlayers[i].SetFile(list[i].FilePath);
                    MoviePlayers[i].Prepare();
                }
                else if (MoviePlayers[i].ManaPlayer?.Status == FilmStatus.Error)
                {
                    // The film will be downloaded again, so that it's complete when the player comes back.
                    FileHelper.SafeDeleteFile(list[i].FilePath);
                    list[i].DownloadFinished = false;
                }
            }

            var player = MoviePlayers[current];
            if (prepared[current] && player.IsReady)
            {
                // The film loops, because nothing starts the next one while a dialog is open over the stall.
                player.PlayWithLoop();
                PlayMovieInfo = list[current];
                ShowTheatre(PlayMovieInfo);
                // The film's first picture only appears one frame later.
                yield return null;
                player.ShowScreen();
                while (player.IsPlaying && player.FrameNo < player.ManaPlayer!.Count) yield return null;
                player.Stop();
                player.HideScreen();
                player.Prepare();
            }
            else if (waited <= MoviePatience)
            {
                waited += Director.DeltaTime;
                yield return null;
                continue;
            }

            (current, waited) = ((current + 1) % list.Length, 0);
        }
    }

    private void ReleaseMoviePlayers_()
    {
        foreach (var player in MoviePlayers)
        {
            player.Stop();
            player.HideScreen();
            player.Release();
            World.Destroy(player.Object);
        }

        MoviePlayers.Clear();
        PlayMovieInfo = null;
        ShowTheatre(null);
    }

    /// <summary>A film replaces the rare cards behind the pack.</summary>
    private void ShowTheatre(MovieInfo? film)
    {
        _packShelf?.HidesHopes = film != null;
        _theatre?.Show(film?.MovieUnitId ?? 0);
    }
}
