using System.Text;

namespace Sixfold.ContentBuild.Art;

/// <summary>Card backs, and the grounds of fights with the material that shows them.</summary>
public sealed class PaperPictures : Painting
{
    public override IEnumerable<Unit> Units(string content)
    {
        var sources = Find(content, "art", "*.art").ToArray();
        return new ArtBook(content).Others.Where(b => b.Kind is "sleeve" or "ground").Select(b => new Unit($"{b.Kind} {b.Name}", sources));
    }

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var w = new Workshop(content);
        var block = w.Book.Others.First(b => $"{b.Kind} {b.Name}" == unit.Name);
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
