using StbImageSharp;

namespace Sixfold.Engine;

/// <summary>Decodes a film's pictures on workers, a few before they are needed. Their numbers run on through all rounds.</summary>
internal sealed class FilmReel(FilmFile file)
{
    private const int Ahead = 3;

    private readonly Queue<(int No, ImageResult Picture)> _decoded = new();
    private int _next;
    private bool _busy;

    public string? Error { get; private set; }

    /// <summary>The latest picture that is due. Null if there is no new one.</summary>
    public ImageResult? Take(int frame)
    {
        ImageResult? due = null;
        while (_decoded.TryPeek(out var first) && first.No <= frame) due = _decoded.Dequeue().Picture;
        return due;
    }

    public void Advance(int frame)
    {
        if (_busy || _decoded.Count >= Ahead) return;
        _busy = true;
        var from = Math.Max(_next, frame);
        _next = from + Ahead;
        var work = Background.Run("film", () => Enumerable.Range(from, Ahead).Select(no => (no, file.Decode(no % file.Count))).ToArray());
        work.Completed += _ =>
        {
            (_busy, Error) = (false, work.Error);
            foreach (var picture in work.Result ?? []) _decoded.Enqueue(picture);
        };
    }
}
