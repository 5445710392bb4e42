namespace Sixfold.Shared;

/// <summary>A kind with the values that a card gives it, and the filters for the cards that it refers to: one list per card.</summary>
public sealed record Phrase(AbilityKind Kind, int[] Values, Phrase[][] Filters)
{
    /// <summary>A value by the name of its slot; 0 where the kind has none.</summary>
    public int this[string slot] => Array.FindIndex(Kind.Slots, s => s.Name == slot) is >= 0 and var at ? Values[at] : 0;

    public bool Is(string mark) => Kind.Is(mark);
    public IEnumerable<Phrase> FiltersOf(int card) => card < Filters.Length ? Filters[card] : [];
}

/// <summary>A price or an effect. One with a keyword, such as <c>CounterBlast 1</c>, has neither target nor execution of its own.</summary>
public sealed record Step(int Line, Phrase? Keyword, Phrase? Target, Phrase? Execution, Phrase? Condition)
{
    /// <summary>Paid before the effect's targets are chosen.</summary>
    public bool Early { get; init; }
    /// <summary>Usable even if the effect finds no target now.</summary>
    public bool Anyway { get; init; }
}

/// <summary>What an ability says, before it becomes rows and rules text.</summary>
public sealed class Ability
{
    public int Line;
    /// <summary>The last two digits of its id: 1 to 9 printed, from 11 granted, from 21 granted for one use.</summary>
    public int Number;
    public AbilityType Type = AbilityType.NormalAutomatic;
    public long Area;
    public AbilityKeyword Keyword;
    public int LimitBreak;
    public bool? Must;
    public TriggerUniqueType Once;
    public Phrase? Trigger;
    public List<(int Line, Phrase Phrase)> Conditions = [];
    public List<Step> Costs = [], Effects = [];
    /// <summary>Rules text by the card's author, instead of the generated one.</summary>
    public string? Text;

    public bool IsAutomatic => Type is AbilityType.NormalAutomatic or AbilityType.PriorityAutomatic or AbilityType.ForerunnerAutomatic;
    public bool IsTimed => Number / 10 == AbilityIds.Timed;
    /// <summary>The player isn't asked about an ability that costs nothing, except about a forerunner, which may stay behind.</summary>
    public bool IsMust => Must ?? (IsAutomatic && Costs.Count == 0 && Keyword != AbilityKeyword.Forerunner);
    /// <summary>Whether the ability waits for something that happens to the card itself.</summary>
    public bool IsAboutItself => Trigger?.FiltersOf(0).Any(filter => filter.Kind.Name == "OneSelf") == true;
    public IEnumerable<Step> Steps => Costs.Concat(Effects);
}
