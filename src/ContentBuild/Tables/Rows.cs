using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Where a row was written.</summary>
public sealed record Place(string File, int Line)
{
    /// <summary>The place of a row that no file contains.</summary>
    public static readonly Place Program = new("a program", 0);

    /// <summary>Dates for things that have always been there and will stay.</summary>
    public const string Always = "2020/01/01 05:00:00", Forever = "2099/12/31 23:59:59";

    public override string ToString() => Line == 0 ? File : $"{File}:{Line}";
}

/// <summary>The rows of all tables while they are compiled, each with its place, and the mistakes found so far.</summary>
public sealed class Rows
{
    private static readonly Dictionary<Type, Type> TableOf = MasterData.Types.Values.ToDictionary(t => ((MasterTable)Activator.CreateInstance(t)!).RecordType);

    private readonly Dictionary<object, Place> _places = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<Type, List<object>> _rows = [];

    public List<Problem> Problems { get; } = [];

    public IEnumerable<T> Of<T>() => _rows.GetValueOrDefault(typeof(T))?.Cast<T>() ?? [];

    public void Add(object row, Place place)
    {
        _places[row] = place;
        if (!_rows.TryGetValue(row.GetType(), out var list)) _rows[row.GetType()] = list = [];
        list.Add(row);
    }

    public Place PlaceOf(object row) => _places.GetValueOrDefault(row) ?? Place.Program;

    public void Wrong(Place place, string text) => Problems.Add(new(place.File, place.Line, text));
    public void Wrong(object row, string text) => Wrong(PlaceOf(row), text);
    public void Wrong(Place place, SourceFault fault) => Wrong(place, fault.Message + Problem.Near(fault.Word, fault.Known));
    public void Wrong(Mistake mistake)
    {
        var near = Problem.Near(mistake.Fault.Word, mistake.Fault.Known);
        Wrong(new Place(mistake.File, mistake.Line), mistake.Fault.Message + near + (mistake.Card == "" ? "" : $" ({mistake.Card})"));
    }

    /// <summary>The tables, sorted by id.</summary>
    public MasterData ToTables() => new(_rows.Select(pair =>
    {
        var table = (MasterTable)Activator.CreateInstance(TableOf[pair.Key])!;
        foreach (var row in pair.Value) table.Rows.Add(row);
        table.GetType().GetMethod("Sort")!.Invoke(table, null);
        return table;
    }));
}
