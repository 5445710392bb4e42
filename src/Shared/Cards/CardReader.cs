using System.Text.RegularExpressions;

namespace Sixfold.Shared;

/// <summary>From a card's block to its rows: prints, abilities, texts. Nobody has to type the ids of its parts, text keys or computer scores.</summary>
/// <param name="words">What abilities can say, with the names of races, groups and cards.</param>
/// <param name="text">Writes the rules text.</param>
/// <param name="keywords">Explanations by id; each begins with the word that it explains.</param>
/// <param name="report">Receives the mistakes.</param>
public sealed partial class CardReader(AbilityWords words, RulesText text, IReadOnlyDictionary<long, string> keywords, CardNames names, Action<Mistake> report)
{
    private const string Always = "2020/01/01 00:00:00";
    private const int MostAbilities = 5, MostKeywords = 4, MostShows = 3;
    /// <summary>The moment and the condition, in the fight's numbers: an ability begins, and it is the one being used.</summary>
    private const int AfterInvoking = 112, IsInvoking = 11;

    private static readonly string[] Rarities = ["C", "R", "RR", "RRR"];

    public static string NameKey(CardBlock card) => $"CARD_NAME_{card.Group}";

    public IEnumerable<object> Rows(CardBlock card)
    {
        var faults = 0;
        void Report(int line, SourceFault fault)
        {
            faults++;
            report(new(card.File, line, fault, fault.Message.Contains(card.Name, StringComparison.Ordinal) ? "" : card.Name));
        }

        var reader = new AbilityReader(words, Report);
        var abilities = new List<(long Id, Ability Ability, string Text)>();
        foreach (var source in card.Abilities)
        {
            var ability = reader.Read(source);
            if (ability.Number == 0) ability.Number = abilities.Count(a => a.Ability.Number < 10) + 1;
            abilities.Add((card.Group * 100 + ability.Number, ability, ""));
        }

        // What is missing only because it couldn't be read is no second mistake.
        if (faults == 0) CheckAbilities(card, [.. abilities.Select(a => a.Ability)], Report);
        Check(card, Report);
        var granted = abilities.Where(a => a.Ability.Number > 10).DistinctBy(a => a.Ability.Number).ToDictionary(a => a.Ability.Number, a => a.Ability);
        for (var i = 0; i < abilities.Count; i++) abilities[i] = abilities[i] with { Text = Write(abilities[i].Ability, granted, Report) };
        AbilityVFXRecord[] shows = [.. card.Abilities.Zip(abilities, (source, ability) => (source.Show, ability.Id)).Where(shown => shown.Show != "")
            .Select(shown => Show(shown.Id, shown.Show))];
        if (shows.Length > MostShows) Report(card.Line, new($"at most {MostShows} abilities of a card have a 'show'"));
        var prints = Prints(card, abilities, [.. shows.Select(show => show.Id).Concat(new long[MostShows]).Take(MostShows)]);
        var pieces = abilities.SelectMany(a => AbilityRows.Write(a.Ability, a.Id).Append(AbilityText(a.Id, a.Text)));
        return [.. prints, .. shows, .. pieces, new TextRecord { Id = NameKey(card), ja = card.Name }, .. Rides(card)];
    }

    /// <summary>What happens when somebody rides the card.</summary>
    private static IEnumerable<object> Rides(CardBlock card)
    {
        var (way, light, paper, sound) = (card["entrance"], card["light"], card["paper"], card["sound"]);
        if (way != "") yield return new CardEntranceRecord { Id = card.Group, Way = way, Light = light, Paper = paper, Sound = sound };
        var number = card.Group * 10;
        foreach (var (voice, said) in card.Calls)
        {
            var ride = new RideVoiceRecord
            {
                Id = ++number,
                CharacterVoiceId = voice,
                AbilityGroupId = card.Group,
                CueName = $"Lead_{card.Group}",
                AnimationId = $"rides/{card.Group}",
            };
            yield return ride;
            yield return new TextRecord { Id = ride.CallId, ja = said };
        }
    }

    private static AbilityVFXRecord Show(long ability, string effect) => new()
    {
        Id = ability,
        AbilityId = ability,
        AssetBundleName = "vfx/abilities",
        TimingIds = [AfterInvoking, 0, 0, 0],
        CheckTypes = [IsInvoking, 0, 0, 0],
        Names = ["show_" + effect, "", "", ""],
    };

    private static void Check(CardBlock card, Action<int, SourceFault> report)
    {
        if (card["grade"] is not ("0" or "1" or "2" or "3")) report(card.LineOf("grade"), new($"{card.Name} needs a grade from 0 to 3"));
        if (card.Number("power") is < 1000 or > 99000) report(card.LineOf("power"), new($"{card.Name} needs a power from 1000 to 99000"));
        if (!Rarities.Contains(card["rarity"])) report(card.LineOf("rarity"), new($"{card.Name} needs a rarity: C, R, RR or RRR", card["rarity"], Rarities));
    }

    private static void CheckAbilities(CardBlock card, Ability[] abilities, Action<int, SourceFault> report)
    {
        if (abilities.Count(a => a.Number < 10) > MostAbilities) report(card.Line, new($"a card has at most {MostAbilities} abilities"));
        var granted = abilities.SelectMany(a => a.Effects).Where(e => e.Execution?.Kind.Name == "AddAbility").Select(e => e.Execution!["grant"]).ToHashSet();
        foreach (var twice in abilities.GroupBy(a => a.Number).Where(g => g.Count() > 1))
            report(twice.Last().Line, new($"{card.Name} has two abilities {twice.Key}"));
        foreach (var idle in abilities.Where(a => a.Number > 10 && !granted.Contains(a.Number)))
            report(idle.Line, new($"nothing grants ability {idle.Number}: 'do OneSelf -> AddAbility Turn {idle.Number}'"));
        var there = abilities.Select(a => a.Number).ToHashSet();
        foreach (var (line, fault) in abilities.SelectMany(a => AbilityRules.Check(a, there))) report(line, fault);
    }

    private string Write(Ability ability, IReadOnlyDictionary<int, Ability> granted, Action<int, SourceFault> report)
    {
        try
        {
            return ability.Effects.Count == 0 ? "" : text.Write(ability, granted);
        }
        catch (SourceFault fault)
        {
            report(ability.Line, fault);
            return "";
        }
    }

    /// <summary>From R upwards a card has a special print too.</summary>
    private IEnumerable<object> Prints(CardBlock card, List<(long Id, Ability Ability, string Text)> abilities, long[] shows)
    {
        var printed = abilities.Where(a => a.Ability.Number < 10).ToArray();
        _ = Enum.TryParse(card["rarity"], out Rarity rarity);
        var score = card.Number("power") / 100 + 20 * printed.Length;
        for (var print = 0; print < (rarity >= Rarity.R ? 2 : 1); print++)
        {
            yield return new UnitRecord
            {
                Id = card.Id + print,
                NameId = NameKey(card),
                Name = card.Name,
                NameWithTag = card.Name,
                Rarity = (byte)rarity,
                ClanId = (byte)card.Clan,
                SubClanId = (byte)card.Number("clan2"),
                RaceIds = Ids(card, "race", names.Races, 2, id => (byte)id),
                Grade = (byte)card.Number("grade"),
                Power = card.Number("power"),
                StartDate = Always,
                IsSentinel = printed.Any(a => a.Ability.Keyword == AbilityKeyword.SetSentinel),
                IsShowList = true,
                NameGroupIds = Ids(card, "group", names.Groups, 4, id => (long)id),
                EffectId = card["attack"] == "" ? Math.Max(1, card.Number("grade")) : card.Number("attack"),
                AbilityIds = [.. printed.Select(a => a.Id).Concat(new long[MostAbilities]).Take(MostAbilities)],
                AbilityVFXIds = [.. shows],
                CpuRide = score,
                CpuCall = score,
                CpuBoost = score,
            };
            yield return new UnitTextRecord
            {
                Id = card.Id + print,
                Name = card.Name,
                Phonetic = card.Name,
                Flavor = card.Flavor,
                Illustrator = "The Paper Theatre",
                Ability = string.Join('\n', printed.Select(a => a.Text)),
            };
        }
    }

    private T[] Ids<T>(CardBlock card, string trait, IReadOnlyDictionary<string, int> known, int length, Func<int, T> cast)
    {
        var words = card[trait].Split('|', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length > length || (words.Length == 0 && trait == "race"))
        {
            var wanted = trait == "race" ? "one or two races: race Fox, or race Fox|Moth" : $"at most {length} of '{trait}'";
            report(new(card.File, card.LineOf(trait), new($"{card.Name} needs {wanted}")));
        }

        foreach (var word in words.Where(w => !known.ContainsKey(w)))
            report(new(card.File, card.LineOf(trait), CardNames.Missing(trait, word, known.Keys)));
        return [.. words.Select(w => known.GetValueOrDefault(w)).Concat(new int[length]).Take(length).Select(cast)];
    }

    private AbilityTextRecord AbilityText(long id, string said)
    {
        var words = Word().Matches(said).Select(m => m.Value.ToLowerInvariant()).ToHashSet();
        var ids = keywords.Where(k => words.Overlaps(Forms(k.Value.Split(':')[0].ToLowerInvariant()))).Select(k => (byte)k.Key)
            .Concat(new byte[MostKeywords]).Take(MostKeywords).ToArray();
        return new() { Id = id, Text = said, Keyword1Id = ids[0], Keyword2Id = ids[1], Keyword3Id = ids[2], Keyword4Id = ids[3] };
    }

    /// <summary>"wing" also explains "wings", "retire" explains "retired", "bury" explains "buried".</summary>
    private static string[] Forms(string word) => [word, word + "s", word + "d", word + "ed", word.TrimEnd('y') + "ied"];

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
