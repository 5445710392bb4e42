using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Client.DataModel.Tables;

namespace Client.DataModel;

/// <summary>
/// Each key of a text or dialog that the game's code or a layout names needs a row: a missing text shows its key, a missing dialog silently drops
/// what the player wanted. Code assembles some keys from pieces, so a piece of a known key is enough,
/// and prefixes to which it appends a number aren't checked: there may be no such data.
/// </summary>
internal sealed partial class TextKeys : IUiCheck
{
    private const string Where = "content/texts and content/dialogs";

    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts)
    {
        _ = GameData.DatabaseMap;   // touching GameData installs the reader of tables
        var known = Ids<TextTable>("texttable").Concat(Ids<DialogPresetTable>("dialogpresettable")).ToHashSet();
        var families = known.Select(FirstWord).ToHashSet();
        return Literals().Where(l => Key().IsMatch(l) && families.Contains(FirstWord(l)) && !known.Any(k => k.Contains(l, StringComparison.Ordinal)))
            .Select(l => new Problem(Where, 0, $"the game asks for '{l}', which has no text and no dialog{Problem.Near(l, known)}"))
            .Concat(from layout in layouts
                    from line in layout.All
                    where line.Text is ['#', .. var id] && Key().IsMatch(id) && !known.Contains(id)
                    select layout.Wrong(line, $"there is no text '{line.Text![1..]}'{Problem.Near(line.Text[1..], known)}"))
            .Concat(from layout in layouts
                    from line in layout.All
                    from value in line.Values.Select(v => v.Value)
                    where Key().IsMatch(value) && families.Contains(FirstWord(value)) && !known.Contains(value)
                    select layout.Wrong(line, $"there is no text '{value}'{Problem.Near(value, known)}"));
    }

    private static IEnumerable<string> Ids<T>(string name) where T : MasterTable =>
        Assets.Shipped<DataAsset>(name)?.Data is T table ? table.Rows.Cast<MasterRecord<string>>().Select(row => row.Id) : [];

    private static string FirstWord(string key) => key.Split('-', '_')[0];

    /// <summary>All string literals in the game's code.</summary>
    private static List<string> Literals()
    {
        using var file = new PEReader(File.OpenRead(typeof(TextKeys).Assembly.Location));
        var code = file.GetMetadataReader();
        var found = new List<string>();
        for (var at = code.GetNextHandle(default(UserStringHandle)); !at.IsNil; at = code.GetNextHandle(at)) found.Add(code.GetUserString(at));
        return found;
    }

    [GeneratedRegex("^[A-Z][A-Z0-9]+([-_][A-Z0-9]+)+$")]
    private static partial Regex Key();
}
