using System.Collections.Concurrent;
using Client.DataModel.Tables;
using Sixfold.ContentBuild.Tables;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// Banners, titles of seasons, pictures of packs and events, as described in content/posters. A unit's name holds its line and what a table
/// added to it: so a poster is drawn again only when something on it has changed.
/// </summary>
public sealed class PosterPictures() : Painting("Art/Posters", "Art/Menus/Craft.cs")
{
    private const string Folder = "posters", Pattern = "*.poster";

    private readonly ConcurrentDictionary<string, Poster> _posters = [];

    public override IEnumerable<Unit> Units(string content)
    {
        _posters.Clear();
        foreach (var poster in ReadAll(content))
        {
            var picture = $"{poster.Width}x{poster.Height} {poster.Density} {poster.Scene} {string.Join(' ', poster.Cast)}";
            var name = $"{poster.Name} {picture} {poster.Title} / {poster.Note}";
            _posters[name] = poster;
            yield return new(name);
        }
    }

    public override void Build(string content, Unit unit, Pack pack)
    {
        using var workshop = new Workshop(content);
        var poster = _posters[unit.Name];
        using var picture = new PosterPainter(workshop).Paint(poster);
        if (poster is { Scene: "", Title: "" }) pack.SoftTexture(poster.Bundle, picture.Finish(poster.Texture));
        else if (poster.Scene == "") pack.Texture(poster.Bundle, picture.Finish(poster.Texture) with { Density = poster.Density });
        else pack.Jpeg(poster.Bundle, poster.Texture, picture.Jpeg(poster.Density > 1 ? 82 : 36), poster.Density);
    }

    public override bool Takes(string path) => path.EndsWith(".poster", StringComparison.Ordinal);

    public override IEnumerable<Problem> Check(string content, IReadOnlyList<string> paths)
    {
        if (paths.Count == 0) return [];
        var problems = new List<Problem>();
        using var workshop = new Workshop(content);
        foreach (var path in paths)
        {
            try
            {
                foreach (var poster in ReadAll("", path).DistinctBy(p => p.Block)) problems.AddRange(Wrong(workshop, poster));
            }
            catch (ArtFault fault)
            {
                problems.Add(fault.Problem);
            }
        }

        return problems;
    }

    private static IEnumerable<Problem> Wrong(Workshop w, Poster p)
    {
        if (p.Scene != "" && !w.Book.Scenes.ContainsKey(p.Scene))
            yield return p.Block.Wrong($"there is no scene '{p.Scene}'{Problem.Near(p.Scene, w.Book.Scenes.Keys)}").Problem;
        foreach (var name in p.Cast)
        {
            var (who, face) = name.Split('@') is [var a, var b] ? (a, b) : (name, "smile");
            var known = w.Book.Fighters.Keys.Concat(w.Book.Figures.Keys);
            if (!known.Contains(who) && !w.Book.Cards.ContainsKey(who))
                yield return p.Block.Wrong($"'{who}' is no fighter, no figure and no card's number{Problem.Near(who, known)}").Problem;
            if (!w.Book.Expressions.ContainsKey(face))
                yield return p.Block.Wrong($"there is no face '{face}'{Problem.Near(face, w.Book.Expressions.Keys)}").Problem;
        }

        if (p.Title == "") yield break;
        var (_, title, note) = new PosterWords(w.Content, p).Set(PosterPainter.IsWide(p));
        if (MathF.Min(title, note == 0 ? title : note) < PosterWords.Least)
            yield return p.Block.Wrong("too many words: they would be too small to read").Problem;
    }

    public static IEnumerable<Poster> ReadAll(string content) => Find(content, Folder, Pattern).SelectMany(file => ReadAll(content, file));

    /// <summary>Every column of a table that some poster shows.</summary>
    public static IEnumerable<string> Columns(string content) =>
        Find(content, Folder, Pattern).SelectMany(file => Poster.Columns(File.ReadAllText(Path.Combine(content, file))));

    /// <summary>All posters of a file, those of a table too.</summary>
    private static IEnumerable<Poster> ReadAll(string content, string file)
    {
        var tables = new Lazy<Compiler>(() => Compiler.Latest(content == "" ? Home.Sources : content));
        return ArtFile.Read(content, file).SelectMany(block => Poster.Read(block, RowsOf));

        IReadOnlyList<Func<string, object?>>? RowsOf(string name)
        {
            var table = tables.Value.Data.Tables.FirstOrDefault(t => t.GetType().Name == name + "Table");
            return table == null ? null : [.. table.Rows.Cast<object>().Select(row => (Func<string, object?>)(column => Cell(tables.Value.Data, row, column)))];
        }
    }

    private static object? Cell(MasterData data, object row, string column)
    {
        var field = row.GetType().GetField(column);
        var value = field?.GetValue(row);
        return field?.IsDefined(typeof(TextIdAttribute), true) == true && value is string id ? data.Get<TextTable>()[id]?.ja ?? id : value;
    }
}
