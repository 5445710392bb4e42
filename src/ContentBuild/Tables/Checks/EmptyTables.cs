using System.Text.RegularExpressions;
using Client.DataModel.Tables;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Tables without rows that the program reads all the same: a part of the game is there that no player ever meets.</summary>
public static partial class EmptyTables
{
    /// <summary>Tables that nobody would miss: fine tuning of the computer player, dates and tags given elsewhere, figures for the developers.</summary>
    private static readonly Type[] Left =
        [
            typeof(AlbumDateTable), typeof(AttackEffectTable), typeof(PhaseAICorrectionGradeTable), typeof(PointCorrectionTable),
            typeof(TitleTagTable), typeof(UserTrackingTable),
        ];

    private static readonly string[] Readers = ["Game", "LocalServer", "Shared/Rules"];

    public static IEnumerable<string> Remarks(MasterData data)
    {
        var empty = data.Tables.Where(table => table.Rows.Count == 0).Select(table => table.GetType()).ToArray();
        if (empty.Length == 0) yield break;
        var read = Read();
        if (Told(empty.Except(Left).Where(read.Contains)) is { Length: > 0 } waiting) yield return $"the game reads these, and they have no rows: {waiting}";
        if (Told(empty.Intersect(Left)) is { Length: > 0 } left) yield return $"left empty on purpose: {left}";
    }

    private static string Told(IEnumerable<Type> tables) =>
        string.Join(", ", tables.Select(table => table.Name[..^"Table".Length]).Order(StringComparer.Ordinal));

    /// <summary>Every table that some code uses. GameData offers them all, which doesn't count.</summary>
    private static HashSet<Type> Read()
    {
        var source = Path.Combine(Home.Root, "src");
        var offers = Path.Combine(source, "Game", "Data", "GameData.Tables.cs");
        var files = Readers.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(source, folder), "*.cs", SearchOption.AllDirectories));
        var words = files.Where(file => file != offers)
            .SelectMany(file => Word().Matches(File.ReadAllText(file)).Select(word => word.Value)).ToHashSet();
        words.UnionWith(Offer().Matches(File.ReadAllText(offers)).Where(offer => words.Contains(offer.Groups[1].Value)).Select(offer => offer.Groups[2].Value));
        return [.. MasterData.Types.Values.Where(table => words.Contains(table.Name))];
    }

    [GeneratedRegex(@"\b\w+Table\b")] private static partial Regex Word();
    [GeneratedRegex(@"(\w+) => Table<(\w+)>")] private static partial Regex Offer();
}
