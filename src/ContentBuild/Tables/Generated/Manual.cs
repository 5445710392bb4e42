using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// The game's manual, as written in content/manual:
/// <code>
/// chapter In a fight
/// topic fight The board               an icon, then the title
/// text 1001 Your lead                 its id: screens open the manual there
///   A paragraph.
///   picture ride                      a tip of content/art/tips.art
/// </code>
/// </summary>
public static class Manual
{
    private static readonly string[] Words = ["chapter", "topic", "text"];

    public static void Read(string file, string text, Rows rows)
    {
        var (line, topic, entry) = (0, 0, 0L);
        foreach (var said in text.Split('\n').Select(l => l.TrimEnd()))
        {
            var place = new Place(file, ++line);
            if (said.Length == 0 || said[0] == '#') continue;
            var words = said.Split(' ', 3, StringSplitOptions.RemoveEmptyEntries);
            if (said[0] == ' ' && entry > 0) Piece(said.Trim());
            else if (words[0] == "chapter" && words.Length > 1)
                Add(new HelpCategoryRecord { Order = line, CategoryId = line, NameId = Text("C" + line, said[8..].Trim()) }, line);
            else if (words is ["topic", var icon, var about])
            {
                topic = line;
                var name = Text("T" + line, about);
                Add(new HelpSubCategoryRecord { Order = line, CategoryId = Chapter(), SubCategoryId = topic, IconId = icon, NameId = name }, line);
            }
            else if (words is ["text", var number, var title] && long.TryParse(number, out entry))
                Add(new HelpTextRecord { Order = line, SubCategoryId = topic, TextGroupId = entry, NameId = Text($"{entry}", title) }, entry);
            else rows.Wrong(place, $"a line begins with {string.Join(", ", Words)}, or with two spaces below a text");

            void Piece(string piece)
            {
                var picture = piece.StartsWith("picture ", StringComparison.Ordinal) ? piece[8..].Trim() : "";
                var text = picture == "" ? Text($"{entry}_{line}", piece) : "";
                Add(new HelpTextGroupRecord { Order = line, TextGroupId = (int)entry, DescName = picture, DescId = text }, line);
            }

            void Add(MasterRecord<long> row, long id)
            {
                row.Id = id;
                rows.Add(row, place);
            }

            string Text(string name, string words)
            {
                rows.Add(new TextRecord { Id = "MANUAL_" + name, ja = words }, place);
                return "MANUAL_" + name;
            }
        }

        int Chapter() => rows.Of<HelpCategoryRecord>().LastOrDefault()?.CategoryId ?? 0;
    }
}
