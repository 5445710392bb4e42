using System.Collections;
using System.Globalization;
using System.Reflection;
using Client.DataModel.Tables;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Checks what the attributes of the record classes demand, for all tables at once.</summary>
public sealed class ColumnChecks(Compiler compiler)
{
    private static readonly Dictionary<string, Type> TableNames = MasterData.Types.Values.ToDictionary(t => t.Name[..^"Table".Length]);
    /// <summary>Tables whose ids repeat by design.</summary>
    private static readonly Type[] Repeating = [typeof(PhaseAICorrectionGradeTable)];
    private static readonly DateTime Earliest = new(2020, 1, 1), Latest = new(2100, 1, 1);

    private readonly Rows _rows = compiler.Rows;
    private readonly Dictionary<Type, HashSet<string>> _ids = [];
    /// <summary>One line of a source makes rows in many tables: it is reported once.</summary>
    private readonly HashSet<(Place, Place)> _twice = [];

    public void Run()
    {
        foreach (var table in compiler.Data.Tables)
        {
            if (!Repeating.Contains(table.GetType())) Unique(table);
            var fields = PackedTable.FieldsOf(table.RecordType);
            if (table.RecordType.GetCustomAttribute<RefAttribute>() is { } self)
                foreach (var row in table.Rows) Refer(row, fields[0], self);
            foreach (var field in fields) Check(table, field);
        }
    }

    private void Unique(MasterTable table)
    {
        var seen = new Dictionary<string, object>();
        foreach (var row in table.Rows)
        {
            var id = IdOf(row);
            if (seen.TryAdd(id, row)) continue;
            var (place, other) = (_rows.PlaceOf(row), _rows.PlaceOf(seen[id]));
            if (_twice.Add((place, other))) _rows.Wrong(place, $"{NameOf(table)} {id} is there twice; the other is in {other}");
        }
    }

    private void Check(MasterTable table, FieldInfo field)
    {
        var preset = field.GetValue(Activator.CreateInstance(table.RecordType));
        var member = field.GetCustomAttribute<MemberAttribute>()?.Enumeration;
        foreach (var row in table.Rows)
        {
            if (preset is Array list && list.Length > 0 && ((Array)field.GetValue(row)!).Length != list.Length)
                _rows.Wrong(row, $"{field.Name} has {list.Length} entries, not {((Array)field.GetValue(row)!).Length}");
            if (field.GetCustomAttribute<RefAttribute>() is { } reference) Refer(row, field, reference);
            if (member != null)
                foreach (var value in Values(row, field).Where(v => !Enum.IsDefined(member, Enum.ToObject(member, v)) && Enum.GetNames(member).Length > 1))
                    _rows.Wrong(row, $"{field.Name}: {member.Name} has no member {value}");
            if (field.IsDefined(typeof(TextIdAttribute)))
                foreach (var key in Values(row, field).Cast<string>().Where(k => k != "" && !Has(typeof(TextTable), k)))
                    _rows.Wrong(row, $"{field.Name}: there is no text '{key}'; write the text itself behind '='{Near(key, typeof(TextTable))}");
            if (field.IsDefined(typeof(DateAttribute))) Date(row, field);
            if (field.GetCustomAttribute<RewardAttribute>() is { } reward) Reward(row, field, reward);
            if (field.GetValue(row) is string text && text.Contains("://", StringComparison.Ordinal) && !text.StartsWith("http", StringComparison.Ordinal))
                _rows.Wrong(row, $"{field.Name}: '{text}' is no web address");
        }

        if (field.GetCustomAttribute<GroupAttribute>() is { } group) Group(table, field, group);
    }

    private void Refer(object row, FieldInfo field, RefAttribute reference)
    {
        foreach (var id in Values(row, field).Select(Text).Where(id => id is not ("" or "0") && id[0] != '-'))
            foreach (var table in reference.Tables.Select(t => TableNames[t]).Where(t => !Has(t, id)))
                _rows.Wrong(row, $"{field.Name}: there is no {table.Name[..^"Table".Length]} {id}{Near(id, table)}");
    }

    /// <summary>Every group that a row names needs rows of its own.</summary>
    private void Group(MasterTable table, FieldInfo field, GroupAttribute group)
    {
        var there = table.Rows.Cast<object>().Select(row => Text(field.GetValue(row))).ToHashSet();
        foreach (var owner in group.Owners.Select(o => o.Split('.')))
        {
            var owners = compiler.Data.Tables.First(t => t.GetType() == TableNames[owner[0]]);
            var column = owners.RecordType.GetField(owner[1])!;
            foreach (var row in owners.Rows)
                foreach (var id in Values(row, column).Select(Text).Where(id => id is not ("" or "0") && id[0] != '-' && !there.Contains(id)))
                    _rows.Wrong(row, $"{column.Name}: {NameOf(table)} has no row with {field.Name} {id}");
        }
    }

    private void Date(object row, FieldInfo field)
    {
        if ((string)field.GetValue(row)! is not { Length: > 0 } text) return;
        if (!DateTime.TryParseExact(text, Json.DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date))
            _rows.Wrong(row, $"{field.Name}: '{text}' is no date like 2025/01/31 05:00:00");
        else if (date < Earliest || date >= Latest) _rows.Wrong(row, $"{field.Name}: {text} lies outside 2020 to 2099");
        else if (field.Name == "EndDate" && row.GetType().GetField("StartDate")?.GetValue(row) is string start && string.CompareOrdinal(start, text) > 0)
            _rows.Wrong(row, $"it ends ({text}) before it begins ({start})");
    }

    private void Reward(object row, FieldInfo field, RewardAttribute reward)
    {
        var ids = Values(row, field).Select(v => Convert.ToInt64(v, CultureInfo.InvariantCulture)).ToArray();
        var types = row.GetType().GetField(reward.Type) is { } t ? Values(row, t).ToArray() : [];
        var counts = row.GetType().GetField(reward.Count) is { } c ? Values(row, c).ToArray() : [];
        for (var i = 0; i < ids.Length; i++)
        {
            if (ids[i] <= 0) continue;
            var kind = ItemKinds.Of(compiler.Data, ids[i]);
            if (kind == ItemType.None) _rows.Wrong(row, $"{field.Name}: nothing that players own has the number {ids[i]}");
            else if (i < types.Length && Convert.ToInt32(types[i], CultureInfo.InvariantCulture) != (int)kind)
                _rows.Wrong(row, $"{field.Name}: {ids[i]} is {kind}, not {(ItemType)Convert.ToInt32(types[i], CultureInfo.InvariantCulture)}");
            if (i < counts.Length && Convert.ToInt64(counts[i], CultureInfo.InvariantCulture) <= 0) _rows.Wrong(row, $"{reward.Count} must be above 0");
        }
    }

    private bool Has(Type table, string id)
    {
        if (!_ids.TryGetValue(table, out var ids))
            _ids[table] = ids = [.. compiler.Data.Tables.First(t => t.GetType() == table).Rows.Cast<object>().Select(IdOf)];
        return ids.Contains(id);
    }

    private string Near(string id, Type table) => char.IsDigit(id[0]) ? "" : Problem.Near(id, _ids[table]);

    private static IEnumerable<object> Values(object row, FieldInfo field) =>
        field.GetValue(row) is Array list ? ((IEnumerable)list).Cast<object>() : [field.GetValue(row) ?? ""];
    private static string IdOf(object row) => Text(row.GetType().GetField("Id")!.GetValue(row));
    private static string Text(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
    private static string NameOf(MasterTable table) => table.GetType().Name[..^"Table".Length];
}
