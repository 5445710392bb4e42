namespace Sixfold.Engine;

/// <summary>
/// Mixes all voices: on the sound card's thread or, without a card, one frame's length each frame, so that sounds still end on time.
/// The list of voices is replaced as a whole, so that the card's thread never waits.
/// </summary>
public static class Mixer
{
    public const int Rate = 48000;

    private static readonly Dictionary<uint, Voice> Known = [];
    private static readonly float[] Piece = new float[2 * Rate / 10];
    private static volatile Voice[] _voices = [];
    private static uint _lastId;
    private static double _owed;
    private static float _gain = 1;

    static Mixer() => World.Resetting += () =>
    {
        Known.Clear();
        _voices = [];
        (_owed, _gain) = (0, 1);
    };

    /// <summary>How many sounds are playing.</summary>
    public static int Count => _voices.Length;

    /// <summary>What can be heard, the loudest first.</summary>
    public static IEnumerable<string> Heard => _voices.Where(v => v.Level > 0).OrderByDescending(v => v.Level).Select(v => v.Name);

    /// <summary>How many samples were too loud for any card, and cut off.</summary>
    public static long Clipped { get; private set; }

    /// <summary>Fills the buffer with left and right samples. Any thread may call, but only one at a time.</summary>
    public static void Mix(Span<float> stereo)
    {
        stereo.Clear();
        var voices = _voices;
        foreach (var voice in voices) voice.Mix(stereo);
        if (voices.Length > 0) Limit(stereo);
        else _gain = 1;
    }

    internal static Voice Start()
    {
        var voice = new Voice { Id = ++_lastId, Born = Clock.Frame };
        Known[voice.Id] = voice;
        _voices = [.. _voices, voice];
        return voice;
    }

    internal static Voice? Find(uint id) => Known.GetValueOrDefault(id);

    /// <summary>Forgets what has ended, lets streams read ahead and, without a card, plays this frame's length.</summary>
    internal static void Advance()
    {
        if (!Loop.Host.Audio.Pulls) MixFrame();
        var over = false;
        foreach (var voice in _voices)
        {
            voice.Reader?.Advance();
            over |= voice.Over && Clock.Frame > voice.Born;
        }

        if (!over) return;
        foreach (var voice in _voices.Where(v => v.Over && Clock.Frame > v.Born)) Known.Remove(voice.Id);
        _voices = [.. _voices.Where(v => Known.ContainsKey(v.Id))];
    }

    private static void MixFrame()
    {
        _owed += Clock.RealDelta * (double)Rate;
        var frames = Math.Min((int)_owed, Piece.Length / 2);
        _owed -= frames;
        if (_voices.Length > 0) Mix(Piece.AsSpan(0, 2 * frames));
    }

    /// <summary>Many loud sounds together are turned down as one, instead of being cut off.</summary>
    private static void Limit(Span<float> stereo)
    {
        var peak = 1f;
        foreach (var s in stereo) peak = MathF.Max(peak, MathF.Abs(s));
        var gain = MathF.Min(1 / peak, _gain + 0.02f);
        var step = (gain - _gain) / stereo.Length;
        for (var i = 0; i < stereo.Length; i++)
        {
            var loud = stereo[i] * (_gain += step);
            if (MathF.Abs(loud) > 1) Clipped++;
            stereo[i] = Math.Clamp(loud, -1, 1);
        }

        _gain = gain;
    }
}
