using System.Globalization;
using System.Net;
using System.Reflection;
using System.Text;

namespace Sixfold.LocalServer;

/// <summary>
/// Marks a static method <c>string? X(MasterData data, long id)</c> that writes the body of a page, beginning with its <c>h1</c>. Null: there is no such page.
/// Pages that aren't about a table's row are files in <c>Html</c>.
/// </summary>
/// <param name="path">The page's address without <c>/html/</c>; the id replaces <c>{0}</c>.</param>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class PageAttribute(string path) : Attribute
{
    public string Path => path;
}

/// <summary>The pages that the server writes from the tables.</summary>
internal static class Pages
{
    private static readonly (string Before, string After, MethodInfo Write)[] All =
        [.. Marked.With<PageAttribute>().Select(method => (method.GetCustomAttribute<PageAttribute>()!.Path.Split("{0}"), method))
            .Select(page => (page.Item1[0], page.Item1[1], page.method))];

    /// <param name="data">The tables.</param>
    /// <param name="path">The page's address, without <c>/html/</c> and extension.</param>
    public static Stream? Open(MasterData data, string path)
    {
        var (before, after, write) = Array.Find(All, page => path.StartsWith(page.Before, StringComparison.Ordinal)
            && path.EndsWith(page.After, StringComparison.Ordinal) && path.Length > page.Before.Length + page.After.Length);
        if (write == null || !long.TryParse(path[before.Length..^after.Length], NumberStyles.None, CultureInfo.InvariantCulture, out var id)) return null;
        return write.Call(data, id) is string body
            ? new MemoryStream(Encoding.UTF8.GetBytes($"<!DOCTYPE html>\n<html lang=\"en\">\n<meta charset=\"utf-8\">\n{body}\n</html>"))
            : null;
    }

    /// <summary>A text from the tables, encoded for a page.</summary>
    public static string Text(MasterData data, string name) => WebUtility.HtmlEncode(data.Get<TextTable>()[name]?.ja ?? name);

    /// <summary>The name of anything that players can get.</summary>
    public static string Name(MasterData data, long id) => Text(
        data,
        data.Get<ItemTable>()[id]?.NameId ?? data.Get<CurrencyTable>()[id]?.Name ?? data.Get<MaterialTable>()[id]?.NameId
        ?? data.Get<PackTable>()[id]?.NameId ?? data.Get<TitleNameTable>()[id]?.NameId
        ?? data.Get<FurnitureTable>()[id]?.NameId ?? data.Get<UnitTable>()[id]?.NameId ?? "");
}
