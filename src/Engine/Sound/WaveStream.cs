using System.Threading;
using NVorbis;

namespace Sixfold.Engine;

/// <summary>A long sound. Workers unpack it a few seconds ahead into a ring, from which the mixer's thread reads.</summary>
internal sealed class WaveStream(Func<byte[]> load, int frames, int rate, bool loop) : WaveReader
{
    private const int Ahead = 4;

    private readonly float[] _ring = new float[2 * Math.Clamp(frames, 4096, Ahead * rate)];
    private byte[]? _packed;
    private VorbisReader? _ogg;
    private AsyncOp? _work;
    private int _place;
    private long _written, _read;
    private volatile bool _last;

    public int Frames => frames;
    public override int Rate => rate;
    /// <summary>Where it starts. Set only before it is heard.</summary>
    public override int Place { get; set => field = _place = value % frames; }
    public override bool Ended => _last && Volatile.Read(ref _written) == _read;

    public override int Read(Span<float> stereo)
    {
        var count = (int)Math.Min(stereo.Length, Volatile.Read(ref _written) - _read);
        for (var i = 0; i < count; i++) stereo[i] = _ring[(_read + i) % _ring.Length];
        Volatile.Write(ref _read, _read + count);
        return count / 2;
    }

    public override void Advance()
    {
        if (_last || _work is { Done: false } || _written - Volatile.Read(ref _read) > _ring.Length / 2) return;
        _work = Background.Run("sound", Fill);
        _work.Completed += done =>
        {
            if (done.Error == null) return;
            Log.Warn($"A sound stream ends early: {done.Error}");
            _last = true;
        };
    }

    private bool Fill()
    {
        _ogg ??= Open(_place);
        var channels = _ogg.Channels;
        var part = new float[2048 * channels];
        while (!_last && _ring.Length - (_written - Volatile.Read(ref _read)) >= 2 * 2048)
        {
            var got = _ogg.ReadSamples(part, 0, Math.Min(2048, frames - _place) * channels) / channels;
            for (var i = 0; i < got; i++)
            {
                var at = (_written + 2 * i) % _ring.Length;
                _ring[at] = part[i * channels];
                _ring[at + 1] = part[(i + 1) * channels - 1];
            }

            _place += got;
            Volatile.Write(ref _written, _written + 2 * got);
            if (got > 0 && _place < frames) continue;
            _last = !loop || _place == 0;
            _place = 0;
            if (!_last) _ogg = Open(0);
        }

        return true;
    }

    /// <summary>
    /// Unpacks what comes before the start: a fifth of a second's work at most. The library's own <c>SeekTo</c> miscounts where long and short blocks meet:
    /// from some places it fails, from others the next read never ends, and back at the beginning it may leave out the first beat.
    /// </summary>
    private VorbisReader Open(int place)
    {
        var ogg = new VorbisReader(new MemoryStream(_packed ??= load()));
        var part = new float[2048 * ogg.Channels];
        for (var got = 1; place > 0 && got > 0; place -= got) got = ogg.ReadSamples(part, 0, Math.Min(2048, place) * ogg.Channels) / ogg.Channels;
        return ogg;
    }
}
