using System.Text;

namespace Sixfold.Shared.Rooms;

/// <summary>
/// A word with its values. Each value carries its type, as readers cast: an int comes back as an int.
/// Damaged bytes end in an <see cref="InvalidDataException"/>, whatever they hold.
/// </summary>
public sealed class RoomMessage
{
    /// <summary>A whole fight fits in.</summary>
    public const int MaxLength = 1 << 20;
    private const int MaxDepth = 4;

    private readonly object?[] _values;

    private RoomMessage(RoomWord word, object?[] values) => (Word, _values) = (word, values);

    private enum Tag : byte { Null, False, True, Int, Long, Text, Bytes, Map, List, Longs, Float }

    public RoomWord Word { get; }
    public int Count => _values.Length;

    public static byte[] Write(RoomWord word, params object?[] values)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write((byte)word);
        foreach (var value in values) Put(writer, value);
        return stream.ToArray();
    }

    public static RoomMessage Read(byte[] bytes)
    {
        if (bytes.Length > MaxLength) throw new InvalidDataException("The message is too long");
        try
        {
            using var reader = new BinaryReader(new MemoryStream(bytes), Encoding.UTF8);
            var word = (RoomWord)reader.ReadByte();
            var values = new List<object?>();
            while (reader.BaseStream.Position < bytes.Length) values.Add(Get(reader, 0));
            return new(word, [.. values]);
        }
        catch (Exception e) when (e is IOException or FormatException or ArgumentException)
        {
            throw new InvalidDataException($"The message is damaged: {e.Message}");
        }
    }

    public object? Value(int index) => index < _values.Length ? _values[index] : throw new InvalidDataException($"{Word} has no value {index}");
    public T At<T>(int index) => Value(index) is T value ? value : throw new InvalidDataException($"Value {index} of {Word} is no {typeof(T).Name}");

    private static void Put(BinaryWriter writer, object? value)
    {
        switch (value)
        {
            case null: writer.Write((byte)Tag.Null); break;
            case bool b: writer.Write((byte)(b ? Tag.True : Tag.False)); break;
            case int i: Begin(Tag.Int).Write(i); break;
            case long l: Begin(Tag.Long).Write(l); break;
            case float f: Begin(Tag.Float).Write(f); break;
            case string s: Begin(Tag.Text).Write(s); break;
            case byte[] bytes:
                Begin(Tag.Bytes).Write(bytes.Length);
                writer.Write(bytes);
                break;
            case long[] longs:
                Begin(Tag.Longs).Write(longs.Length);
                foreach (var l in longs) writer.Write(l);
                break;
            case IReadOnlyDictionary<string, object?> map:
                Begin(Tag.Map).Write(map.Count);
                foreach (var (key, item) in map)
                {
                    writer.Write(key);
                    Put(writer, item);
                }

                break;
            case IReadOnlyList<object?> list:
                Begin(Tag.List).Write(list.Count);
                foreach (var item in list) Put(writer, item);
                break;
            default: throw new ArgumentException($"Rooms carry no {value.GetType().Name}");
        }

        BinaryWriter Begin(Tag tag)
        {
            writer.Write((byte)tag);
            return writer;
        }
    }

    private static object? Get(BinaryReader reader, int depth)
    {
        if (depth > MaxDepth) throw new InvalidDataException("The message is nested too deeply");
        var tag = (Tag)reader.ReadByte();
        switch (tag)
        {
            case Tag.Null: return null;
            case Tag.False: return false;
            case Tag.True: return true;
            case Tag.Int: return reader.ReadInt32();
            case Tag.Long: return reader.ReadInt64();
            case Tag.Float: return reader.ReadSingle();
            case Tag.Text: return reader.ReadString();
            case Tag.Bytes: return reader.ReadBytes(Length(reader, 1));
            case Tag.Longs:
                var longs = new long[Length(reader, sizeof(long))];
                for (var i = 0; i < longs.Length; i++) longs[i] = reader.ReadInt64();
                return longs;
            case Tag.Map:
                var map = new Dictionary<string, object?>();
                for (var left = Length(reader, 2); left > 0; left--) map[reader.ReadString()] = Get(reader, depth + 1);
                return map;
            case Tag.List:
                var list = new object?[Length(reader, 1)];
                for (var i = 0; i < list.Length; i++) list[i] = Get(reader, depth + 1);
                return list;
            default: throw new InvalidDataException($"There is no type {tag}");
        }
    }

    /// <summary>Never more than the remaining bytes can hold, so a damaged number reserves no memory.</summary>
    private static int Length(BinaryReader reader, int size)
    {
        var (count, left) = (reader.ReadInt32(), reader.BaseStream.Length - reader.BaseStream.Position);
        return count >= 0 && (long)count * size <= left ? count : throw new InvalidDataException("The message ends too early");
    }
}
