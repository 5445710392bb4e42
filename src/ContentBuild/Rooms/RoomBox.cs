using System.Numerics;
using Sixfold.ContentBuild.Art;
using Sixfold.Engine;
using SkiaSharp;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>
/// The box that the player's cards came in, open on a table: three walls and a floor, its lid behind, its front folded down. In units; the game puts
/// papers on floor and walls. Everything but the lantern and the desk is flat and drawn in the order in which it is written.
/// </summary>
internal static class RoomBox
{
    private const float Half = 4, High = 2.4f, Low = -.3f, Thick = .13f, Fine = .4f;
    private static readonly SKColor Card = new(150, 58, 86), Edge = new(247, 200, 110), Table = new(104, 52, 88), Line = new(255, 232, 180);

    public static void Build(Pack pack)
    {
        void Put(string name, IEnumerable<Side> sides) => pack.Put("scenes/myroom", name, "faces", Cut.Faces(sides, Matrix4x4.Identity).Write());
        var floor = Sheet((int)(Half * 2 / Fine), (int)(Half * 2 / Fine), (u, v) => new(-Half + u * Half * 2, 0, Half - v * Half * 2), Vector3.UnitY);
        var wall = Sheet((int)(Half * 2 / Fine), (int)(High / Fine), (u, v) => new(-Half + u * Half * 2, High - v * High, Half), -Vector3.UnitZ);
        pack.Put("scenes/myroom", "roomfloor", "faces", floor.Write());
        pack.Put("scenes/myroom", "roomwall", "faces", wall.Write());
        Put("roomfloorgrid", Grid(10, 10, (x, y) => new(-Half + x, .004f, -Half + y), Vector3.UnitX, Vector3.UnitZ));
        Put("roomwallgrid", [.. Wall(0), .. Wall(90), .. Wall(270)]);
        Put("roomtable", Ground());
        Put("roomback", [.. Lid(), .. Front(), .. Rim()]);
        Put("roomleft", SideEdge(-1));
        Put("roomright", SideEdge(1));
        Put("roomlantern", Lantern());
        Put("roomdesk", Desk());
        foreach (var (name, sides) in RoomStreet.All()) Put(name, sides);
        Put("roomcell", [new([new(-.4f, 0, .4f), new(.4f, 0, .4f), new(.4f, 0, -.4f), new(-.4f, 0, -.4f)], SKColors.White) { Sheen = Sheen.Glows }]);
        Put("roomshadow", [new([new(-.56f, 0, .56f), new(.56f, 0, .56f), new(.56f, 0, -.56f), new(-.56f, 0, -.56f)], SKColors.White) { Sheen = Sheen.Glows }]);
    }

    /// <summary>One sheet of paper made of many faces, so that the lamp lights each part of it differently; its uv spans the whole sheet.</summary>
    private static Faces Sheet(int columns, int rows, Func<float, float, Vector3> at, Vector3 normal)
    {
        var (corners, sides) = (new List<Vertex>(), new List<FaceSide>());
        for (var y = 0; y < rows; y++)
            for (var x = 0; x < columns; x++)
            {
                Vertex Corner(int i, int j) =>
                    new(at((float)(x + i) / columns, (float)(y + j) / rows), new((float)(x + i) / columns, (float)(y + j) / rows), ~0u);
                corners.AddRange([Corner(0, 0), Corner(1, 0), Corner(1, 1), Corner(0, 1)]);
                sides.Add(new(normal, Sheen.Front));
            }

        return new([.. corners], [.. sides]);
    }

    private static IEnumerable<Side> Wall(float turn) =>
        Grid(10, 3, (x, y) => new(-Half + x, y, Half - .004f), Vector3.UnitX, Vector3.UnitY).Select(s => s.Moved(Folding.Turn(turn)));

    private static IEnumerable<Side> Grid(int columns, int rows, Func<float, float, Vector3> at, Vector3 across, Vector3 up)
    {
        const float cell = .8f, wide = .012f;
        for (var i = 0; i <= columns; i++) yield return Strip(at(i * cell, 0), at(i * cell, rows * cell), across * wide);
        for (var i = 0; i <= rows; i++) yield return Strip(at(0, i * cell), at(columns * cell, i * cell), up * wide);
        static Side Strip(Vector3 from, Vector3 to, Vector3 half) =>
            new([from - half, from + half, to + half, to - half], Line) { Sheen = Sheen.Glows, Plain = true };
    }

    /// <summary>Boards, until they are lost in the dark.</summary>
    private static IEnumerable<Side> Ground()
    {
        const float from = -11, to = 9.2f, board = 1.55f;
        for (var z = from; z < to; z += board)
            for (var x = -18f; x < 18; x += 1.5f)
            {
                var tone = ((int)MathF.Round((z - from) / board) * 5 % 4 - 1.5f) * .03f - Math.Clamp((z - 4) / 5.2f, 0, 1) * .36f;
                var (right, near, far) = (x + 1.5f, z + .03f, MathF.Min(z + board, to));
                yield return new([new(x, Low, far), new(right, Low, far), new(right, Low, near), new(x, Low, near)], Table.Tone(tone))
                { Plain = true, Sheen = Sheen.Both };
            }
    }

    private static IEnumerable<Side> Lid()
    {
        Vector3 At(float x, float up) => new(x, High + up * .93f, Half + Thick + up * .36f);
        foreach (var side in Flap(At, 2.6f)) yield return side;
        // The print is light around the lantern.
        for (var i = 0; i < 13; i++)
        {
            var (a, b, c) = ((i - .16f) * MathF.PI / 12, (i + .16f) * MathF.PI / 12, i * MathF.PI / 12);
            Vector3 Ray(float angle, float reach) => At(MathF.Cos(angle) * reach * 1.5f, .4f + MathF.Sin(angle) * reach);
            yield return new([Ray(a, .9f), Ray(b, .9f), Ray(c, i % 2 == 0 ? 1.9f : 1.55f)], Edge) { Plain = true, Sheen = Sheen.Both };
        }
    }

    private static IEnumerable<Side> Front() => Flap((x, along) => new(x, Low + .02f, -Half - .04f - along), 1.9f);

    /// <summary>A side of the box that is folded away, with the gold line of the cards' backs.</summary>
    private static IEnumerable<Side> Flap(Func<float, float, Vector3> at, float length)
    {
        foreach (var (colour, inset) in ((SKColor, float)[])[(Card.Tone(-.12f), 0), (Edge, .2f), (Card.Tone(-.2f), .25f)])
            yield return new(
            [
                at(-Half + inset, inset), at(Half - inset, inset), at(Half - inset, length - .7f), at(Half - .7f - inset * .4f, length - inset),
                at(-Half + .7f + inset * .4f, length - inset), at(-Half + inset, length - .7f),
            ], colour)
            { Plain = inset > 0, Sheen = Sheen.Both };
    }

    /// <summary>Cut edges of back wall and floor.</summary>
    private static IEnumerable<Side> Rim() =>
    [
        new([new(-Half, High, Half + Thick), new(Half, High, Half + Thick), new(Half, High, Half), new(-Half, High, Half)], Edge) { Sheen = Sheen.Both },
        new([new(-Half, 0, -Half), new(Half, 0, -Half), new(Half, Low, -Half), new(-Half, Low, -Half)], Edge.Tone(-.1f)) { Sheen = Sheen.Both },
    ];

    private static IEnumerable<Side> SideEdge(int x)
    {
        var (inner, outer, back) = (x * Half, x * (Half + Thick), Half + Thick);
        return
        [
            new([new(outer, Low, -Half), new(outer, Low, Half), new(outer, High, Half), new(outer, High, -Half)], Card) { Sheen = Sheen.Both },
            new([new(inner, High, back), new(outer, High, back), new(outer, High, -Half), new(inner, High, -Half)], Edge) { Sheen = Sheen.Both },
            new([new(inner, High, -Half), new(outer, High, -Half), new(outer, Low, -Half), new(inner, Low, -Half)], Edge.Tone(-.15f)) { Sheen = Sheen.Both },
        ];
    }

    /// <summary>Things of the table's owner: brushes in a jar, and a few books with a cup on them.</summary>
    private static IEnumerable<Side> Desk()
    {
        static IEnumerable<Side> At(float x, float y, float z, float turn, IEnumerable<Side> sides) =>
            sides.Select(s => s.Moved(Folding.Turn(turn) * Matrix4x4.CreateTranslation(x, Low + y, z)));
        static Side Of(byte red, byte green, byte blue) => new([], new(red, green, blue)) { Sheen = Sheen.Both };
        return
        [
            .. At(-5.5f, 0, 6.1f, 0, Folding.Box(new(1.05f, 1.3f, 1.05f), 1.12f, 8, Of(74, 148, 150))),
            .. At(-5.5f, 1.3f, 6.1f, 0, Folding.Box(new(1.24f, .14f, 1.24f), 1, 8, Of(247, 200, 110))),
            .. Brush(-5.75f, 6.2f, 12, new(216, 72, 58)), .. Brush(-5.4f, 6f, -9, new(247, 200, 110)), .. Brush(-5.2f, 6.35f, -17, new(120, 96, 190)),
            .. At(5.75f, 0, 6.6f, 14, Folding.Box(new(1.9f, .34f, 1.4f), 1, 4, Of(120, 60, 110))),
            .. At(5.7f, .34f, 6.6f, -6, Folding.Box(new(1.7f, .3f, 1.25f), 1, 4, Of(74, 148, 150))),
            .. At(5.8f, .64f, 6.6f, 8, Folding.Box(new(1.5f, .28f, 1.15f), 1, 4, Of(216, 92, 70))),
            .. At(5.6f, .92f, 6.6f, 0, Folding.Box(new(.6f, .62f, .6f), 1.2f, 8, Of(240, 226, 200))),
        ];
        static IEnumerable<Side> Brush(float x, float z, float lean, SKColor colour)
        {
            var (stick, hair) = (Of(214, 168, 120), new Side([], colour) { Sheen = Sheen.Both });
            var place = Matrix4x4.CreateRotationZ(lean * MathF.PI / 180) * Matrix4x4.CreateTranslation(x, Low + .6f, z);
            return Folding.Box(new(.1f, 1.7f, .1f), 1, 4, stick)
                .Concat(Folding.Box(new(.2f, .44f, .2f), .3f, 4, hair).Select(s => s.Moved(Matrix4x4.CreateTranslation(0, 1.7f, 0))))
                .Select(s => s.Moved(place));
        }
    }

    /// <summary>A lantern on the back wall, in front of the print of its own light.</summary>
    private static IEnumerable<Side> Lantern()
    {
        var (wire, paper) = (new Side([], new(247, 200, 110)), new Side([], new(255, 222, 150)) { Sheen = Sheen.Glows });
        static IEnumerable<Side> At(IEnumerable<Side> sides, float y) => sides.Select(s => s.Moved(Matrix4x4.CreateTranslation(0, y, Half + .06f)));
        return
        [
            .. At(Folding.Box(new(.09f, .8f, .09f), 1, 4, wire), High),
            .. At(Folding.Box(new(.62f, .3f, .62f), 1.58f, 8, paper with { Colour = new(255, 196, 104) }), 3.1f),
            .. At(Folding.Box(new(.98f, .34f, .98f), .88f, 8, paper with { Colour = new(255, 240, 196) }), 3.4f),
            .. At(Folding.Box(new(.86f, .28f, .86f), .62f, 8, paper), 3.74f),
            .. At(Folding.Box(new(.5f, .14f, .5f), .6f, 8, wire with { Colour = new(216, 72, 58) }), 4.02f),
            .. At(Folding.Box(new(.1f, .16f, .1f), .1f, 6, wire), 4.14f),
        ];
    }
}
