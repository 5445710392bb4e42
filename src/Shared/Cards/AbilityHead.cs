using System.Globalization;

namespace Sixfold.Shared;

/// <summary>The first line of an ability: <c>auto lead lb 5</c>, <c>21 auto field</c>, <c>auto hand keyword SetSentinel</c>.</summary>
internal static class AbilityHead
{
    private static readonly Dictionary<string, AbilityType> Types = new()
    {
        ["act"] = AbilityType.Activated,
        ["auto"] = AbilityType.NormalAutomatic,
        ["first"] = AbilityType.PriorityAutomatic,
        ["forerunner"] = AbilityType.ForerunnerAutomatic,
        ["cont"] = AbilityType.Continuos,
    };

    /// <summary>Zones in multiples of ten thousand, circles below that.</summary>
    public static readonly IReadOnlyDictionary<string, long> Areas = new Dictionary<string, long>
    {
        ["lead"] = 80002,
        ["rear"] = 80124,
        ["field"] = 80126,
        ["hand"] = 40000,
        ["soul"] = 160000,
        ["damage"] = 320000,
        ["drop"] = 1280000,
        ["bind"] = 2560000,
    };

    /// <summary>The names of the zones in which an ability works.</summary>
    public static IEnumerable<string> ZonesOf(long area) =>
        Areas.Where(zone => zone.Key is not ("lead" or "rear") && (area / 10000 & zone.Value / 10000) != 0).Select(zone => zone.Key);

    private static readonly string[] Others = ["keyword", "lb", "may", "must"];

    public static void Read(string head, Ability ability)
    {
        var words = new Queue<string>(head.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        while (words.TryDequeue(out var word))
        {
            if (Types.TryGetValue(word, out var type)) ability.Type = type;
            else if (Areas.TryGetValue(word, out var area)) ability.Area = (ability.Area / 10000 | area / 10000) * 10000 + (ability.Area % 1000 | area % 1000);
            else if (word is "may" or "must") ability.Must = word == "must";
            else if (word == "lb") ability.LimitBreak = Number(words, "lb", 1, 6);
            else if (word == "keyword") ability.Keyword = Keyword(words);
            else if (int.TryParse(word, CultureInfo.InvariantCulture, out var number) && number is >= 11 and <= 29 and not 20) ability.Number = number;
            else throw new SourceFault(
                $"an ability can't be '{word}'; it begins like 'ability auto field', or 'ability 11 cont field' when another one grants it",
                word, Types.Keys.Concat(Areas.Keys).Concat(Others));
        }

        if (ability.Area == 0) ability.Area = Areas["field"];
    }

    private static int Number(Queue<string> words, string what, int least, int most) =>
        words.TryDequeue(out var word) && int.TryParse(word, CultureInfo.InvariantCulture, out var number) && number >= least && number <= most
            ? number
            : throw new SourceFault($"'{what}' needs a number from {least} to {most}");

    private static AbilityKeyword Keyword(Queue<string> words) =>
        words.TryDequeue(out var word) && Enum.TryParse(word, out AbilityKeyword keyword)
            ? keyword
            : throw new SourceFault($"there is no ability keyword '{word}'", word ?? "", Enum.GetNames<AbilityKeyword>());
}
