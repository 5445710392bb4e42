using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Art;

/// <summary>Art files are read as a whole; cards may only name what exists, and no two may look the same.</summary>
public sealed class ArtChecks : Kind
{
    public override IEnumerable<Unit> Units(string content) => [];
    public override void Build(string content, Unit unit, Pack pack) { }

    public override bool Takes(string path) => IsArt(path) || path.EndsWith(".card", StringComparison.Ordinal);

    public override IEnumerable<Problem> Check(string content, IReadOnlyList<string> paths)
    {
        var problems = new List<Problem>();
        _ = new ArtBook("", paths.Where(IsArt), problems);
        var cards = paths.Where(p => p.EndsWith(".card", StringComparison.Ordinal))
            .SelectMany(p => CardBlock.Read(p, File.ReadAllText(p), _ => { })).Where(c => c.Group > 0).ToArray();
        return problems.Concat(Cards(new ArtBook(content), cards));
    }

    /// <summary>Such files in other folders have words of their own, for instance the banners of home.</summary>
    private static bool IsArt(string path) =>
        path.EndsWith(".art", StringComparison.Ordinal) && Path.GetFileName(Path.GetDirectoryName(Path.GetFullPath(path))) != "home";

    public static IEnumerable<Problem> Cards(ArtBook book, IEnumerable<CardBlock> cards)
    {
        var seen = new Dictionary<(string, string), string>();
        foreach (var block in cards)
        {
            var card = CardArt.Of(block);
            foreach (var (what, name, known) in new[]
            {
                ("art", card.Figure, book.Figures.Keys), ("pose", card.Pose, book.Poses.Keys), ("scene", card.Scene, book.Scenes.Keys),
            })
            {
                if (known.Contains(name)) continue;
                var fault = name == "" ? $"{card.Name} has no {what}" : $"there is no {what} '{name}'{Problem.Near(name, known)}";
                yield return new(block.File, block.LineOf(what), fault);
            }

            var (figure, scene) = (card.Figure, card.Scene);
            if (!seen.TryAdd((figure, scene), card.Name) && book.Knows(card))
                yield return new(block.File, block.Line, $"{card.Name} shows the same {figure} in the same {scene} as {seen[(figure, scene)]}");
        }
    }
}
