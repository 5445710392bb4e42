using Client.DataModel;
using Client.DataModel.Tables;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.Tests.Data;

/// <summary>A clean world whose tables contain only the rows that a test lists.</summary>
public sealed class Rows : IDisposable
{
    public Rows(params object[] rows)
    {
        World.Reset();
        GameData.SetLocalDatabase(Tables(rows));
    }

    /// <summary>One asset for each kind of row, as bundles provide them.</summary>
    public static DataAsset[] Tables(params object[] rows) => [.. rows.GroupBy(row => row.GetType()).Select(kind =>
    {
        var table = MasterData.Types.Values.Select(type => (MasterTable)Activator.CreateInstance(type)!).Single(table => table.RecordType == kind.Key);
        foreach (var row in kind) table.Rows.Add(row);
        return new DataAsset(table) { Name = table.PackedName };
    })];

    public static TextRecord Text(string id, string text) => new() { Id = id, ja = text };

    public void Dispose() => World.Reset();
}
