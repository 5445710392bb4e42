using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What most pictures are made with: the texts, the letters and the painters.</summary>
public sealed class Workshop(string content) : IDisposable
{
    public string Content => content;
    public ArtBook Book { get; } = new(content);
    public Letters Letters { get; } = new(content);

    public FighterPainter Fighters => new(Book);
    public CardPainter Cards => new(Book);

    /// <summary>A part of a picture on a sheet of its own, in any size.</summary>
    public static Drawing Cut(string name, Easel from, SKRect part, int width, int height, Action<SKCanvas>? after = null)
    {
        using var picture = from.Picture();
        return Easel.Draw(name, width, height, c =>
        {
            c.DrawImage(picture, part, new SKRect(0, 0, width, height), new SKSamplingOptions(SKCubicResampler.Mitchell));
            after?.Invoke(c);
        });
    }

    public void Dispose() => Letters.Dispose();
}
