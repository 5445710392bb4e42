using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Art;

/// <summary>A card's pictures: the card, the crop round the head, the figure alone.</summary>
public sealed class CardPainter(ArtBook book)
{
    public const int Width = 504, Height = 657;
    public const int CropWidth = 400, CropHeight = 200;

    public Easel Card(CardArt card)
    {
        var easel = new Easel(Width, Height);
        var scene = Named(book.Scenes, card.Scene, card);
        var stage = scene.Open(easel.Canvas, Width, Height, card.Name);
        scene.Back(stage);
        Cast.Draw(stage, Named(book.Figures, card.Figure, card), Named(book.Poses, card.Pose, card));
        scene.Front(stage);
        Finish.Draw(stage);
        return easel;
    }

    /// <summary>The part of the card round the head of the foremost figure.</summary>
    public Easel Crop(CardArt card, Easel whole)
    {
        var stage = new Stage(whole.Canvas, Width, Height, Named(book.Scenes, card.Scene, card).Fold, new Dice(""));
        var head = Cast.Place(
            stage, Named(book.Poses, card.Pose, card)[^1], Named(book.Figures, card.Figure, card), Named(book.Figures, card.Figure, card).Head);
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
        var stage = Named(book.Scenes, card.Scene, card).Open(easel.Canvas, Width, Height, card.Name);
        Cast.Draw(stage, Named(book.Figures, card.Figure, card), [new(.5f, .5f, 1.08f, 0, 0)], glow: false);
        return easel;
    }

    private static T Named<T>(IReadOnlyDictionary<string, T> all, string name, CardArt card) =>
        all.TryGetValue(name, out var found) ? found : throw new FormatException($"{card.Name}: no picture has '{name}'{Problem.Near(name, all.Keys)}");
}
