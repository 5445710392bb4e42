using System.Collections.Concurrent;
using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// The texts of layouts. Reading them takes as long as all other tables together: a build that runs after every saved file reads only the changed ones.
/// </summary>
public static class LayoutTexts
{
    private static readonly ConcurrentDictionary<string, (string From, (string Id, string Text, int Line)[] Texts)> Known = [];
    private static string _common = "";

    public static IEnumerable<(string Path, string Id, string Text, int Line)> Of(IReadOnlyCollection<(string Path, string Text)> files)
    {
        var common = files.FirstOrDefault(f => Path.GetFileName(f.Path) == Parts.Common).Text ?? "";
        if (_common != common)
        {
            _common = common;
            Parts.Forget();
            Known.Clear();
        }

        return files.SelectMany(f => Of(f.Path, Parts.Join(f.Path, f.Text)).Select(t => (f.Path, t.Id, t.Text, t.Line)));
    }

    private static (string Id, string Text, int Line)[] Of(string path, string text)
    {
        if (!Known.TryGetValue(path, out var known) || known.From != text) Known[path] = known = (text, [.. Engine.Layouts.Texts(path, text)]);
        return known.Texts;
    }
}
