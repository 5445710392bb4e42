using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>Downloads the films of the packs on sale into their own folder, while the player looks around. Films no longer needed are deleted.</summary>
public sealed class MovieDownloader : TaskNode
{
    private const int InstallConcurrency = 4;
    /// <summary>Seconds until a failed download is tried again; each failure doubles them.</summary>
    private const float FirstPause = 1, LongestPause = 60;

    public static string DirectoryPath => AssetBundleManager.DownloadClientPath + "movies";

    /// <summary>The films still to be downloaded.</summary>
    public List<MovieInfo> DownloadMovieInfos { get; } = [];
    public bool NeedsDownload => DownloadMovieInfos.Count > 0;
    public BatchWebInstaller? BatchWebInstaller { get; private set; }

    /// <param name="needed">All that may be shown now.</param>
    public void Setup(IEnumerable<MovieInfo> needed)
    {
        Stop();
        FileHelper.MakeDir(DirectoryPath);
        var strays = Files();
        foreach (var movie in needed)
        {
            movie.DownloadFinished = strays.Remove(movie.FilePath);
            if (!movie.DownloadFinished) DownloadMovieInfos.Add(movie);
        }

        foreach (var file in strays) FileHelper.SafeDeleteFile(file);
        Fsm.Init();
        Fsm.Push(CoDownload());
    }

    public override int OnUpdate(float dt)
    {
        Fsm.Tick();
        return base.OnUpdate(dt);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Stop();
    }

    private static HashSet<string> Files() => [.. FileHelper.GetFiles(DirectoryPath).Select(file => file.Replace('\\', '/'))];

    private void Stop()
    {
        BatchWebInstaller?.Dispose();
        BatchWebInstaller = null;
        DownloadMovieInfos.Clear();
    }

    /// <summary>Downloads films until all are there, or the player leaves.</summary>
    private IEnumerator CoDownload()
    {
        for (var pause = FirstPause; NeedsDownload; pause = Math.Min(pause * 2, LongestPause))
        {
            BatchWebInstaller = new(InstallConcurrency) { onComplete = _ => TakeArrived() };
            var films = DownloadMovieInfos.OrderBy(_ => Chance.Show.Float());
            BatchWebInstaller.installQueue.AddRange(films.Select(movie => new BatchWebInstaller.Batch(movie.DownloadURL, movie.FilePath)));
            BatchWebInstaller.Start();
            while (BatchWebInstaller.status is BatchWebInstaller.Status.Busy or BatchWebInstaller.Status.ErrorOccured)
            {
                BatchWebInstaller.Update();
                yield return null;
            }

            BatchWebInstaller.Dispose();
            BatchWebInstaller = null;
            for (var waited = 0f; NeedsDownload && waited < pause; waited += Director.DeltaTime) yield return null;
        }
    }

    private void TakeArrived()
    {
        var files = Files();
        foreach (var movie in DownloadMovieInfos) movie.DownloadFinished = files.Contains(movie.FilePath);
        DownloadMovieInfos.RemoveAll(movie => movie.DownloadFinished);
    }
}
