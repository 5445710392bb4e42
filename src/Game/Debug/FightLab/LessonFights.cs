using System.Text.RegularExpressions;
using Client.DataModel.Tables;
using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Turns the positions of content/lessons into the saved fights with which lessons begin.</summary>
[Command("fight lessons", "writes the positions of content/lessons as the fights with which lessons begin")]
public static partial class LessonFights
{
    private const string Source = "lessons/lessons.txt", Plain = "SparkRunner";
    /// <summary>The turn in which lessons begin: in the first turn attacks aren't allowed.</summary>
    private const int Turn = 5;

    private static string Folder => Path.Combine(Home.Sources, "settings/fightdata/training");

    public static int Run(Options o)
    {
        LabFight.Begin();
        LabContent.Load();
        var cards = GameData.UnitTable!.Records.GroupBy(card => Bare(GameData.UnitIdToUnitName(card.Id, false)))
            .ToDictionary(same => same.Key, same => same.First(), StringComparer.OrdinalIgnoreCase);
        Directory.CreateDirectory(Folder);
        foreach (var lesson in TextBlock.Read(Source, File.ReadAllText(Path.Combine(Home.Sources, Source))))
        {
            try
            {
                Write(lesson, cards);
            }
            catch (Exception e) when (e is FormatException or KeyNotFoundException)
            {
                o.Out.WriteLine($"content/{Source}:{lesson.Line}: {e.Message}");
                return 1;
            }

            o.Out.WriteLine($"lesson {lesson.Name}");
        }

        return 0;
    }

    private static void Write(TextBlock lesson, Dictionary<string, UnitRecord> cards)
    {
        var (model, settings, named) = (FightWiring.New(), Fixture.Empty(), new Queue<UnitRecord>());
        (settings.FightType, settings.FightId, settings.MulliganMode) = (FightType.Training, long.Parse(lesson.Name), 0);
        for (var i = 0; i < 2; i++)
        {
            var player = settings.Players[i];
            player.Setup(long.Parse(lesson.Head[3 + i]), overrideUserName: true);
            (player.DeckItems, player.IsCpu, player.ShouldShowHand) = ([], i == 1, i == 0);
        }

        settings.P1!.UserName = PreparedFight.Player;
        LabFight.Prepare(model, settings);
        var position = $"turn={Turn} " + string.Join(" | ", lesson.Body.Select(side => Names().Replace(side.Text, Graded)));
        Fixture.Place(model.Context, position, (_, _) => named.TryDequeue(out var card) ? card : cards[Plain]);
        // No check happens before the first card is played.
        model.Context.AbilityManager!.RedoContinuos(model.Context, model);
        foreach (var player in model.Context.Players) player.SetTimeLimit(GameData.GetFightMaxSeconds());
        File.WriteAllText(Path.Combine(Folder, $"training{lesson.Name}.json"), model.ToJson().TrimEnd() + "\n");

        string Graded(Match word)
        {
            if (!cards.TryGetValue(word.Groups["name"].Value, out var card))
                throw new FormatException($"there is no card '{word.Groups["name"].Value}'{Problem.Near(word.Groups["name"].Value, cards.Keys)}");
            var count = word.Groups["count"].Success ? int.Parse(word.Groups["count"].Value) : 1;
            for (var i = 0; i < count; i++) named.Enqueue(card);
            return string.Join(',', Enumerable.Repeat($"{card.Grade}{word.Groups["marks"].Value}", count));
        }
    }

    private static string Bare(string name) => string.Concat(name.Where(char.IsLetter));

    [GeneratedRegex(@"(?<=[=,])((?<count>\d+)x)?(?<name>[A-Za-z]+)(:(?<marks>[cdsh*/]+))?")]
    private static partial Regex Names();
}
