using System.Buffers.Binary;
using System.Collections;
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using Client.DataModel.Tables;
using Sixfold.ContentBuild.Art;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Columns that hold values although no code reads them: an author who fills one in waits for something that never happens.</summary>
public static class UnreadColumns
{
    /// <summary>The two instructions that read a field. The field's token follows them.</summary>
    private const byte Value = 0x7b, Address = 0x7c;

    private static readonly string[] Folders = [AppContext.BaseDirectory, Path.Combine(AppContext.BaseDirectory, "../../Desktop/debug")];

    private static readonly Lazy<HashSet<string>> ReadByPrograms = new(() =>
        [.. Folders.SelectMany(folder => Directory.EnumerateFiles(folder, "Sixfold.*.dll")).DistinctBy(Path.GetFileName).SelectMany(ReadBy)]);

    public static void Check(Compiler compiler)
    {
        var onPosters = PosterPictures.Columns(compiler.Content).ToHashSet();
        foreach (var table in compiler.Data.Tables.Where(table => table.Rows.Count > 0))
        {
            var (fresh, name) = (Activator.CreateInstance(table.RecordType)!, table.GetType().Name[..^"Table".Length]);
            foreach (var column in Unread(table.RecordType).Where(column => !onPosters.Contains(column.Name)))
                if (table.Rows.Cast<object>().FirstOrDefault(row => !IsSame(column.GetValue(row), column.GetValue(fresh))) is { } row)
                    compiler.Rows.Wrong(row, $"{name}.{column.Name}: nobody reads this column; leave it out, or write the code that does");
        }
    }

    private static IEnumerable<FieldInfo> Unread(Type record)
    {
        var columns = PackedTable.FieldsOf(record);
        // The kind of a thing is worked out from its id: nobody fills it in.
        var kinds = columns.Select(column => column.GetCustomAttribute<RewardAttribute>()?.Type).ToHashSet();
        return columns.Skip(1).Where(column => !kinds.Contains(column.Name) && !ReadByPrograms.Value.Contains($"{column.DeclaringType}.{column.Name}"));
    }

    private static bool IsSame(object? value, object? preset) => StructuralComparisons.StructuralEqualityComparer.Equals(value, preset);

    private static IEnumerable<string> ReadBy(string program)
    {
        using var file = new PEReader(File.OpenRead(program));
        var code = file.GetMetadataReader();
        var columns = OwnColumns(code).Concat(OthersColumns(code)).ToDictionary();
        foreach (var method in code.MethodDefinitions.Select(code.GetMethodDefinition).Where(method => method.RelativeVirtualAddress != 0))
        {
            var body = file.GetMethodBody(method.RelativeVirtualAddress).GetILBytes()!;
            for (var at = 0; at < body.Length - sizeof(int); at++)
                if (body[at] is Value or Address && columns.TryGetValue(BinaryPrimitives.ReadInt32LittleEndian(body.AsSpan(at + 1)), out var column))
                    yield return column;
        }
    }

    /// <summary>The columns of the record classes in this assembly, by their tokens in its code.</summary>
    private static IEnumerable<(int Token, string Name)> OwnColumns(MetadataReader code) =>
        from handle in code.FieldDefinitions
        let field = code.GetFieldDefinition(handle)
        let record = code.GetTypeDefinition(field.GetDeclaringType())
        where IsOfTables(code, record.Namespace)
        select (MetadataTokens.GetToken(handle), Named(code, record.Namespace, record.Name, field.Name));

    /// <summary>Those of another assembly that this one uses.</summary>
    private static IEnumerable<(int Token, string Name)> OthersColumns(MetadataReader code) =>
        from handle in code.MemberReferences
        let field = code.GetMemberReference(handle)
        where field.Parent.Kind == HandleKind.TypeReference
        let record = code.GetTypeReference((TypeReferenceHandle)field.Parent)
        where IsOfTables(code, record.Namespace)
        select (MetadataTokens.GetToken(handle), Named(code, record.Namespace, record.Name, field.Name));

    private static bool IsOfTables(MetadataReader code, StringHandle space) => code.StringComparer.Equals(space, typeof(TextRecord).Namespace!);

    private static string Named(MetadataReader code, params StringHandle[] names) => string.Join('.', names.Select(code.GetString));
}
