using System.Numerics;
using Sixfold.ContentBuild.Art;
using SkiaSharp;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>Every piece on the cells that it takes up: at noon, and next to that by lamplight.</summary>
public static class FurnitureSheet
{
    public const int Width = 560, Height = 280;
    private const float Cell = Furniture.Cell, Far = 300;
    private static readonly SKColor Pale = new(0xe9, 0xd3, 0xb4), Deep = new(0xd8, 0xba, 0x95);

    public static IEnumerable<Drawing> All(string content)
    {
        var furniture = RoomPictures.ReadAll(content);
        return [.. furniture.Pieces.Values.Where(p => !p.IsFigure).OrderBy(p => p.Category).ThenBy(p => p.Id).AsParallel().AsOrdered()
            .Select(p => Of(p, furniture))];
    }

    private static Drawing Of(Piece piece, Furniture furniture)
    {
        if (piece.IsPrint)
        {
            using var print = ContactSheet.Image(Prints.Paint(piece, furniture, piece.Name));
            var high = (float)Width * print.Height / print.Width;
            return Easel.Draw(piece.Name, Width, Height, c => c.DrawImage(
                print, SKRect.Create(0, Math.Min(0, Height - high), Width, high), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));
        }

        var onWall = piece.Ground == Ground.Wall;
        Side[] sides = [.. Cells(piece, onWall), .. piece.Whole];
        var view = onWall ? new View(default, 8, 180 + 24, 20) : new View(default, 34, 180 + 32, 20);
        var (right, up, ahead) = view.Axes();
        var corners = sides.SelectMany(s => s.Corners).ToArray();
        float Middle(Vector3 axis) => (corners.Max(c => Vector3.Dot(c, axis)) + corners.Min(c => Vector3.Dot(c, axis))) / 2;
        float Reach(Vector3 axis) => (corners.Max(c => Vector3.Dot(c, axis)) - corners.Min(c => Vector3.Dot(c, axis))) / 2;
        var half = Math.Max(8, Math.Max(Reach(right), Reach(up)));
        var middle = right * Middle(right) + up * Middle(up) + ahead * Middle(ahead);
        view = view with { Eye = middle - ahead * Far, Fov = 2 * MathF.Atan(half * 1.1f / Far) * 180 / MathF.PI };
        var day = new Light(middle + (-right * .9f + up * 2.4f - ahead * 1.1f) * half * 3, half * 12, .5f, .56f, -ahead, .2f);
        var evening = new Light(middle + (right * .5f + up * 1.2f - ahead * .8f) * half * 1.3f, half * 1.9f, .95f, .12f, -ahead, .05f);
        using var noon = SolidPainter.Paint(sides, view, day, Height, Height, 1);
        using var lamp = SolidPainter.Paint(sides, view, evening, Height, Height, 1);
        return Easel.Draw(piece.Name, Width, Height, c =>
        {
            c.DrawImage(noon, 0, 0, SKSamplingOptions.Default);
            c.DrawImage(lamp, Height, 0, SKSamplingOptions.Default);
        });
    }

    /// <summary>The cells below a piece, or behind it on the wall.</summary>
    private static IEnumerable<Side> Cells(Piece piece, bool onWall)
    {
        const float below = -.05f;
        for (var column = 0; column < piece.Columns; column++)
            for (var row = 0; row < piece.Rows; row++)
            {
                var (x, y) = ((column - piece.Columns / 2f) * Cell, (row - (onWall ? 0 : piece.Rows / 2f)) * Cell);
                Vector3 At(float dx, float dy) => onWall ? new(x + dx, y + dy, below) : new(x + dx, below, y + dy);
                yield return new([At(0, 0), At(0, Cell), At(Cell, Cell), At(Cell, 0)], (column + row) % 2 == 0 ? Pale : Deep) { Sheen = Engine.Sheen.Both };
            }
    }
}
