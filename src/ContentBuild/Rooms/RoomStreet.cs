using System.Numerics;
using Sixfold.ContentBuild.Art;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>
/// What can be seen past the box: the wall behind the table, and the street in its window by day, in the evening and at night. It is flat, drawn in
/// the order written, and keeps its colours whatever the lamp does.
/// </summary>
internal static class RoomStreet
{
    private const float Far = 12, Aside = 18.6f, Wide = 5.5f, Sill = .7f, High = 7.5f, Low = -4;

    private static readonly Hour[] _hours =
    [
        new("roomnoon", new(110, 176, 216), new(206, 226, 220),
            new(226, 178, 160), new(184, 120, 128), new(126, 78, 118), new(214, 92, 96), new(255, 250, 226)),
        new("roomevening", new(120, 66, 128), new(250, 158, 104),
            new(176, 88, 112), new(104, 50, 98), new(86, 42, 88), new(158, 52, 84), new(255, 214, 130)),
        new("roomnight", new(22, 18, 58), new(58, 44, 104),
            new(44, 32, 82), new(26, 18, 54), new(42, 22, 58), new(92, 30, 66), new(244, 236, 206)),
    ];

    /// <param name="Zenith">The sky above.</param>
    /// <param name="Horizon">The sky over the roofs.</param>
    /// <param name="Light">Sun, moon and stars.</param>
    private sealed record Hour(string Name, SKColor Zenith, SKColor Horizon, SKColor FarRoofs, SKColor Roofs, SKColor Wall, SKColor Curtain, SKColor Light)
    {
        public bool IsNight => Name == "roomnight";
        public bool IsNoon => Name == "roomnoon";
    }

    private static readonly (float X, float Y, float Size)[] _stars =
    [
        (-4.5f, 3.5f, .06f), (-3.4f, 2.7f, .05f), (-2.5f, 3.8f, .07f), (-1.3f, 3.1f, .05f), (-.2f, 3.6f, .06f), (1f, 2.7f, .05f), (1.5f, 3.9f, .05f),
        (4.4f, 3.7f, .07f), (4.9f, 2.5f, .05f), (-4.9f, 4.8f, .07f), (-1.8f, 5.2f, .08f), (.6f, 4.9f, .06f), (3.6f, 5.3f, .07f),
    ];

    private static readonly (float X, float Y, float Size)[] _clouds =
        [(-3.7f, 3.25f, .9f), (-2.9f, 3.05f, .7f), (.2f, 2.75f, .8f), (.9f, 2.9f, .6f), (-.9f, 4.9f, 1f), (4.6f, 2.5f, .6f)];

    public static IEnumerable<(string Name, IEnumerable<Side> Sides)> All() => _hours.Select(hour => (hour.Name, Street(hour).Concat(Wall(hour))));

    private static Side Flat(SKColor colour, params (float X, float Y)[] corners) =>
        new([.. corners.Select(c => new Vector3(c.X, c.Y, Far))], colour) { Plain = true, Sheen = Sheen.Glows };
    private static Side Box(SKColor colour, float left, float low, float right, float high) =>
        Flat(colour, (left, high), (right, high), (right, low), (left, low));

    private static Side Round(SKColor colour, float x, float y, float wide, float high, int corners = 16) =>
        Flat(colour, [.. Enumerable.Range(0, corners)
            .Select(i => (i + .5f) * MathF.Tau / corners)
            .Select(a => (x + MathF.Sin(a) * wide, y + MathF.Cos(a) * high))]);

    private static IEnumerable<Side> Street(Hour hour)
    {
        const int bands = 7;
        for (var i = 0; i < bands; i++)
        {
            var top = i == bands - 1 ? High : Sill + (i + 1) * .62f;
            yield return Box(hour.Horizon.Mix(hour.Zenith, (float)i / (bands - 1)), -Wide, Sill + i * .62f, Wide, top);
        }

        if (hour.IsNight)
            foreach (var (x, y, size) in _stars)
                yield return Flat(hour.Light, (x, y + size * 1.5f), (x + size, y), (x, y - size * 1.5f), (x - size, y));

        var (sunX, sunY) = hour.IsNight ? (3f, 3.15f) : hour.IsNoon ? (3.2f, 3.4f) : (2.7f, 2.35f);
        yield return Round(hour.Horizon.Mix(hour.Light, .35f), sunX, sunY, .66f, .66f);
        yield return Round(hour.Light, sunX, sunY, .48f, .48f);
        // The moon is new enough to show its dark side.
        if (hour.IsNight) yield return Round(hour.Horizon.Mix(hour.Zenith, .6f), sunX + .2f, sunY + .12f, .4f, .4f);
        if (!hour.IsNight)
            foreach (var (x, y, size) in _clouds)
                yield return Round(hour.Horizon.Mix(hour.Light, hour.IsNoon ? .8f : .3f), x, y, size, size * .26f, 12);

        foreach (var side in Roofs(hour, hour.FarRoofs, 2.15f, 1.3f, 3, 0)) yield return side;
        foreach (var side in Roofs(hour, hour.Roofs, 1.62f, 1.7f, 5, 4)) yield return side;
    }

    private static IEnumerable<Side> Roofs(Hour hour, SKColor colour, float high, float wide, int step, int seed)
    {
        var at = -Wide;
        for (var i = seed; at < Wide; i++)
        {
            var (end, top) = (MathF.Min(Wide, at + wide + i * step % 4 * .22f), high + i * step % 5 * .13f);
            var middle = (at + end) / 2;
            yield return Box(colour, at, Sill, end, top);
            yield return i % 3 == 1 ? Flat(colour, (at, top), (middle, top + .34f), (end, top)) : Box(colour, middle, top, middle + .16f, top + .26f);
            for (var x = at + .22f; x < end - .3f; x += .38f)
            {
                var isLit = hour.IsNoon || (i * 7 + (int)(x * 5 + 60)) % 3 != 0;
                // By day the panes only shine.
                var light = hour.IsNoon ? colour.Mix(hour.Light, .25f) : colour.Mix(new(255, 204, 110), seed == 0 ? .5f : .85f);
                if (isLit) yield return Box(light, x, top - .4f, x + .14f, top - .2f);
            }

            at = end;
        }
    }

    /// <summary>Window frame, sill and curtains, and the wall around them.</summary>
    private static IEnumerable<Side> Wall(Hour hour)
    {
        var (wall, frame) = (hour.Wall, hour.Wall.Mix(new(247, 200, 110), .45f));
        yield return Box(wall, -Aside, Low, Aside, Sill);
        yield return Box(wall, -Aside, Sill, -Wide, High);
        yield return Box(wall, Wide, Sill, Aside, High);
        for (var x = -Aside + .6f; x < Aside; x += 1.2f)
        {
            yield return Box(wall.Tone(.025f), x, Low, x + .5f, MathF.Abs(x + .25f) < Wide + .2f ? Sill - .2f : High);
        }

        foreach (var x in (float[])[-1.85f, 1.85f]) yield return Box(frame, x - .07f, Sill, x + .07f, High);
        yield return Box(frame, -Wide, Sill - .16f, Wide, Sill + .06f);
        yield return Box(frame.Tone(-.1f), -Wide - .2f, Sill - .3f, Wide + .2f, Sill - .16f);
        foreach (var way in (int[])[-1, 1])
        {
            const int folds = 5;
            for (var i = 0; i < folds; i++)
            {
                var (from, to) = (way * (Wide - .75f + i * .36f), way * (Wide - .75f + (i + 1) * .36f));
                yield return Flat(hour.Curtain.Tone(i % 2 == 0 ? .04f : -.06f), (from, High), (to, High), (to, Low), (from + way * .3f, Low));
            }

            foreach (var side in Beside(hour, way * Aside)) yield return side;
        }
    }

    /// <summary>The walls left and right, seen only from the box's corners: panels with a gold line.</summary>
    private static IEnumerable<Side> Beside(Hour hour, float x)
    {
        Side Panel(SKColor colour, float from, float to, float low, float high) =>
            new([new(x, high, from), new(x, high, to), new(x, low, to), new(x, low, from)], colour) { Plain = true, Sheen = Sheen.Glows };
        yield return Panel(hour.Wall.Tone(-.04f), -14, Far, Low, High);
        for (var z = -12f; z < Far - 2; z += 4)
        {
            yield return Panel(hour.Wall.Mix(new(247, 200, 110), .3f), z, z + 3, -1.5f, 5.6f);
            yield return Panel(hour.Wall.Tone(-.02f), z + .1f, z + 2.9f, -1.4f, 5.5f);
        }
    }
}
