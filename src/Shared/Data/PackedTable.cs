using System.Reflection;
using System.Text;

namespace Sixfold.Shared;

/// <summary>
/// A table as bytes: its name, a hash of its columns, the number of rows, then each row's fields in order.
/// Bytes that were written for other columns, truncated or damaged are refused with the table's name, never misread.
/// </summary>
public static class PackedTable
{
    private const uint Mark = 0x31424154;   // "TAB1"

    /// <summary>The columns of all tables as one number: programs with different ones can't read each other's files.</summary>
    public static readonly string Columns = $"{Stable.Hash(string.Join(',', MasterData.Types.Select(type => $"{type.Key}:{HashOf(type.Value)}"))):x8}";

    public static byte[] Write(MasterTable table)
    {
        var fields = FieldsOf(table.RecordType);
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes, Encoding.UTF8);
        writer.Write(Mark);
        writer.Write(table.PackedName);
        writer.Write(HashOf(fields));
        writer.Write(table.Rows.Count);
        foreach (var row in table.Rows)
            foreach (var field in fields) PackedValue.Write(writer, field.FieldType, field.GetValue(row));
        return bytes.ToArray();
    }

    public static MasterTable Read(string name, byte[] bytes)
    {
        if (!MasterData.Types.TryGetValue(name, out var type)) throw new InvalidDataException($"{name}: no table has this name");
        try
        {
            using var reader = new BinaryReader(new MemoryStream(bytes), Encoding.UTF8);
            return Read(name, (MasterTable)Activator.CreateInstance(type)!, reader);
        }
        catch (Exception e) when (e is EndOfStreamException or IOException or FormatException or ArgumentException)
        {
            throw new InvalidDataException($"{name}: cut or damaged; build the content again", e);
        }
    }

    /// <summary>The columns of a record class, the id first, then those that it shares with others.</summary>
    public static FieldInfo[] FieldsOf(Type record) =>
        [.. record.GetFields(BindingFlags.Public | BindingFlags.Instance).OrderBy(field => Depth(field.DeclaringType)).ThenBy(field => field.MetadataToken)];

    private static int Depth(Type? type) => type == null ? 0 : 1 + Depth(type.BaseType);

    private static MasterTable Read(string name, MasterTable table, BinaryReader reader)
    {
        var fields = FieldsOf(table.RecordType);
        if (reader.ReadUInt32() != Mark || reader.ReadString() != name) throw new InvalidDataException($"{name}: this is no packed table of that name");
        if (reader.ReadUInt32() != HashOf(fields)) throw new InvalidDataException($"{name}: packed for other columns; build the content again");
        var count = PackedValue.ReadCount(reader, fields.Length);
        for (var i = 0; i < count; i++)
        {
            var row = Activator.CreateInstance(table.RecordType)!;
            foreach (var field in fields) field.SetValue(row, PackedValue.Read(reader, field.FieldType));
            table.Rows.Add(row);
        }
        if (reader.BaseStream.Position != reader.BaseStream.Length) throw new InvalidDataException($"{name}: there are bytes behind the last row");
        return table;
    }

    private static uint HashOf(Type table) => HashOf(FieldsOf(((MasterTable)Activator.CreateInstance(table)!).RecordType));
    private static uint HashOf(FieldInfo[] fields) => Stable.Hash(string.Join(",", fields.Select(field => $"{field.Name}:{field.FieldType.Name}")));
}
