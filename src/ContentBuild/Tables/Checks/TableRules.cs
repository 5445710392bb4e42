using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>The rules for tables that only code can check, one file per subject. Most breaches crash a screen, hang it or leave it empty.</summary>
public sealed partial class TableRules(Compiler compiler)
{
    private readonly MasterData _data = compiler.Data;

    public void Run()
    {
        Texts();
        World();
        Cards();
        CardTexts();
        Decks();
        Fights();
        Crafts();
        Ladders();
        Stories();
        StoryFiles();
        Quests();
        Voices();
        Rides();
    }

    private List<T> All<T>() where T : class => [.. _data.Tables.First(t => t.RecordType == typeof(T)).Rows.Cast<T>()];

    private void Wrong(object row, string text) => compiler.Rows.Wrong(row, text);

    /// <summary>A fault that has no row, such as a missing one.</summary>
    private void Missing(string text) => compiler.Rows.Wrong(new Place("content/tables", 0), text);

    private void Distinct<T, TKey>(IEnumerable<T> rows, Func<T, TKey> key, string what) where T : class
    {
        foreach (var twice in rows.GroupBy(key).Where(g => g.Count() > 1))
            Wrong(twice.Last(), $"{what} {twice.Key} is there twice; the other is in {compiler.Rows.PlaceOf(twice.First())}");
    }

    /// <summary>The numbers run from first without a gap.</summary>
    private void Run<T>(IEnumerable<T> rows, Func<T, long> number, long first, string what) where T : class
    {
        foreach (var (row, at) in rows.OrderBy(number).Select((row, i) => (row, first + i)))
            if (number(row) != at)
            {
                Wrong(row, $"{what} must run from {first} without a gap: this is {number(row)}, not {at}");
                return;
            }
    }

    /// <summary>The rows have these ids and no others.</summary>
    private void Exactly<T>(IEnumerable<T> rows, Func<T, long> id, long first, long last, string table) where T : class
    {
        var there = rows.Select(id).ToHashSet();
        for (var i = first; i <= last; i++)
            if (!there.Contains(i)) Missing($"{table} needs a row {i}");
        foreach (var row in rows.Where(r => id(r) < first || id(r) > last)) Wrong(row, $"{table} has rows {first} to {last} only, not {id(row)}");
    }
}
