namespace Client.Scenes.Fight;

/// <summary>Films over the whole board.</summary>
public abstract partial class CommandBase
{
    /// <summary>A film from the downloaded files, if there is one of this name.</summary>
    protected static IEnumerator CoFilmNamed(ModelFight model, string name, Func<int, bool> goesOn) =>
        HasScreen(model) ? CoFilm(model, GameData.ToMovieAssetBundlePath(name), goesOn) : End();

    protected static bool HasScreen(ModelFight model) => model.MainLayerContext?.P1.Root3D != null;

    /// <param name="model">The fight.</param>
    /// <param name="path">Empty = no film.</param>
    /// <param name="goesOn">Receives the film's frame number in each frame of the game; false cuts the film short.</param>
    protected static IEnumerator CoFilm(ModelFight model, string path, Func<int, bool> goesOn)
    {
        var film = model.MainLayerContext?.MovieYuv;
        return film == null ? End() : SharedDelegates.CoPlay(film, path, Vector2.Zero, SharedDelegates.FullScreen, 1, goesOn);
    }
}
