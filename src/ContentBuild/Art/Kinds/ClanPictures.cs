namespace Sixfold.ContentBuild.Art;

/// <summary>A Fold's name, motto and company, each as a separate texture. The company is there again for each fighter, under the fighter's number.</summary>
public sealed class ClanPictures : Painting
{
    public override IEnumerable<Unit> Units(string content) => [new("clans")];

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var w = new Workshop(content);
        foreach (var fold in w.Book.Folds.Values)
        {
            pack.Texture($"clannameicon/clanname{fold.Clan:D2}", Clans.Name(w, fold));
            pack.Texture($"clanflavor/clanflavor{fold.Clan:D2}", Clans.Motto(w, fold));
            pack.SoftTexture($"clans/clan{fold.Clan:D2}", Clans.Company(w, fold, $"clan{fold.Clan:D2}"));
        }

        foreach (var f in w.Book.People)
            pack.SoftTexture($"clanunits/clanunit{f.Id:D5}", Clans.Company(w, w.Book.Folds.Values.First(c => c.Clan == f.Clan), $"clanunit{f.Id:D5}"));
    }
}
