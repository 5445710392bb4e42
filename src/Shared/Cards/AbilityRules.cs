namespace Sixfold.Shared;

/// <summary>What reads well but goes wrong in a fight. Each rule covers a trap in the engine.</summary>
public static class AbilityRules
{
    private const int MostShown = 7;

    /// <param name="ability">The ability to look at.</param>
    /// <param name="granted">Numbers of the abilities that its card grants.</param>
    public static IEnumerable<(int Line, SourceFault Fault)> Check(Ability ability, IReadOnlySet<int> granted) =>
        Shape(ability).Concat(Where(ability)).Concat(Choices(ability)).Concat(ability.Costs.SelectMany(Cost)).Concat(SameZone(ability)).Concat(Reach(ability))
            .Concat(ability.Effects.SelectMany(e => Effect(e, ability, granted))).Concat(Shown(ability)).Select(f => (f.Line, new SourceFault(f.Text)));

    private static IEnumerable<(int Line, string Text)> Shape(Ability a)
    {
        if (a.Effects.Count == 0) yield return (a.Line, "this ability has no 'do'");
        if (a.IsAutomatic && a.Trigger == null) yield return (a.Line, "an automatic ability needs a 'when'");
        if (!a.IsAutomatic && a.Trigger != null) yield return (a.Line, "only automatic abilities have a 'when'; say 'if', or make it 'auto'");
        if (a.Type == AbilityType.Activated && a.Costs.Count == 0 && a.Conditions.Count == 0)
            yield return (a.Line, "it could be used for ever: give it a cost, or an 'if' that its effect ends");
        if (a.Costs.Exists(c => c.Anyway) && !a.Costs.Exists(c => c.Early))
            yield return (a.Costs.Find(c => c.Anyway)!.Line, "what is paid can be the effect's target only when it is paid first: say 'cost early anyway'");
        if (a.Type == AbilityType.Continuos && a.Costs.Count > 0) yield return (a.Costs[0].Line, "a continuous ability has no cost");
    }

    /// <summary>Events are judged after the card has moved, so its own ability must work where the card is by then.</summary>
    private static IEnumerable<(int Line, string Text)> Where(Ability a)
    {
        if (!a.IsAboutItself || a.Trigger!.Kind.Places is not [var zone]) yield break;
        if (!AbilityHead.Areas.ContainsKey(zone))
            yield return (a.Line, $"{a.Trigger.Kind.Name} speaks of another card first, never of this one: leave '| OneSelf' out");
        else if (!AbilityHead.ZonesOf(a.Area).Contains(zone))
            yield return (a.Line, zone == "field"
                ? $"{a.Trigger.Kind.Name} happens on the field: say 'ability auto field'"
                : $"the card lies in the {zone} by then: say 'ability auto {zone}'");
    }

    private static IEnumerable<(int Line, string Text)> Choices(Ability a)
    {
        var mine = a.Conditions.Any(c => c.Phrase.Kind.Name == "YourTurn");
        if (a.Trigger?.Is("away") != true || a.Trigger["turn"] == 1 || mine) yield break;
        foreach (var step in a.Steps.Where(s => s.Target is { } t && IsChoice(t)))
            yield return (step.Line, $"{a.Trigger.Kind.Name} can happen in the enemy's turn, and then the enemy's side chooses: "
                + $"say random or all, or put turn=own behind {a.Trigger.Kind.Name}");
    }

    internal static bool IsChoice(Phrase target) => !target.Is("alone") && target["count"] != 0 && target["pick"] != 2;

    private static IEnumerable<(int Line, string Text)> Cost(Step s)
    {
        if (s.Keyword != null) yield break;
        if (s.Target == null) yield return (s.Line, $"a cost without a target is never paid: OneSelf -> {s.Execution!.Kind.Name}");
        if (!s.Execution!.Is("cost") || s.Execution["random"] == 1)
            yield return (s.Line, $"{s.Execution.Kind.Name} can't be a cost{(s.Execution.Is("cost") ? " in random order" : "")}: make it an effect, 'do …'");
        if (s.Condition != null) yield return (s.Line, "a cost has no 'if'");
    }

    /// <summary>Effects that would be paid for but do nothing.</summary>
    private static IEnumerable<(int Line, string Text)> Reach(Ability a)
    {
        var moved = false;
        foreach (var step in a.Steps.Where(s => s is { Target: not null, Execution: not null }))
        {
            var (target, does) = (step.Target!, step.Execution!);
            var isItself = target.Kind.Name == "OneSelf";
            // The card's own place is known only until something may have moved it.
            var places = !isItself ? target.Kind.Places : moved ? [] : [.. AbilityHead.ZonesOf(a.Area)];
            moved |= isItself;
            if (places.Length > 0 && !places.Any(does.Kind.Reaches))
                yield return (step.Line, $"{does.Kind.Name} does nothing to cards from {(places[0] == "outside" ? "outside the fight" : $"the {places[0]}")}");
            if (does.Is("own") && Array.Exists(target.Kind.Slots, slot => slot.Name == "side") && target["side"] != 1)
                yield return (step.Line, $"{does.Kind.Name} takes only your own cards: say own");
        }
    }

    /// <summary>Two prices that the same card could pay.</summary>
    private static IEnumerable<(int Line, string Text)> SameZone(Ability a)
    {
        var zones = new HashSet<int>();
        foreach (var cost in a.Costs.Where(c => c.Target is { } t && t.Kind.Name != "OneSelf"))
            if (!zones.Add(cost.Target!.Kind.Number / 10)) yield return (cost.Line, "two costs from one place can take the same card: make one of them");
    }

    private static IEnumerable<(int Line, string Text)> Effect(Step s, Ability a, IReadOnlySet<int> granted)
    {
        if (s.Target is { } zone && zone.Is("zone") && zone["side"] == 0) yield return (s.Line, $"{zone.Kind.Name} needs own or enemy");
        if (s.Execution is not { } does)
        {
            if (a.Type == AbilityType.Continuos) yield return (s.Line, "a continuous ability can't do that: it holds for as long as it stands there");
            yield break;
        }

        var name = does.Kind.Name;
        var until = Array.FindIndex(does.Kind.Slots, slot => slot.Name == "until") is >= 0 and var at ? does.Values[at] : -1;
        if (a.Type == AbilityType.Continuos)
        {
            if (!does.Is("cont"))
                yield return (s.Line, $"a continuous ability can't do {name}: it is looked at again and again; "
                    + "only power, critical, abilities and statuses can hold on");
            else if (until is not (-1 or 1) && !does.Is("ref"))
                yield return (s.Line, $"in a continuous ability {name} must be Continuous: else it is added again and again");
            if (s.Target is { } t && t.Kind.Name is not ("OneSelf" or "Spearhead") && t["count"] != 0 && !does.Is("ref"))
                yield return (s.Line, "a continuous ability is for itself or for all: nobody chooses");
        }
        else if (!does.Is("effect"))
            yield return (s.Line, $"{name} is wiped at the next look unless a continuous ability holds it: "
                + $"'do {s.Target?.Kind.Name ?? "OneSelf"} -> AddAbility Turn 11', and 'ability 11 cont field' with {name}");
        else if (name == "LostIntercept" && until != 0) yield return (s.Line, "LostIntercept lasts for the whole fight or not at all: say Fight");
        else if (until == 1) yield return (s.Line, $"{name} with Continuous is gone at the next look: say Turn, Battle or Fight");
        if (does.Kind.Name == "AddAbility" && !granted.Contains(does["grant"])) yield return (s.Line, $"this card has no 'ability {does["grant"]}' to give");
        if (does["keep"] == 1) yield return (s.Line, "no card can read what this keeps: leave 'keep' out");
        if (does.Is("counting") && a.Once != TriggerUniqueType.CompactInductions)
            yield return (s.Line, $"{name} counts events: end the 'when' with 'once all', or some count twice");
        if (does.Is("ride") && !(a.Trigger is { } w && w.Is("ride") && (w["phase"] == 4 || w.Kind.Name == "BeginOfRidePhase")))
            yield return (s.Line, $"{name} must follow an event of the ride phase: BeginOfRidePhase, or Ride phase=ride");
    }

    private static IEnumerable<(int Line, string Text)> Shown(Ability a)
    {
        var show = a.Effects.FindIndex(e => e.Execution?.Kind.Name is "DisplayCard" or "PublishCard"
            && e.Target?.Kind.Name is "FromLibrary" or "FromLibraryTop");
        if (show < 0) yield break;
        if (a.Effects[show].Target!["count"] is 0 or > MostShown) yield return (a.Effects[show].Line, $"at most {MostShown} cards can be shown");
        if (!a.Effects.Skip(show + 1).Any(e => e.Target?.Kind.Name.StartsWith("FromDisplay", StringComparison.Ordinal) == true
            && (e.Target["count"] == 0 || e.Target["count"] == a.Effects[show].Target!["count"])))
            yield return (a.Effects[show].Line, "shown cards stay on the screen: "
                + "end with 'do FromDisplay own all -> ReturnToBottom', or another way to put them all back");
    }
}
