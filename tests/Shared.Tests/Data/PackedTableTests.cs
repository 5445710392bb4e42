/*
 * Checks that tables survive being written and read by PackedTable, that damaged bytes are
 * refused, and that rows are found by id. Filled builds a table of two rows by reflection, with
 * Value making up the content of each field, and Values flattens a table into one list for
 * comparing. The theory takes its names from MasterData.Types, so a newly registered table is
 * tested without a change here, apart from the count of 208.
 */
using System.Reflection;
using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.Tests.Data;

public class PackedTableTests
{
    public static TheoryData<string> Names => [.. MasterData.Types.Keys];

    [Fact]
    public void There_are_208_tables() => Assert.Equal(208, MasterData.Types.Count);

    [Theory]
    [MemberData(nameof(Names))]
    public void Every_field_of_every_table_survives(string name)
    {
        var table = Filled(name);
        var read = PackedTable.Read(name, PackedTable.Write(table));
        Assert.Equal(Values(table), Values(read));
    }

    [Fact]
    public void Damaged_bytes_are_refused_by_name()
    {
        var bytes = PackedTable.Write(Filled("decktable"));
        // Cuts the bytes at each possible length, from nothing to all but the last one.
        for (var length = 0; length < bytes.Length; length++)
            Assert.Contains("decktable", Assert.Throws<InvalidDataException>(() => PackedTable.Read("decktable", bytes[..length])).Message);
        Assert.Contains("other columns", Refused(bytes, at: 4 + 1 + "decktable".Length));
        // The flip turns the highest byte of the row count from 0 to 7F: 2 becomes 0x7F000002,
        // which is 2,130,706,434.
        Assert.Contains("cut or damaged", Refused(bytes, at: 4 + 1 + "decktable".Length + 7));   // two billion rows
        Assert.Contains("behind the last row", Assert.Throws<InvalidDataException>(() => PackedTable.Read("decktable", [.. bytes, 0])).Message);
        Assert.Throws<InvalidDataException>(() => PackedTable.Read("sleevetable", bytes));
    }

    [Fact]
    public void The_first_of_equal_ids_wins_and_later_rows_are_found()
    {
        var table = new TextTable();
        table.Append([new() { Id = "A", ja = "first" }, new() { Id = "A", ja = "second" }]);
        Assert.Equal("first", table["A"]!.ja);
        Assert.Null(table["B"]);
        // B has been looked up in vain by now, so Append must make new rows findable even after a
        // search.
        table.Append([new() { Id = "B", ja = "late" }]);
        Assert.Equal("late", table["B"]!.ja);
        Assert.Equal(3, table.Count);
    }

    private static string Refused(byte[] bytes, int at)
    {
        // The copy keeps the caller's bytes intact for the next check. XOR with 0x7F always yields
        // a different byte.
        var damaged = bytes.ToArray();
        damaged[at] ^= 0x7F;
        return Assert.Throws<InvalidDataException>(() => PackedTable.Read("decktable", damaged)).Message;
    }

    private static MasterTable Filled(string name)
    {
        var table = (MasterTable)Activator.CreateInstance(MasterData.Types[name])!;
        var number = 0;
        for (var i = 0; i < 2; i++)
        {
            var row = Activator.CreateInstance(table.RecordType)!;
            foreach (var field in PackedTable.FieldsOf(table.RecordType)) field.SetValue(row, Value(field.FieldType, ref number));
            table.Rows.Add(row);
        }
        return table;
    }

    /// <summary>
    /// The counter runs on through fields, rows and array elements, so neighbouring values differ.
    /// An array takes a number itself before its elements do: after 4 it is 5, and its elements get
    /// 6, 7 and 8.
    /// </summary>
    private static object Value(Type type, ref int number)
    {
        number++;
        if (type == typeof(bool)) return number % 2 == 0;
        if (type == typeof(string)) return "あ" + number;
        if (type == typeof(Rgba)) return new Rgba((byte)number, 2, 3, 4);
        // Goes beyond 32 bits and below zero, so a long that was stored too short would show.
        if (type == typeof(long)) return number * -10_000_000_000L;
        if (type == typeof(float)) return number / 3f;
        // The remainder keeps the number within a byte. ChangeType throws for types it can't
        // convert an int to, enums among them, so such a field needs a branch of its own above.
        if (!type.IsArray) return Convert.ChangeType(number % 256, type);
        var array = Array.CreateInstance(type.GetElementType()!, 3);
        for (var i = 0; i < array.Length; i++) array.SetValue(Value(type.GetElementType()!, ref number), i);
        return array;
    }

    private static object?[] Values(MasterTable table) =>
        [.. from object row in table.Rows from field in row.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance) select field.GetValue(row)];
}
