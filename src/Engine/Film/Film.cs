using StbImageSharp;

namespace Sixfold.Engine;

public enum FilmStatus { Stop, DecodingHeader, WaitingPreparation, Preparing, Ready, Playing, PlayEnd, Error, Stopping, ReadyForRendering }

/// <summary>
/// Plays a film into the <see cref="RawImage"/> beside it. A slow machine drops pictures, not time.
/// A missing or damaged film ends in <see cref="FilmStatus.Error"/>, and a hidden one counts as ended: nothing waits for either.
/// </summary>
public sealed class Film : Component, IMover
{
    private Func<byte[]>? _source;
    private AsyncOp? _reading;
    private FilmFile? _file;
    private FilmReel? _reel;
    private Texture? _texture;
    private Playback _sound;
    private double _time;
    private float _volume = 1;
    private int _round;

    [Scene] public bool Loop { get; set; }
    [Scene] public float Speed { get; set; } = 1;
    [Scene] public float Volume { get => _volume; set { _volume = value; _sound.SetVolume(value); } }
    public FilmStatus Status { get; private set; }
    public bool Paused { get; private set; }

    /// <summary>The current picture's number, counted on through all rounds of a loop; -1 while the film isn't playing.</summary>
    public int Frame => Status == FilmStatus.Playing ? (int)(_time * _file!.Rate) : -1;
    /// <summary>Seconds since it began.</summary>
    public float Time => Status == FilmStatus.Playing ? (float)_time : 0;
    /// <summary>In pictures and in seconds; 0 until the film has been read.</summary>
    public int Count => _file?.Count ?? 0;
    public float Length => _file == null ? 0 : _file.Count / _file.Rate;
    /// <summary>The size of its pictures, once the film is ready.</summary>
    public Vector2 Size => _texture == null ? Vector2.Zero : new(_texture.Width, _texture.Height);

    /// <summary>Relative paths are in the shipped content. The file is read when it is prepared.</summary>
    public void Open(string path, long offset = 0, long? size = null)
    {
        path = Path.Combine(Engine.Loop.Host.ContentFolder, path);
        Open(() => Files.ReadPart(path, offset, size));
    }

    public void Open(byte[] data, int size) => Open(() => data[..size]);

    /// <summary>Reads the film and shows its first picture; then it is ready.</summary>
    public void Prepare() => Prepare(false);

    /// <summary>Begins as soon as the film is ready.</summary>
    public void Play()
    {
        if (Status != FilmStatus.Ready)
        {
            Prepare(true);
            return;
        }

        Status = Running ? FilmStatus.Playing : FilmStatus.PlayEnd;
        (_reel, _time, _round, Paused) = (new(_file!), 0, -1, false);
    }

    public void Pause(bool on)
    {
        Paused = on;
        _sound.Pause(on);
    }

    public void Stop() => End(FilmStatus.Stop);

    /// <summary>Releases the file and its pictures.</summary>
    public void Release()
    {
        Stop();
        _file = null;
        Show(null);
        World.DestroyNow(_texture);
        _texture = null;
    }

    protected internal override void OnEnable() => Movers.Join(this);

    protected internal override void OnDisable()
    {
        Movers.Leave(this);
        if (Status == FilmStatus.Playing) End(FilmStatus.PlayEnd);
    }

    protected internal override void OnDestroyed() => Release();

    void IMover.Move(float seconds)
    {
        if (Status != FilmStatus.Playing || Paused) return;
        if (_round >= 0) _time += seconds * Speed;
        var round = Frame / _file!.Count;
        if (_reel!.Error is { } error) Fail(error);
        else if (round > 0 && !Loop) End(FilmStatus.PlayEnd);
        if (Status != FilmStatus.Playing) return;
        if (round != _round) Sound();
        _round = round;
        if (_reel.Take(Frame) is { } picture) Paint(picture);
        _reel.Advance(Frame);
    }

    private void Open(Func<byte[]> source)
    {
        Stop();
        (_source, _file) = (source, null);
    }

    private void Prepare(bool play)
    {
        End(FilmStatus.DecodingHeader);
        var (source, file) = (_source, _file);
        var reading = Background.Run("film", () =>
        {
            file ??= FilmFile.Read(source?.Invoke() ?? throw new InvalidDataException("no film was opened"));
            return (File: file, First: file.Decode(0));
        });
        _reading = reading;
        reading.Completed += _ =>
        {
            if (_reading != reading) return;
            if (reading.Error is { } error)
            {
                Fail(error);
                return;
            }

            (_file, Status) = (reading.Result.File, FilmStatus.Ready);
            Paint(reading.Result.First);
            if (play) Play();
        };
    }

    private void End(FilmStatus status)
    {
        (Status, _reading, _reel) = (status, null, null);
        _sound.Stop();
    }

    private void Fail(string error)
    {
        Log.Warn($"Film of {this}: {error}");
        End(FilmStatus.Error);
    }

    private void Paint(ImageResult picture)
    {
        if (_texture == null || _texture.Width != picture.Width || _texture.Height != picture.Height)
            _texture = new(picture.Width, picture.Height) { Name = "film", Smooth = false };
        picture.Data.CopyTo(_texture.Pixels, 0);
        _texture.Changed();
        Show(_texture);
    }

    private void Show(Texture? texture)
    {
        var screen = Object.Get<RawImage>();
        if (screen != null && screen.Texture != texture) screen.Texture = texture;
    }

    /// <summary>The film's cue begins with each round.</summary>
    private void Sound()
    {
        if (_file!.Cue.Split(' ') is not [var sheet, var cue] || Sheets.Get(sheet)?.Play(cue, false) is not { } voice) return;
        _sound = new(voice.Id);
        _sound.SetVolume(_volume);
    }
}
