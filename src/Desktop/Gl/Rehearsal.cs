using System.Numerics;
using Sixfold.Engine;

namespace Sixfold.Desktop;

/// <summary>
/// Drivers set up and compile a lot when something is drawn for the first time. A picture that nobody sees gets this done while the game starts.
/// </summary>
internal static class Rehearsal
{
    /// <summary>Not a power of two: drivers treat those in ways of their own.</summary>
    private const int Side = 6;
    private const uint White = uint.MaxValue;
    private static readonly Vertex[] Corner =
        [
            new(new(-1, -1, 0), default, White), new(new(-0.9f, -1, 0), Vector2.UnitX, White),
            new(new(-0.9f, -0.9f, 0), Vector2.One, White), new(new(-1, -0.9f, 0), Vector2.UnitY, White),
        ];

    public static void Play(GlGraphics graphics, int width, int height)
    {
        graphics.Begin(null, Color.Black);
        // A picture, and letters.
        foreach (var texture in new[] { new Texture(Side, Side), new Texture(Side, Side, new byte[Side * Side]) { Smooth = false } })
        {
            graphics.Upload(texture);
            graphics.Put(Corner, new() { View = Matrix4x4.Identity, Texture = texture, Smooth = true });
            graphics.Free(texture.Id);
        }

        graphics.Show(0, 0, width, height, anew: true);
    }
}
