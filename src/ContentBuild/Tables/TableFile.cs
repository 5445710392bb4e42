using System.Reflection;
using Client.DataModel.Tables;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// <c>content/tables/AREA/TABLE.csv</c>: the first line names columns, the others are rows. A text after "=" gets a key of its own;
/// @ITEM_DESC isn't a column but the text with the key ITEM_DESC_ and the row's id.
/// </summary>
public static class TableFile
{
    public static void Read(string file, string text, Rows rows) => Read(Path.GetFileNameWithoutExtension(file), file, text, rows);

    public static void Read(string name, string file, string text, Rows rows)
    {
        if (!MasterData.Types.TryGetValue((name + "Table").ToLowerInvariant(), out var type))
        {
            rows.Wrong(new Place(file, 1), $"there is no table '{name}'{Problem.Near(name, MasterData.Types.Values.Select(t => t.Name[..^"Table".Length]))}");
            return;
        }

        var record = ((MasterTable)Activator.CreateInstance(type)!).RecordType;
        string[]? columns = null;
        foreach (var (line, cells) in Csv.Read(text))
        {
            var place = new Place(file, line);
            try
            {
                if (columns == null) columns = Heads(record, cells);
                else Row(record, name, columns, cells, place, rows);
            }
            catch (SourceFault fault)
            {
                rows.Wrong(place, fault);
                if (columns == null) return;
            }
        }
    }

    private static string[] Heads(Type record, string[] cells)
    {
        var known = PackedTable.FieldsOf(record).Select(f => f.Name).ToArray();
        // A list that needs only its first entry may be named in the singular.
        cells = [.. cells.Select(c => !known.Contains(c) && known.Contains(c + "s") ? c + "s" : c)];
        foreach (var cell in cells.Where(c => !c.StartsWith('@') && !known.Contains(c)))
            throw new SourceFault($"{record.Name} has no column '{cell}'", cell, known);
        return cells;
    }

    private static void Row(Type record, string table, string[] columns, string[] cells, Place place, Rows rows)
    {
        if (cells.Length > columns.Length) throw new SourceFault($"{cells.Length} cells for {columns.Length} columns: a text with a comma needs quotes");
        var row = Activator.CreateInstance(record)!;
        var id = "";
        for (var i = 0; i < cells.Length; i++)
        {
            if (columns[i] == "Id") id = cells[i];
            if (columns[i][0] == '@')
            {
                if (cells[i] != "") Text($"{columns[i][1..]}_{id}", cells[i]);
                continue;
            }

            var column = record.GetField(columns[i])!;
            var cell = cells[i];
            if (cell.StartsWith('=') && column.IsDefined(typeof(TextIdAttribute))) cell = Text($"{table}_{id}_{column.Name}".ToUpperInvariant(), cell[1..]);
            column.SetValue(row, CellReader.Read(column, cell, column.GetValue(row) ?? ""));
        }

        rows.Add(row, place);

        string Text(string key, string said)
        {
            rows.Add(new TextRecord { Id = key, ja = said.Replace("\\n", "\n") }, place);
            return key;
        }
    }
}
