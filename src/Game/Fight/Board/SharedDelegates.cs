using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Films over a fight's screen. The movie player is borrowed and given back as it was; a film that can't be shown counts as played.</summary>
public static class SharedDelegates
{
    private const float FastestBanner = 3;
    private static readonly Vector2 BannerSize = new(640, 142);

    public static void PushStatePlayMovie(StateStack state, MoviePlayer moviePlayer, string movieName, Vector2 position, Vector2 size) =>
        state.Push(CoStatePlayMovie(moviePlayer, movieName, position, size, 1));

    public static void PushStatePlayFullScreenMovie(StateStack state, MoviePlayer moviePlayer, string movieName) =>
        PushStatePlayMovie(state, moviePlayer, movieName, Vector2.Zero, FullScreen);

    public static void PushStatePlayBannerMovie(StateStack state, MoviePlayer moviePlayer, string movieName, float speed) =>
        state.Push(CoStatePlayMovie(moviePlayer, movieName, Vector2.Zero, BannerSize, Math.Min(speed, FastestBanner)));

    public static IEnumerator CoStatePlayMovie(MoviePlayer moviePlayer, string movieName, Vector2 position, Vector2 size, float speed) =>
        CoPlay(moviePlayer, GameData.ToMovieAssetBundlePath(movieName), position, size, speed, _ => true);

    internal static Vector2 FullScreen => new(Director.TargetScreenWidth, Director.TargetScreenHeight);

    /// <param name="film">The borrowed movie player.</param>
    /// <param name="path">Empty = no film.</param>
    /// <param name="position">From the screen's middle.</param>
    /// <param name="size">In design pixels.</param>
    /// <param name="speed">1 = as it was made.</param>
    /// <param name="goesOn">Called in every frame with the film's frame number; false cuts it short.</param>
    internal static IEnumerator CoPlay(MoviePlayer film, string path, Vector2 position, Vector2 size, float speed, Func<int, bool> goesOn)
    {
        if (path == "") yield break;
        var place = film.Transform;
        var (formerPlace, formerSize) = (place?.AnchoredPosition ?? default, place?.SizeDelta ?? default);
        place?.AnchoredPosition = new(position, 0);
        place?.Resize(size.X, size.Y);
        GameHelper.SetActive(film, true);
        film.HideScreen();
        yield return null;

        film.SetFile(path);
        film.Prepare();
        yield return Wait.Until(film, "the film to be ready", () => film.IsReady || film.HasStopped);
        if (film.IsReady)
        {
            film.ManaPlayer!.Speed = speed;
            film.Play();
            yield return null;
            film.ShowScreen();
            var ticks = 0;
            while (!Wait.Done(film, "the film's end", !goesOn(film.FrameNo < 0 ? ticks : film.FrameNo) || !film.IsPlaying, limit: 60))
            {
                ticks++;
                yield return null;
            }

            film.Stop();
            yield return Wait.Until(film, "the film to stop", () => film.HasStopped);
            film.Release();
        }

        GameHelper.SetActive(film, false);
        film.HideScreen();
        place?.AnchoredPosition = formerPlace;
        place?.SizeDelta = formerSize;
    }
}
