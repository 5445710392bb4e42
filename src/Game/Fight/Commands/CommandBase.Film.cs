namespace Client.Scenes.Fight;

/// <summary>Films over the whole board.</summary>
public abstract partial class CommandBase
{
    /// <summary>A film of the download, if it has one of this name.</summary>
    protected static IEnumerator CoFilmNamed(ModelFight model, string name, Func<int, bool> goesOn) =>
        HasScreen(model) ? CoFilm(model, GameData.ToMovieAssetBundlePath(name), goesOn) : End();

    protected static bool HasScreen(ModelFight model) => model.MainLayerContext?.P1.Root3D != null;

    /// <param name="model">The fight.</param>
    /// <param name="path">Empty = no film.</param>
    /// <param name="goesOn">Told the film's frame in each of ours; false cuts it short.</param>
    protected static IEnumerator CoFilm(ModelFight model, string path, Func<int, bool> goesOn)
    {
        var film = model.MainLayerContext?.MovieYuv;
        return film == null ? End() : SharedDelegates.CoPlay(film, path, Vector2.Zero, SharedDelegates.FullScreen, 1, goesOn);
    }
}
