using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>
/// What doesn't change at the bottom of the picture is drawn once. When a frame's first draws have been the same for a while, they are
/// kept as one picture, and frames begin with it until one of the draws differs: a board costs little between two moves.
/// </summary>
internal sealed class GlGround(GlGraphics graphics)
{
    /// <summary>For how many frames a draw must have been the same, and how many draws are worth a copy.</summary>
    private const int Long = 6, Many = 3;

    private readonly List<Known> _known = [];
    private Color _clear;
    private int _at, _kept;
    private bool _open, _skipping, _resting;
    /// <summary>The screen holds the kept picture and nothing else.</summary>
    private bool _whole;

    /// <summary>The last picture is the same as the one before: nothing was drawn.</summary>
    public bool Still { get; private set; }

    /// <summary>The screen's picture begins.</summary>
    public void Open(Color clear)
    {
        if (clear != _clear) _kept = 0;
        (_clear, _at, _open, _skipping, _resting) = (clear, 0, true, _kept > 0, true);
        if (!_skipping) graphics.Clear(clear);
    }

    /// <summary>True: the kept picture shows this draw.</summary>
    public bool Shows(ReadOnlySpan<Vertex> quads, in Pass pass)
    {
        if (!_open) return Still = _whole = false;
        if (_at == _known.Count) _known.Add(new());
        var known = _known[_at];
        var alike = known.Meet(quads, pass, graphics.Look(pass));
        if (_skipping && alike && _at < _kept)
        {
            _at++;
            return true;
        }

        if (_skipping) CatchUp();
        if (_resting && known.Frames < Long) Keep();
        _at++;
        return false;
    }

    /// <summary>Ends the screen's picture: it is needed now, or something else is drawn next.</summary>
    public void Close()
    {
        if (!_open) return;
        _open = false;
        Still = _whole && _skipping && _at == _kept;
        if (Still)
        {
            graphics.Pass();
        }
        else
        {
            if (_skipping) CatchUp();
            if (_resting) Keep();
            _whole = _at == _kept && _at > 0;
        }

        for (var i = _at; i < _known.Count; i++) _known[i].Forget();
    }

    /// <summary>The screen and the kept picture are lost.</summary>
    public void Lose() => (_kept, _open, _whole, Still) = (0, false, false, false);

    /// <summary>Draws what was skipped: as the kept picture if that shows exactly this, otherwise one by one.</summary>
    private void CatchUp()
    {
        _skipping = false;
        if (_at == _kept)
        {
            graphics.Restore();
            return;
        }

        _kept = 0;
        graphics.Clear(_clear);
        for (var i = 0; i < _at; i++) graphics.Put(_known[i].Quads, _known[i].Pass);
    }

    private void Keep()
    {
        _resting = false;
        if (_at <= _kept || _at < Many) return;
        graphics.Keep();
        _kept = _at;
    }

    /// <summary>A draw as it was last time.</summary>
    private sealed class Known
    {
        private Vertex[] _quads = [];
        private int _count;
        private int? _look;

        public Pass Pass { get; private set; }
        public int Frames { get; private set; }
        public ReadOnlySpan<Vertex> Quads => _quads.AsSpan(0, _count);

        /// <summary>True: it is the same as last time.</summary>
        public bool Meet(ReadOnlySpan<Vertex> quads, in Pass pass, int? look)
        {
            if (look != null && look == _look && Same(Pass, pass) && Bytes(quads).SequenceEqual(Bytes(Quads)))
            {
                Frames++;
                return true;
            }

            if (look == null)
            {
                Forget();
                return false;
            }

            if (_quads.Length < quads.Length) _quads = new Vertex[quads.Length * 2];
            quads.CopyTo(_quads);
            (_count, Pass, _look, Frames) = (quads.Length, pass, look, 0);
            return false;
        }

        /// <summary>Releases textures that are no longer shown.</summary>
        public void Forget() => (Pass, _look, Frames) = (default, null, 0);

        private static bool Same(in Pass a, in Pass b) =>
            ReferenceEquals(a.Texture, b.Texture) && ReferenceEquals(a.Material, b.Material) && a.Step == b.Step
            && a.Smooth == b.Smooth && a.Light == b.Light && a.View == b.View && a.Scissor == b.Scissor && a.Mask == b.Mask;

        private static ReadOnlySpan<byte> Bytes(ReadOnlySpan<Vertex> quads) => System.Runtime.InteropServices.MemoryMarshal.AsBytes(quads);
    }
}
