using System.Text;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// A fighter's figures, each in a template of one image, and the face: a template with the head and a picture for each expression.
/// Skin records name the face "face" + skin in the bundle "char/parts" + skin.
/// </summary>
public sealed class FighterPictures : Painting
{
    private static readonly (string Folder, string Name, string Face, bool Raised, float Tilt)[] Figures =
    [
        ("skinbus", "skinbu", "normal", false, 0), ("skinmids", "skinmid", "smile", false, 2),
        ("skinwinlose", "skinwin", "pleased", true, 4), ("skinwinlose", "skinlose", "damage", false, -9),
    ];

    public override IEnumerable<Unit> Units(string content) => new ArtBook(content).Fighters.Keys.Select(name => new Unit("fighter " + name));

    public override void Build(string content, Unit unit, Pack pack)
    {
        var book = new ArtBook(content);
        var painter = new FighterPainter(book);
        var fighter = book.Fighters[unit.Name.Split(' ')[1]];
        foreach (var (folder, figure, face, raised, tilt) in Figures)
        {
            var name = $"{figure}{fighter.Skin:D9}";
            using var picture = painter.Fitted(fighter, face, raised, tilt);
            pack.SoftTexture($"{folder}/{name}", picture.Finish(name + "_picture") with { Density = 1 });
            Template(pack, $"{folder}/{name}", name, $"template {FighterPainter.Width}x{FighterPainter.Height}", $"  Picture image full sprite={name}_picture");
        }

        Face(painter, book, fighter, pack);
    }

    private static void Face(FighterPainter painter, ArtBook book, Fighter fighter, Pack pack)
    {
        var (bundle, name) = ($"char/parts{fighter.Skin:D9}", $"face{fighter.Skin:D9}");
        using var contour = painter.Contour(fighter);
        var sprites = new List<Drawing> { contour.Finish("contour") };
        foreach (var e in book.Expressions.Values.OrderBy(e => e.Number))
        {
            using var features = painter.Features(fighter, e);
            sprites.Add(features.Finish(e.Number.ToString()));
        }

        pack.Atlas(bundle, name + "_parts", sprites);
        var list = string.Join('|', sprites.Skip(1).Select(s => $"{name}_parts@{s.Name}"));
        Template(pack, bundle, name, $"template:FacialSkin 128x128 Sprites={list}",
            $"  Contour image full sprite={name}_parts@contour",
            $"  Expression image full sprite={name}_parts@1");
    }

    private static void Template(Pack pack, string bundle, string name, string root, params string[] lines) =>
        pack.Put(bundle, name, "template", Encoding.UTF8.GetBytes($"{name} {root}\n{string.Join('\n', lines)}\n"));
}
