namespace Sixfold.Shared;

/// <summary>All tables together, without an engine: for the server, the checker and the rules that both sides share.</summary>
public sealed class MasterData
{
    /// <summary>Every table class by its packed name.</summary>
    public static readonly IReadOnlyDictionary<string, Type> Types = typeof(MasterData).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(MasterTable)) && !type.IsAbstract)
        .OrderBy(MasterTable.NameOf, StringComparer.Ordinal)
        .ToDictionary(MasterTable.NameOf);

    private readonly Dictionary<Type, MasterTable> _tables;

    /// <summary>Tables that aren't given are empty.</summary>
    public MasterData(IEnumerable<MasterTable> tables)
    {
        _tables = Types.Values.ToDictionary(type => type, type => (MasterTable)Activator.CreateInstance(type)!);
        foreach (var table in tables) _tables[table.GetType()] = table;
    }

    public IEnumerable<MasterTable> Tables => _tables.Values;

    /// <summary>Reads a folder of packed tables. One that's missing or damaged is an error with its name.</summary>
    public static MasterData Load(string folder) =>
        new(Types.Keys.Select(name => PackedTable.Read(name, File.ReadAllBytes(Path.Combine(folder, name)))));

    public T Get<T>() where T : MasterTable => (T)_tables[typeof(T)];
}
