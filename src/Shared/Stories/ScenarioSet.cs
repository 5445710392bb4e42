using System.Text;

namespace Sixfold.Shared;

/// <summary>The cells of a row. Skipping a story reads the tenth and the eleventh.</summary>
public enum Cell { Command, Arg1, Arg2, Arg3, Arg4, Arg5, Arg6, Wait, Window, Text, PageCtrl, Voice }

/// <summary>Rows with a name: a book that is played, or a sheet of settings.</summary>
public sealed record ScenarioBook(string Name, List<string[]> Rows);

/// <summary>An event's or a chapter's stories. Settings define what their labels mean: sheets "Character", "Texture", "Sound" and "Layer".</summary>
public sealed record ScenarioChapter(string Name, List<ScenarioBook> SettingSheets, List<ScenarioBook> Books);

/// <summary>Stories as the story player reads them.</summary>
public sealed class ScenarioSet
{
    private const uint Mark = 0x31544553;   // "SET1"

    public List<ScenarioChapter> Chapters { get; init; } = [];

    public byte[] Write()
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes, Encoding.UTF8);
        writer.Write(Mark);
        Write(writer, Chapters, chapter =>
        {
            writer.Write(chapter.Name);
            Write(writer, chapter.SettingSheets, book => Write(writer, book));
            Write(writer, chapter.Books, book => Write(writer, book));
        });
        return bytes.ToArray();
    }

    /// <summary>Throws <see cref="InvalidDataException"/> for damaged bytes.</summary>
    public static ScenarioSet Read(Stream stream)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        try
        {
            if (reader.ReadUInt32() != Mark) throw new InvalidDataException("is no set of stories");
            return new() { Chapters = Read(reader, () => new ScenarioChapter(reader.ReadString(), ReadBooks(reader), ReadBooks(reader))) };
        }
        catch (Exception e) when (e is EndOfStreamException or FormatException or ArgumentException)
        {
            throw new InvalidDataException("is cut or damaged", e);
        }
    }

    private static void Write(BinaryWriter writer, ScenarioBook book)
    {
        writer.Write(book.Name);
        Write(writer, book.Rows, row => Write(writer, row, writer.Write));
    }

    private static List<ScenarioBook> ReadBooks(BinaryReader reader) =>
        Read(reader, () => new ScenarioBook(reader.ReadString(), Read(reader, () => Read(reader, reader.ReadString).ToArray())));

    private static void Write<T>(BinaryWriter writer, IReadOnlyCollection<T> items, Action<T> write)
    {
        writer.Write7BitEncodedInt(items.Count);
        foreach (var item in items) write(item);
    }

    private static List<T> Read<T>(BinaryReader reader, Func<T> read)
    {
        var items = new List<T>();
        for (var left = reader.Read7BitEncodedInt(); left > 0; left--) items.Add(read());
        return items;
    }
}
