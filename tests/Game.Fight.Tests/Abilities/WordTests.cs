using Sixfold.Shared;
using Issuer = Client.Scenes.Fight.IssuerOfCommandBase.ValueType;
using Selector = Client.Scenes.Fight.CardSelectorBase.ValueType;

namespace Sixfold.Tests.Fight;

/// <summary>content/kinds.csv matches the engine: the same numbers, the same values in the same order.</summary>
public class WordTests
{
    private static readonly Dictionary<string, Selector> OfTargets = new()
    {
        ["side"] = Selector.PlayerType,
        ["count"] = Selector.MaxCount,
        ["pick"] = Selector.AdoptionWay,
        ["other"] = Selector.ThanOthers,
        ["cost"] = Selector.Number,
        ["effect"] = Selector.Number,
        ["kind"] = Selector.OutsideCardGroupId,
        ["-"] = Selector.None,
    };

    private static readonly Dictionary<string, Issuer> OfExecutions = new()
    {
        ["side"] = Issuer.PlayerType,
        ["until"] = Issuer.Expiration,
        ["power"] = Issuer.NumberOfPower,
        ["count"] = Issuer.MaxCount,
        ["rested"] = Issuer.ShouldRest,
        ["facedown"] = Issuer.FaceDown,
        ["shown"] = Issuer.ShouldPublish,
        ["trigger"] = Issuer.TriggerId,
        ["shuffled"] = Issuer.ShouldRandom,
        ["grant"] = Issuer.GrantAbilityNumber,
    };

    private static readonly AbilityKind[] Kinds = [.. new AbilityWords(File.ReadAllText(Path.Combine(Home.Sources, "kinds.csv")), new(new Dictionary<string, int>(), new Dictionary<string, int>(), new Dictionary<string, int>())).Kinds];

    [Fact]
    public void Each_family_has_the_numbers_of_its_enumeration_and_works_where_the_engine_does()
    {
        Check<ConditionType>("condition", AbilityManager.ConditionDelegates.ContainsKey);
        Check<CardFilterType>("filter", AbilityManager.CardFilterDelegates.ContainsKey);
        Check<TargetType>("target", CardSelectorManager.TypeOf.ContainsKey);
        Check<ExecutionType>("execution", AbilityManager.TypeOfIssuer.ContainsKey);
        Check<ActionKeyword>("cost", keyword => AbilityDefines.ToExecutionType(keyword) != ExecutionType.None);
        Assert.Equal(Enum.GetValues<TriggerType>().Where(type => type != TriggerType.None).Select(type => (type.ToString(), (int)type)).Order(), Of("trigger").Select(kind => (kind.Name, kind.Number)).Order());
    }

    [Fact]
    public void Targets_read_their_values_in_the_written_order()
    {
        foreach (var kind in Of("target").Where(Works))
            Assert.Equal((kind.Name, string.Join(' ', kind.Slots.Select(slot => OfTargets[slot.Name]).DefaultIfEmpty(Selector.None))), (kind.Name, string.Join(' ', CardSelectorManager.TypeOf[(TargetType)kind.Number]().UsedValueTypes)));
    }

    /// <summary>References and shown cards read their values elsewhere.</summary>
    [Fact]
    public void Executions_read_their_values_in_the_written_order()
    {
        foreach (var kind in Of("execution").Where(kind => Works(kind) && kind.Number < 9000 && kind.Name != "DisplayCard"))
            Assert.Equal((kind.Name, string.Join(' ', kind.Slots.Select(slot => OfExecutions[slot.Name]))), (kind.Name, string.Join(' ', ((IssuerOfCommandBase)AbilityManager.TypeOfIssuer[(ExecutionType)kind.Number]()).UseValueTypes)));
    }

    private static void Check<T>(string family, Func<T, bool> works) where T : struct, Enum
    {
        var expected = Enum.GetValues<T>().Distinct().Where(type => Convert.ToInt32(type) > 0).Select(type => (type, Convert.ToInt32(type), works(type)));
        Assert.Equal(expected.Order(), Of(family).Select(kind => (Enum.Parse<T>(kind.Name), kind.Number, Works(kind))).Order());
    }

    private static IEnumerable<AbilityKind> Of(string family) => Kinds.Where(kind => kind.Family == family);
    private static bool Works(AbilityKind kind) => !kind.Is("nothing");
}
