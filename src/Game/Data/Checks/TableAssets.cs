using System.Globalization;
using System.Reflection;

namespace Client.DataModel;

/// <summary>Each bundle, cue sheet and cue that a table names has to exist: a missing one is a hole in a screen, or silence.</summary>
internal sealed class TableAssets : IUiCheck
{
    private static readonly Dictionary<string, Sheet?> Opened = [];

    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts)
    {
        _ = GameData.DatabaseMap;   // touching GameData installs the reader of tables
        return from name in MasterData.Types.Keys
               let table = Assets.Shipped<DataAsset>(name)?.Data as MasterTable
               where table != null
               from field in table.RecordType.GetFields()
               let asset = field.GetCustomAttribute<AssetAttribute>()
               where asset != null
               from object row in table.Rows
               let value = field.GetValue(row) as string
               where !string.IsNullOrEmpty(value) && !IsThere(asset, value, row)
               let id = table.RecordType.GetField("Id")?.GetValue(row)
               select new Problem("content/tables", 0, $"{table.RecordType.Name} {id}: {field.Name} names '{value}', which isn't built");
    }

    private static bool IsThere(AssetAttribute asset, string name, object row) => asset.Kind switch
    {
        AssetKind.Bundle => File.Exists(Path.Combine(Loop.Host.ContentFolder, BundleOf(asset, name) + ".bundle")),
        AssetKind.Sheet => SheetOf(name) != null,
        _ => SheetOf(row.GetType().GetField(asset.At)?.GetValue(row) as string ?? asset.At)?.Has(name) == true,
    };

    /// <summary>"bundle,picture" names a picture in that bundle.</summary>
    private static string BundleOf(AssetAttribute asset, string name) =>
        asset.At == "" ? name.Split(',')[0] : string.Format(CultureInfo.InvariantCulture, asset.At, name);

    private static Sheet? SheetOf(string name)
    {
        if (Opened.TryGetValue(name, out var known)) return known;
        var path = $"atom/{name}.acb";
        return Opened[name] = File.Exists(Path.Combine(Loop.Host.ContentFolder, path)) && Sheets.Add(name, path) ? Sheets.Get(name) : null;
    }
}
