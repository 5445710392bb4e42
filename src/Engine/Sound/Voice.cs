namespace Sixfold.Engine;

/// <summary>One sound that is playing. The main thread controls it, the mixer's thread plays it.</summary>
internal sealed class Voice
{
    private const int Room = 512;
    /// <summary>In seconds. Sounds that start closer together than this are heard as one.</summary>
    private const float AtOnce = 0.04f;

    private readonly float[] _frames = new float[2 * Room];
    private int _have;
    private double _at;
    private float _left, _right;
    private volatile WaveReader? _reader;

    public required uint Id { get; init; }
    public required long Born { get; init; }
    /// <summary>Silent until its source sets the volume.</summary>
    public float Volume;
    public float CueVolume = 1, Pan;
    /// <summary>What it plays, for reports.</summary>
    public string Name = "";
    /// <summary>The cue that it plays; null for loops.</summary>
    public Cue? Once;
    /// <summary>How much faster than recorded.</summary>
    public float Pitch = 1;
    /// <summary>How loud the last mixed piece was, 0 to 1.</summary>
    public float Level;
    public volatile bool Paused, Ending, Over;
    /// <summary>How much of it was heard, in frames of the mixer.</summary>
    public volatile int Heard;

    public WaveReader? Reader { get => _reader; set => _reader = value; }

    /// <summary>A new sound is never "removed" in its first frame, however short it is.</summary>
    public Playing Status
    {
        get
        {
            if (Ending || (Over && Clock.Frame > Born)) return Playing.Removed;
            return _reader == null && !Over ? Playing.Preparing : Playing.Playing;
        }
    }

    public bool HasJustBegun => CueVolume > 0 && Heard < AtOnce * Mixer.Rate && !Paused && !Ending && !Over;

    /// <summary>Mixes in its next piece. Changes of loudness, pauses and the end are spread over the piece, so that nothing clicks.</summary>
    public void Mix(Span<float> stereo)
    {
        var reader = _reader;
        var silent = Paused || Ending;
        var loud = silent ? 0 : Volume * CueVolume;
        var (left, right) = (loud * Math.Min(1, 1 - Pan), loud * Math.Min(1, 1 + Pan));
        if (Over || reader == null || (silent && _left + _right == 0))
        {
            Level = 0;
            Over |= Ending;
            return;
        }

        // Sounds start from silence anyway; another fade on top would take the attack from a drum.
        if (Heard == 0 && reader.Place == 0) (_left, _right) = (left, right);
        int count = stereo.Length / 2, i = 0;
        float leftStep = (left - _left) / count, rightStep = (right - _right) / count, sum = 0;
        var step = (double)Pitch * reader.Rate / Mixer.Rate;
        for (; i < count; i++, _at += step)
        {
            while ((int)_at + 1 >= _have && More(reader)) { }
            var k = (int)_at;
            if (k + 1 >= _have) break;
            var part = (float)(_at - k);
            var l = (_left += leftStep) * (_frames[2 * k] + (_frames[2 * k + 2] - _frames[2 * k]) * part);
            var r = (_right += rightStep) * (_frames[2 * k + 1] + (_frames[2 * k + 3] - _frames[2 * k + 1]) * part);
            stereo[2 * i] += l;
            stereo[2 * i + 1] += r;
            sum += l * l + r * r;
        }

        Heard += i;
        // A tune that goes on from its middle is faded in, but its first piece may not have been read yet.
        if (i > 0 || silent) (_left, _right) = (left, right);
        Level = MathF.Sqrt(sum / stereo.Length);
        Over |= Ending || (i < count && reader.Ended);
    }

    /// <summary>Keeps what isn't played yet and reads on.</summary>
    private bool More(WaveReader reader)
    {
        var played = Math.Min((int)_at, _have);
        _have -= played;
        _at -= played;
        Array.Copy(_frames, 2 * played, _frames, 0, 2 * _have);
        var got = reader.Read(_frames.AsSpan(2 * _have));
        _have += got;
        return got > 0;
    }
}
