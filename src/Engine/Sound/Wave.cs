using System.Threading;
using NVorbis;

namespace Sixfold.Engine;

/// <summary>Gives a sound's frames one after the other, as left and right. The mixer's thread reads, so it allocates nothing.</summary>
internal abstract class WaveReader
{
    public abstract int Rate { get; }
    /// <summary>Nothing more will come. A reader that isn't ready yet reads 0 frames without having ended.</summary>
    public abstract bool Ended { get; }
    public abstract int Read(Span<float> stereo);
    /// <summary>The next frame to read. For long sounds, only where they started.</summary>
    public virtual int Place { get => 0; set { } }

    /// <summary>Called once a frame on the main thread.</summary>
    public virtual void Advance() { }
}

/// <summary>A short sound, unpacked in memory and shared by everything that plays it.</summary>
internal sealed class Wave
{
    private readonly short[] _samples;
    private readonly int _channels;

    public Wave(byte[] ogg, int frames = int.MaxValue)
    {
        using var reader = new VorbisReader(new MemoryStream(ogg));
        (_channels, Rate) = (reader.Channels, reader.SampleRate);
        _samples = new short[Math.Min(frames, reader.TotalSamples) * _channels];
        var part = new float[4096 * _channels];
        for (int at = 0, got; at < _samples.Length && (got = reader.ReadSamples(part, 0, Math.Min(part.Length, _samples.Length - at))) > 0; at += got)
            for (var i = 0; i < got; i++) _samples[at + i] = (short)(Math.Clamp(part[i], -1, 1) * short.MaxValue);
    }

    public int Rate { get; }
    public int Frames => _samples.Length / _channels;

    public WaveReader Open(bool loop) => new Reader(this, loop);

    private sealed class Reader(Wave wave, bool loop) : WaveReader
    {
        private const int Nowhere = -1;
        private volatile int _at;
        /// <summary>Where the main thread wants it to go on.</summary>
        private int _wanted = Nowhere;

        public override int Rate => wave.Rate;
        public override bool Ended => _at >= wave.Frames && (!loop || wave.Frames == 0);

        public override int Place
        {
            get => Volatile.Read(ref _wanted) is not Nowhere and var to ? to : _at;
            set => Volatile.Write(ref _wanted, Math.Clamp(value, 0, wave.Frames));
        }

        public override int Read(Span<float> stereo)
        {
            if (Interlocked.Exchange(ref _wanted, Nowhere) is not Nowhere and var to) _at = to;
            if (loop && _at >= wave.Frames) _at = 0;
            var count = Math.Min(stereo.Length / 2, wave.Frames - _at);
            for (var i = 0; i < count; i++, _at++)
            {
                var place = _at * wave._channels;
                stereo[2 * i] = wave._samples[place] / 32768f;
                stereo[2 * i + 1] = wave._samples[place + wave._channels - 1] / 32768f;
            }

            return count;
        }
    }
}
