using System.Numerics;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>A flat piece of card with three corners or more, all in one plane. From its front they run clockwise.</summary>
public sealed record Side(Vector3[] Corners, SKColor Colour)
{
    public Sheen Sheen { get; init; }
    /// <summary>Whether it lacks the pale line along its cut edges.</summary>
    public bool Plain { get; init; }
    /// <summary>On a figure: the limb that the side moves with.</summary>
    public string Limb { get; init; } = "";

    public bool Glows => Sheen == Sheen.Glows;

    /// <summary>Newell's method works even where three corners lie in a line.</summary>
    public Vector3 Normal
    {
        get
        {
            var sum = Vector3.Zero;
            for (var i = 0; i < Corners.Length; i++) sum += Vector3.Cross(Corners[i], Corners[(i + 1) % Corners.Length]);
            return sum.LengthSquared() < 1e-9f ? Vector3.UnitY : Vector3.Normalize(sum);
        }
    }

    /// <summary>A mirror image keeps its front outside.</summary>
    public Side Moved(Matrix4x4 by)
    {
        var corners = Corners.Select(c => Vector3.Transform(c, by));
        return this with { Corners = [.. by.GetDeterminant() < 0 ? corners.Reverse() : corners] };
    }
}
