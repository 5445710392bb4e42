using System.Text;

namespace Sixfold.ContentBuild.Art;

/// <summary>Card backs, and the grounds of fights with the material that shows them.</summary>
public sealed class PaperPictures : Painting
{
    public override IEnumerable<Unit> Units(string content)
    {
        var book = new ArtBook(content);
        return book.Of("sleeve").Values.Concat(book.Of("ground").Values).Select(b => new Unit($"{b.Kind} {b.Name}"));
    }

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var w = new Workshop(content);
        var words = unit.Name.Split(' ');
        var block = w.Book.Of(words[0])[words[1]];
        var id = long.Parse(block.Name);
        if (block.Kind == "sleeve")
        {
            using var sleeve = Papers.Sleeve(w, block);
            pack.SoftTexture($"sleeves/sl{id:D9}", sleeve.Finish($"sl{id:D9}"));
            return;
        }

        using var ground = Papers.Ground(w, block);
        var name = $"bg{id:D9}";
        pack.Jpeg("fightbg/" + name, name + "_picture", ground.Jpeg());
        pack.Put("fightbg/" + name, name, "material", Encoding.UTF8.GetBytes($"plain _MainTex={name}_picture"));
    }
}
