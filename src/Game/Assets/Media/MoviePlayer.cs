namespace Plinth.Media.Middleware;

public enum MovieSetMode
{
    New,
    Append,
    AppendRepeatedly,
}

/// <summary>
/// A film on a screen. There are no events: check it every frame. Set the file, prepare it, wait until it is ready, play it, and show the screen
/// one frame later. Without a film, and after an error, it counts as stopped.
/// </summary>
public sealed class MoviePlayer : Component
{
    private Film? _film;

    /// <summary>The film, where speed and volume are set. By default it is the one on the same object.</summary>
    public Film? ManaPlayer => _film == null ? _film = Object?.Get<Film>() : _film;

    public bool Looping { get; private set; }
    public bool IsLooping => Looping;
    public bool IsReady => Status is FilmStatus.Ready or FilmStatus.ReadyForRendering;
    public bool IsPlaying => !HasStopped;
    public bool HasStopped => Status is FilmStatus.Stop or FilmStatus.PlayEnd or FilmStatus.Error;
    /// <summary>-1 when it has stopped.</summary>
    public int FrameNo => HasStopped ? -1 : Math.Max(0, ManaPlayer!.Frame);

    private FilmStatus Status => ManaPlayer == null ? FilmStatus.Stop : ManaPlayer.Status;

    public void ShowScreen() => SetScreen(true);
    public void HideScreen() => SetScreen(false);
    public void SetMovieMaterial(Film? film) => _film = film;

    /// <summary>False when the player can't take the file. Films can't be queued: New is the only mode that works.</summary>
    public bool SetFile(string moviePath, MovieSetMode setMode = MovieSetMode.New) => Set(setMode, film => film.Open(moviePath));
    public bool SetFileRange(string filePath, long offset, long range, MovieSetMode setMode = MovieSetMode.New) =>
        Set(setMode, film => film.Open(filePath, offset, range));
    public bool SetData(byte[] dataArray, long dataSize, MovieSetMode setMode = MovieSetMode.New) => Set(setMode, film => film.Open(dataArray, (int)dataSize));

    public void SetLoop(bool willLoop)
    {
        Looping = willLoop;
        if (ManaPlayer != null) ManaPlayer.Loop = willLoop;
    }

    public void Prepare() => ManaPlayer?.Prepare();

    public bool Play()
    {
        ManaPlayer?.Play();
        return ManaPlayer != null;
    }

    public bool PlayWithLoop()
    {
        SetLoop(true);
        return Play();
    }

    public void Stop() => ManaPlayer?.Stop();
    public void Pause(bool willPause) => ManaPlayer?.Pause(willPause);
    public void Release() => ManaPlayer?.Release();

    private bool Set(MovieSetMode mode, Action<Film> open)
    {
        if (ManaPlayer == null || mode != MovieSetMode.New) return false;
        open(ManaPlayer);
        return true;
    }

    private void SetScreen(bool shown)
    {
        var screen = Object?.Get<Graphic>();
        if (screen != null) screen.Enabled = shown;
    }
}
