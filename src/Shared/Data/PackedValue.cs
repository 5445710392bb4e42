namespace Sixfold.Shared;

/// <summary>One cell of a packed table.</summary>
internal static class PackedValue
{
    private static readonly Dictionary<Type, (Action<BinaryWriter, object> Write, Func<BinaryReader, object> Read)> Kinds = new()
    {
        [typeof(long)] = ((w, v) => w.Write7BitEncodedInt64((long)v), r => r.Read7BitEncodedInt64()),
        [typeof(int)] = ((w, v) => w.Write7BitEncodedInt((int)v), r => r.Read7BitEncodedInt()),
        [typeof(byte)] = ((w, v) => w.Write((byte)v), r => r.ReadByte()),
        [typeof(bool)] = ((w, v) => w.Write((bool)v), r => r.ReadBoolean()),
        [typeof(float)] = ((w, v) => w.Write((float)v), r => r.ReadSingle()),
        [typeof(string)] = ((w, v) => w.Write((string)v), r => r.ReadString()),
        [typeof(Rgba)] = ((w, v) => w.Write(((Rgba)v).ToBytes()), r => Rgba.FromBytes(r.ReadUInt32())),
    };

    public static void Write(BinaryWriter writer, Type type, object? value)
    {
        if (!type.IsArray)
        {
            Kinds[type].Write(writer, value ?? "");
            return;
        }
        var items = (Array)value!;
        writer.Write(items.Length);
        foreach (var item in items) Write(writer, type.GetElementType()!, item);
    }

    public static object Read(BinaryReader reader, Type type)
    {
        if (!type.IsArray) return Kinds[type].Read(reader);
        var element = type.GetElementType()!;
        var items = Array.CreateInstance(element, ReadCount(reader, 1));
        for (var i = 0; i < items.Length; i++) items.SetValue(Read(reader, element), i);
        return items;
    }

    /// <summary>A number of things of at least <paramref name="size"/> bytes each: never more than the file can still hold.</summary>
    public static int ReadCount(BinaryReader reader, int size)
    {
        var count = reader.ReadInt32();
        var left = reader.BaseStream.Length - reader.BaseStream.Position;
        return count >= 0 && (long)count * size <= left ? count : throw new EndOfStreamException();
    }
}
