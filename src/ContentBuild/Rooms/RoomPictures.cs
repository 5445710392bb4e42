using System.Globalization;
using System.Numerics;
using System.Text;
using Sixfold.Engine;

namespace Sixfold.ContentBuild.Rooms;

/// <summary>
/// Things for the room, under the names that the game forms from their numbers: "furnitures/N" with the template "furniture" or the material "surface",
/// "char/m3dN" with the figure "m3d", "thumbnail/N" with its picture. Layouts find all thumbnails as roomthing@N.
/// </summary>
public sealed class RoomPictures : Kind
{
    /// <summary>A cell is 0.8 units wide.</summary>
    private const float Scale = .1f, FigureHeight = 14;

    public override string[] Code => ["Rooms", "Art/Paper"];

    public override IEnumerable<Unit> Units(string content) =>
        Find(content, "room", "*.room").ToArray() is { Length: > 0 } files ? [new("shop"), new("furniture", files)] : [];

    public override bool Takes(string path) => path.EndsWith(".room", StringComparison.Ordinal);

    public override IEnumerable<Problem> Check(string content, IReadOnlyList<string> paths)
    {
        var problems = new List<Problem>();
        if (paths.Count > 0) _ = new Furniture([.. paths.Select(path => (path, File.ReadAllText(path)))], problems);
        return problems;
    }

    public override void Build(string content, Unit unit, Pack pack)
    {
        if (unit.Name == "shop")
        {
            pack.SoftAtlas("menus/room", "roomshop", [.. ShopShelves.All()]);
            RoomBox.Build(pack);
            return;
        }

        var furniture = new Furniture(content, unit.Files);
        foreach (var picture in Thumbnails(furniture)) pack.SoftTexture("thumbnail/" + picture.Name, picture);
        // Layouts show some of the things, and only small.
        pack.SoftAtlas("menus/roomthing", "roomthing", Thumbnails(furniture, Thumbnail.Size / 2));
        foreach (var piece in furniture.Pieces.Values)
        {
            if (piece.IsFigure) Figure(piece, pack);
            else if (piece.IsPrint) Surface(piece, furniture, pack);
            else Thing(piece, pack);
        }
    }

    public static Furniture ReadAll(string content) => new(content, Find(content, "room", "*.room"));

    private static Drawing[] Thumbnails(Furniture furniture, int size = Thumbnail.Size) =>
        [.. furniture.Pieces.Values.Where(p => size == Thumbnail.Size || !p.IsPrint).AsParallel().AsOrdered()
            .Select(p => p.IsPrint ? Prints.Sample(p, furniture, $"{p.Id}") : Thumbnail.Of(p, $"{p.Id}", size))];

    private static void Surface(Piece piece, Furniture furniture, Pack pack)
    {
        var (bundle, sheet) = ($"furnitures/{piece.Id}", $"surface{piece.Id}");
        pack.Texture(bundle, Prints.Paint(piece, furniture, sheet));
        pack.Put(bundle, "surface", "material", Encoding.UTF8.GetBytes($"surface _Sheet={sheet}"));
    }

    /// <summary>A thing's origin is the middle of its base; a wall piece's back touches the wall at z = 0.</summary>
    private static void Thing(Piece piece, Pack pack)
    {
        var (bundle, card, rug) = ($"furnitures/{piece.Id}", $"furniture{piece.Id}", piece.Ground == Ground.Rug);
        pack.Put(bundle, card, "faces", Cut.Faces(piece.Sides, Matrix4x4.CreateScale(Scale), rug).Write());
        var corners = piece.Sides.SelectMany(s => s.Corners).Select(c => c * Scale).ToArray();
        var (low, high) = (corners.Aggregate(Vector3.Min), corners.Aggregate(Vector3.Max));
        // A touch finds what is in front: a rug must never hide what stands on it.
        if (rug) (low.Y, high.Y) = (0, .02f);
        pack.Put(bundle, "furniture", "template", Encoding.UTF8.GetBytes($"""
            furniture template:Shape {Box(low, high)}
              model3droot node
                Card node:Solid faces={card} flat={(rug ? "on" : "off")}

            """));
    }

    /// <summary>A figure one unit high. Its first child carries the animator; below that hang the limbs for clips to turn.</summary>
    private static void Figure(Piece piece, Pack pack)
    {
        var bundle = $"char/m3d{piece.Id:D9}";
        var text = new StringBuilder("m3d template\n  Figure node:Shape anim=RoomFigure middle=0,0.5,0 size=0.55,1,0.5\n");
        // What hangs on the body moves with it.
        foreach (var limb in piece.Joints.Keys.OrderBy(name => name switch { "Torso" => 1, "Head" or "Arm" => 2, _ => 0 }))
            foreach (var side in piece.Joints[limb].X == 0 ? [""] : new[] { "Left", "Right" })
            {
                var mirror = Matrix4x4.CreateScale(side == "Left" ? -1 : 1, 1, 1);
                var (joint, hangs) = (Vector3.Transform(piece.Joints[limb], mirror), limb is "Head" or "Arm");
                var card = $"m3d{piece.Id}{side}{limb}";
                var sides = piece.Sides.Where(s => s.Limb == limb).Select(s => s.Moved(mirror));
                pack.Put(bundle, card, "faces", Cut.Faces(sides, Matrix4x4.CreateTranslation(-joint) * Matrix4x4.CreateScale(1 / FigureHeight)).Write());
                var at = (hangs ? joint - piece.Joints["Torso"] : joint) / FigureHeight;
                text.Append(CultureInfo.InvariantCulture, $"{(hangs ? "      " : "    ")}{side}{limb} node:Solid at={Text(at)} faces={card}\n");
            }

        pack.Put(bundle, "m3d", "template", Encoding.UTF8.GetBytes(text.ToString()));
    }

    private static string Box(Vector3 low, Vector3 high) => $"middle={Text((low + high) / 2)} size={Text(high - low)}";
    private static string Text(Vector3 v) => string.Create(CultureInfo.InvariantCulture, $"{v.X:0.####},{v.Y:0.####},{v.Z:0.####}");
}
