namespace Plinth.Media.Middleware;

public enum MovieSetMode
{
    New,
    Append,
    AppendRepeatedly,
}

/// <summary>A film on a screen. There are no events: ask each frame.</summary>
public sealed class MoviePlayer : Component
{
    public bool Looping { get; private set; }
    public bool IsLooping => Looping;
    public bool IsReady => NotBuilt.Answer(false);
    public bool IsPlaying => NotBuilt.Answer(false);
    public bool HasStopped => NotBuilt.Answer(true);
    public int FrameNo => NotBuilt.Answer(-1);

    public void ShowScreen() => NotBuilt.Answer();
    public void HideScreen() => NotBuilt.Answer();
    public bool SetFile(string moviePath, MovieSetMode setMode = MovieSetMode.New) => NotBuilt.Answer(false);
    public bool SetFileRange(string filePath, long offset, long range, MovieSetMode setMode = MovieSetMode.New) => NotBuilt.Answer(false);
    public bool SetData(byte[] dataArray, long dataSize, MovieSetMode setMode = MovieSetMode.New) => NotBuilt.Answer(false);
    public void SetLoop(bool willLoop) => Looping = willLoop;
    public void Prepare() => NotBuilt.Answer();
    public bool Play() => NotBuilt.Answer(false);

    public bool PlayWithLoop()
    {
        SetLoop(true);
        return Play();
    }

    public void Stop() => NotBuilt.Answer();
    public void Pause(bool willPause) => NotBuilt.Answer();
    public void Release() => NotBuilt.Answer();
}
