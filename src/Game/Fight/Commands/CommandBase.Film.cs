using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>Films over the whole board.</summary>
public abstract partial class CommandBase
{
    private static readonly HashSet<string> MissingFilms = [];

    static CommandBase() => World.Resetting += MissingFilms.Clear;

    /// <summary>A film of the download. One that isn't there counts as played, which is told once a name.</summary>
    protected IEnumerator CoFilmNamed(ModelFight model, string name, Func<int, bool> goesOn)
    {
        var path = GameData.ToMovieAssetBundlePath(name);
        // Boards without a screen miss none.
        if (path == "" && model.MainLayerContext?.P1.Root3D != null && MissingFilms.Add(name)) Sixfold.Engine.Log.Info($"There is no film '{name}'");
        return CoFilm(model, path, goesOn);
    }

    /// <summary>Borrows the main screen's player and gives it back as it was. A film that can't be shown is left out.</summary>
    /// <param name="model">The fight.</param>
    /// <param name="path">Empty = no film.</param>
    /// <param name="goesOn">Told the film's frame in each of ours; false cuts it short.</param>
    protected IEnumerator CoFilm(ModelFight model, string path, Func<int, bool> goesOn)
    {
        var film = model.MainLayerContext?.MovieYuv;
        if (film == null || path == "") yield break;
        var place = film.Transform;
        var (at, size) = (place?.AnchoredPosition ?? default, place?.SizeDelta ?? default);
        place?.AnchoredPosition = Vector3.Zero;
        place?.Resize(Director.TargetScreenWidth, Director.TargetScreenHeight);
        GameHelper.SetActive(film, true);
        film.HideScreen();
        yield return null;

        film.SetFile(path);
        film.Prepare();
        yield return Wait.Until(this, "the film to be ready", () => film.IsReady || film.HasStopped);
        if (film.IsReady)
        {
            film.Play();
            yield return null;
            film.ShowScreen();
            var ticks = 0;
            while (!Wait.Done(this, "the film's end", !goesOn(film.FrameNo < 0 ? ticks : film.FrameNo) || !film.IsPlaying, limit: 60))
            {
                ticks++;
                yield return null;
            }

            film.Stop();
            yield return Wait.Until(this, "the film to stop", () => film.HasStopped);
            film.Release();
        }

        GameHelper.SetActive(film, false);
        film.HideScreen();
        place?.AnchoredPosition = at;
        place?.SizeDelta = size;
    }
}
