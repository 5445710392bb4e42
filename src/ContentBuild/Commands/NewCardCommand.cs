using Sixfold.ContentBuild.Tables;
using Sixfold.Engine;

namespace Sixfold.ContentBuild;

[Command("content new card", "[CLAN] [--root DIR]  begins a card with the next free number")]
public static class NewCardCommand
{
    private static readonly Dictionary<int, (string File, string Race, string Art)> Clans = new()
    {
        [11] = ("lamp", "Fox", "art fox  pose guard  scene rooftops"),
        [21] = ("tide", "Ray", "art ray  pose glide  scene bellbay"),
        [31] = ("bark", "Stag", "art stag  pose stand  scene trunkhall"),
        [71] = ("leaves", "Bird", "art crane  pose glide  scene letterhill"),
    };

    public static int Run(Options o)
    {
        if (!int.TryParse(o.Word(0), out var clan) || !Clans.TryGetValue(clan, out var start))
        {
            o.Out.WriteLine($"say whose card it is: {string.Join(", ", Clans.Select(c => $"{c.Key} {c.Value.File}"))}");
            return 1;
        }

        var content = o["root"] ?? Home.Sources;
        var cards = new Compiler(content).Cards.Values.ToArray();
        // A card's number is made of its name (7 digits) and its skill, which is always 1 here.
        var group = Math.Max(clan * 1000000L + 1, cards.Where(c => c.Clan == clan).Select(c => c.Group).DefaultIfEmpty().Max() + 10);
        var name = $"New Card {group / 10 % 100000}";
        var path = Path.Combine(content, "cards", start.File + ".card");
        var before = File.Exists(path) ? File.ReadAllText(path).TrimEnd() + "\n\n" : "";
        Files.Write(path, System.Text.Encoding.UTF8.GetBytes(before + $"""
            card {group} {name}
              grade 1  power 8000  rarity C  race {start.Race}
              {start.Art}
              flavor Somebody should say something here.
              ability auto field
                when Attacks | OneSelf
                cost CounterBlast 1
                do OneSelf -> AddPower Battle 3000

            """));
        o.Out.WriteLine($"{path}: edit '{name}' at the end, then ./dev content show card \"{name}\"");
        return 0;
    }
}
