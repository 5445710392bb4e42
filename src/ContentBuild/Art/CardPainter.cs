using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>What a card file says about its picture.</summary>
public sealed record CardArt(long Id, string Name, string Figure, string Pose, string Scene);

/// <summary>A card's pictures: the card, the crop round the head, the figure alone.</summary>
public sealed class CardPainter(ArtBook book)
{
    public const int Width = 504, Height = 657;
    public const int CropWidth = 400, CropHeight = 200;

    public Easel Card(CardArt card)
    {
        var easel = new Easel(Width, Height);
        var scene = book.Scenes[card.Scene];
        var stage = scene.Open(easel.Canvas, Width, Height, card.Name);
        scene.Back(stage);
        Cast.Draw(stage, book.Figures[card.Figure], book.Poses[card.Pose]);
        scene.Front(stage);
        Finish.Draw(stage);
        return easel;
    }

    /// <summary>As wide as the card and round the head of whoever stands in front.</summary>
    public Easel Crop(CardArt card, Easel whole)
    {
        var stage = new Stage(whole.Canvas, Width, Height, book.Scenes[card.Scene].Fold, new Dice(""));
        var head = Cast.Place(stage, book.Poses[card.Pose][^1], book.Figures[card.Figure], book.Figures[card.Figure].Head);
        var (wide, high) = (Width * .86f, Width * .86f * CropHeight / CropWidth);
        var from = SKRect.Create(Math.Clamp(head.X - wide / 2, 0, Width - wide), Math.Clamp(head.Y - high / 2, 0, Height - high), wide, high);
        var easel = new Easel(CropWidth, CropHeight);
        using var picture = whole.Picture();
        easel.Canvas.DrawImage(picture, from, new SKRect(0, 0, CropWidth, CropHeight), new SKSamplingOptions(SKCubicResampler.Mitchell));
        return easel;
    }

    public Easel Body(CardArt card)
    {
        var easel = new Easel(Width, Height);
        var stage = book.Scenes[card.Scene].Open(easel.Canvas, Width, Height, card.Name);
        Cast.Draw(stage, book.Figures[card.Figure], [new(.5f, .5f, 1.08f, 0, 0)], glow: false);
        return easel;
    }
}
