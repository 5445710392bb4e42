namespace Sixfold.Engine;

/// <summary>Collects finished quads until something changes that needs a draw call of its own.</summary>
internal sealed class Batch
{
    private Vertex[] _vertices = new Vertex[4096];
    private int _count;
    private Pass _pass;
    private int _mask = -1;

    public IGraphics Graphics = null!;

    /// <summary>Room for the quads, which the caller fills in at once.</summary>
    public Span<Vertex> Add(int vertices, in Pass pass, int mask)
    {
        var goesOn = ReferenceEquals(_pass.Texture, pass.Texture) && ReferenceEquals(_pass.Material, pass.Material)
            && _mask == mask && _pass.Depth == pass.Depth && !pass.NewDepth;
        if (!goesOn) Flush();
        if (_count == 0) (_pass, _mask, _pass.Light) = (pass, mask, PlaceLight.Upon(pass.Texture));
        _pass.Smooth |= pass.Smooth;
        if (_count + vertices > _vertices.Length) Array.Resize(ref _vertices, Math.Max(_vertices.Length * 2, _count + vertices));
        _count += vertices;
        return _vertices.AsSpan(_count - vertices, vertices);
    }

    public void Flush()
    {
        if (_count == 0) return;
        var count = _count;
        _count = 0;
        _pass.Texture.Send(Graphics);
        _pass.Material?.Send(Graphics);
        Graphics.Draw(_vertices.AsSpan(0, count), _pass);
    }
}
