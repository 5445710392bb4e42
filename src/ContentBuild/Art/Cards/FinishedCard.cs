using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>A card as players see it, with frame, icons and power: for contact sheets and for authors of cards.</summary>
public sealed class FinishedCard(ArtBook book, Letters letters) : IDisposable
{
    private readonly SKImage[] _frames = [.. Enumerable.Range(0, Frames.Count).Select(r => ContactSheet.Image(Frames.Draw(r, true)))];
    private readonly SKImage _icons = ContactSheet.Image(CardIcons.Draw(book, letters));

    /// <summary>Lays all of this over the picture.</summary>
    public void Dress(Easel picture, CardArt card)
    {
        var c = picture.Canvas;
        c.DrawImage(_frames[card.Rarity], 0, 0, SKSamplingOptions.Default);
        Icon(c, card.Grade, 0, CardIcons.Inset);
        if (card.Mark > 0) Icon(c, card.Mark, 1, CardIcons.Inset + CardIcons.Cell - 6);
        letters.Draw(c, card.Power.ToString(), 111, CardPainter.Height - 41, 63, SKColors.White, new(255, 240, 205), 6);
        Frames.Round(c);
    }

    private void Icon(SKCanvas c, int column, int row, float y)
    {
        const int Cell = CardIcons.Cell;
        var icon = SKRect.Create(column * Cell, row * Cell, Cell, Cell);
        c.DrawImage(_icons, icon, SKRect.Create(CardIcons.Inset, y, Cell, Cell), SKSamplingOptions.Default);
    }

    public void Dispose()
    {
        _icons.Dispose();
        foreach (var f in _frames) f.Dispose();
    }
}
