using Sixfold.Engine;

namespace Sixfold.ContentBuild.Art;

/// <summary>
/// The stamps of the main story's episodes, "story/ep010102", one for those without, and the films in the chapters' theatres, "mana/chapter_0101".
/// </summary>
public sealed class StoryPictures() : Painting("Art/Stories", "Tables/StoryFolder.cs", "../Engine/Film/FilmFile.cs")
{
    private const int Rate = 10, Seconds = 4, Width = 560, Height = 340;

    public override IEnumerable<Unit> Units(string content)
    {
        string[] stories = [.. Find(content, "story", "?-*.story")];
        return stories.Length == 0 ? [] :
        [
            new("stamp 000000"),
            .. stories.Select(file => new Unit("stamp " + Number(file), file)),
            .. stories.GroupBy(file => Number(file)[..4]).Select(chapter => new Unit("film " + chapter.Key, chapter.First())),
        ];
    }

    public override void Build(string content, Unit unit, Pack pack)
    {
        var (kind, number) = (unit.Name.Split(' ')[0], unit.Name.Split(' ')[1]);
        var scenery = new Scenery(content, unit.Files.FirstOrDefault());
        if (kind == "film") pack.File("mana/chapter_" + number, FilmFile.Write(Rate, [.. scenery.Film(Width, Height, Rate * Seconds)]));
        else pack.Jpeg("story/ep" + number, "ep" + number, scenery.Stamp(272, 240));
    }

    /// <summary>The film of an episode's chapter.</summary>
    public static string FilmOf(string file) => "chapter_" + Number(file)[..4];

    /// <summary>story/1-1-2.story is 010102.</summary>
    private static string Number(string file) => string.Concat(Path.GetFileNameWithoutExtension(file).Split('-').Select(part => part.PadLeft(2, '0')));
}
