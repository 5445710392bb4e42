using System.Globalization;
using Client.DataModel.Tables;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>The game forms names of pictures from ids. Each must be in the built content, as a bundle or as a sprite of an atlas.</summary>
public sealed class PictureChecks(Compiler compiler, string built)
{
    private static readonly (Type Record, string[] Names)[] Formed =
    [
        (typeof(FightSkinRecord), ["skinbus/skinbu{0:D9}", "skinwinlose/skinwin{0:D9}", "skinwinlose/skinlose{0:D9}"]),
        (typeof(FightSkinRecord), ["skin@{0:D9}", "skinbar@{0:D9}", "itemicon@{0:D9}"]),
        (typeof(HomeSkinRecord), ["itemicon@{0:D9}"]),
        (typeof(MaterialRecord), ["itemicon@{0:D9}"]),
        (typeof(PackRecord), ["itemicon@{0:D9}"]),
        (typeof(ItemRecord), ["itemicon@{0:D9}"]),
        (typeof(CurrencyRecord), ["itemicon@{0:D9}"]),
        (typeof(SleeveRecord), ["sleeves/sl{0:D9}", "thumbsleeves@{0:D9}"]),
        (typeof(FightBGRecord), ["fightbg/bg{0:D9}", "thumbfightbg@{0:D9}"]),
        (typeof(ClanDataRecord), ["clans/clan{0:D2}", "clannameicon/clanname{0:D2}", "clanflavor/clanflavor{0:D2}"]),
        (typeof(ClanDataRecord), ["clanicon@{0:D2}", "clanselecticon@{0:D2}", "deckbar@{0:D2}"]),
        (typeof(EmblemRecord), ["emblems@{0:D10}"]),
        (typeof(TitleNameRecord), ["honours@{0:D10}", "itemicon@{0:D9}"]),
    ];

    private readonly Dictionary<string, HashSet<string>> _sprites = [];

    /// <summary>Reports nothing before the first build.</summary>
    public void Run()
    {
        if (!Directory.Exists(Path.Combine(built, "atlases"))) return;
        foreach (var (record, names) in Formed)
        {
            var rows = compiler.Data.Tables.First(t => t.RecordType == record).Rows.Cast<MasterRecord<long>>();
            // Pictures for the rows of a .card file are drawn with the card.
            foreach (var row in rows.Where(row => !compiler.Rows.PlaceOf(row).File.EndsWith(".card", StringComparison.Ordinal)))
                foreach (var name in names) Need(row, string.Format(CultureInfo.InvariantCulture, name, row.Id));
        }

        foreach (var nation in compiler.Data.Get<NationTable>().Records)
        {
            Need(nation, nation.BaseName);
            Need(nation, nation.IconName);
        }
    }

    private void Need(object row, string name)
    {
        var there = name.Contains('@') ? SpritesOf(name.Split('@')[0]).Contains(name) : File.Exists(Path.Combine(built, name + ".bundle"));
        if (!there) compiler.Rows.Wrong(row, $"there is no picture '{name}'; pictures by id are drawn from content/art");
    }

    private HashSet<string> SpritesOf(string atlas)
    {
        if (_sprites.TryGetValue(atlas, out var names)) return names;
        var file = Path.Combine(built, "atlases", atlas + ".bundle");
        return _sprites[atlas] = File.Exists(file) ? [.. Bundle.Open(file).Load<Atlas>(atlas)?.Names ?? []] : [];
    }
}
