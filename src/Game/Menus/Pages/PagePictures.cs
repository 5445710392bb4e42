using System.Text.RegularExpressions;

namespace Client.Scenes.Menus;

/// <summary>Finds pictures that a page can't have. The page just leaves them out, so nobody would notice elsewhere.</summary>
internal sealed partial class PagePictures : IUiCheck
{
    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from path in Directory.EnumerateFiles(Path.Combine(Home.Root, "src/LocalServer/Html"), "*.html", SearchOption.AllDirectories)
        from line in File.ReadLines(path).Select((text, i) => (Text: text, Number: i + 1))
        from Match picture in Picture().Matches(line.Text)
        where Assets.Find<Atlas>(picture.Groups[1].Value)?.Get(picture.Groups[2].Value) == null
        select new Problem(Path.GetRelativePath(Home.Root, path), line.Number, $"the game has no picture '{picture.Groups[1]}@{picture.Groups[2]}'");

    [GeneratedRegex(@"src=[""']?(\w+)@(\w+)")]
    private static partial Regex Picture();
}
