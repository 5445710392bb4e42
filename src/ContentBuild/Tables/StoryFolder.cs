using System.Globalization;
using Sixfold.ContentBuild.Art;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>What the stories of a content folder can name, and how much room a page has.</summary>
public static class StoryFolder
{
    private const int Lines = 3;
    /// <summary>Only one thread at a time can measure the engine's texts, but pictures of several stories are drawn at once.</summary>
    private static readonly Lock Measuring = new();
    /// <summary>Stands in for the player's name while texts are measured: about as wide as the longest possible one.</summary>
    private const string LongName = "Wintermorning";

    public static StoryWords Words(string content)
    {
        var (book, sounds) = (new ArtBook(content), Path.Combine(content, "sound"));
        var font = new Font(File.ReadAllBytes(Path.Combine(content, "fonts", "regular.ttf")));
        return new()
        {
            Speakers = book.People.ToDictionary(f => CultureInfo.InvariantCulture.TextInfo.ToTitleCase(f.Name), f => f.Skin),
            Faces = [.. Motions.Faces(content).Keys],
            Gestures = Motions.Gestures.Keys,
            Places = [.. book.Scenes.Keys],
            Things = [.. book.NamesOf("thing"), .. book.NamesOf("figure")],
            Films = Films(content),
            Music = Cues(sounds, "bgm"),
            Sounds = Cues(sounds, "story"),
            Fits = text => Fits(text, size: 28, width: 524),
            FitsInFight = text => Fits(text, size: 26, width: 398),
        };

        bool Fits(string text, float size, float width)
        {
            var room = (font.Ascent + font.Descent) * size * Lines + 1;
            lock (Measuring) return new Label { Font = font, Size = size, Text = text.Replace("{name}", LongName) }.HeightAt(width) <= room;
        }
    }

    /// <summary>Each chapter of the main story has a film: "chapter_0101".</summary>
    private static string[] Films(string content) => !Directory.Exists(Path.Combine(content, "story")) ? [] :
        [.. Directory.GetFiles(Path.Combine(content, "story"), "?-*.story").Select(StoryPictures.FilmOf).Distinct().Order(StringComparer.Ordinal)];

    private static Dictionary<string, string> Cues(string folder, string sheet) =>
        File.Exists(Path.Combine(folder, sheet + ".sheet"))
            ? SoundText.Read(Path.Combine(folder, sheet + ".sheet")).ToDictionary(l => l.Words[0], _ => sheet)
            : [];
}
