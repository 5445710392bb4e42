using System.Reflection;
using System.Text.RegularExpressions;
using Sixfold.Engine;

namespace Sixfold.Desktop.Tests;

/// <summary>Everything that README.md, docs and the folders' READMEs name exists. NAMES in capitals stand for anything.</summary>
public partial class GuideTests
{
    /// <summary>The example screen of docs/layouts.md.</summary>
    private const string Example = "content/ui/menus/Menus_Shop.ui";

    private static readonly (string File, string Text)[] Guides =
    [
        .. new[] { "src", "content", "docs", "tests" }.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(Home.Root, folder), "*.md", SearchOption.AllDirectories))
            .Append(Path.Combine(Home.Root, "README.md")).Select(file => (Path.GetRelativePath(Home.Root, file), File.ReadAllText(file))),
    ];

    [Fact]
    public void Paths_lead_somewhere() => Assert.Empty(
        from guide in Guides
        from Match path in WholePath().Matches(guide.Text)
        where !Placeholder().IsMatch(path.Value) && path.Value != Example && !Path.Exists(Path.Combine(Home.Root, path.Value))
        select $"{guide.File}: {path.Value}");

    [Fact]
    public void Commands_are_known()
    {
        var known = new[] { typeof(Play).Assembly, typeof(Game.Boot.Managers).Assembly }.SelectMany(a => a.GetTypes()).Select(t => t.GetCustomAttribute<CommandAttribute>()?.Name).OfType<string>().ToArray();
        Assert.Empty(
            from guide in Guides
            from Match command in Command().Matches(guide.Text)
            where !command.Value.StartsWith("./dev content", StringComparison.Ordinal) && !known.Any(name => (command.Value + " ").StartsWith($"./dev {name.Split(" --")[0]} ", StringComparison.Ordinal))
            select $"{guide.File}: {command.Value}");
    }

    [GeneratedRegex(@"(?<![\w/.])(src|content|tests|docs|scripts)/[\w./-]*\w(?![\w/*…])")]
    private static partial Regex WholePath();

    [GeneratedRegex("[A-Z]{3}")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"(?<=`)\./dev [a-z]+( [a-z]+)*")]
    private static partial Regex Command();
}
