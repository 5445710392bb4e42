using System.Reflection;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Which kind of thing an id names follows from the id: sources leave it out.</summary>
public static class Rewards
{
    public static void Complete(MasterData data)
    {
        foreach (var table in data.Tables)
            foreach (var (id, type) in Columns(table.RecordType))
                foreach (var row in table.Rows) Complete(data, row, id, type);
    }

    private static IEnumerable<(FieldInfo Id, FieldInfo Type)> Columns(Type record) =>
        PackedTable.FieldsOf(record).Select(f => (Id: f, Reward: f.GetCustomAttribute<RewardAttribute>())).Where(f => f.Reward != null)
            .Select(f => (f.Id, record.GetField(f.Reward!.Type))).Where(f => f.Item2 != null)!;

    private static void Complete(MasterData data, object row, FieldInfo id, FieldInfo type)
    {
        if (id.GetValue(row) is Array ids && type.GetValue(row) is Array types)
        {
            for (var i = 0; i < Math.Min(ids.Length, types.Length); i++)
                if (Convert.ToInt64(types.GetValue(i)) == 0) types.SetValue(Kind(data, ids.GetValue(i)!, types.GetType().GetElementType()!), i);
        }
        else if (id.GetValue(row) is not Array && Convert.ToInt64(type.GetValue(row)) == 0) type.SetValue(row, Kind(data, id.GetValue(row)!, type.FieldType));
    }

    private static object Kind(MasterData data, object id, Type type) => Convert.ChangeType((int)ItemKinds.Of(data, Convert.ToInt64(id)), type);
}
