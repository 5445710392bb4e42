using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Which abilities of the cards in play have proved to work: they were resolved, or in force when a phase began.</summary>
public sealed class AbilityCoverage
{
    private readonly SortedDictionary<long, string> _idle = [];
    private readonly HashSet<long> _seen = [];

    /// <summary>Watches a fight. Returns a counter of the abilities that have been resolved in it.</summary>
    public Func<int> Watch(LabFight lab, Referee referee)
    {
        var resolved = 0;
        var units = lab.Fight.Players.SelectMany(player => player.Units).ToArray();
        foreach (var unit in units)
            for (var i = 0; i < unit.AbilityCount; i++)
                if (!_seen.Contains(unit.AbilityIds[i])) _idle[unit.AbilityIds[i]] = unit.AbilityCount == 1 ? unit.Name : $"{unit.Name} {i + 1}";
        referee.Invocation.Resolved += ability =>
        {
            resolved++;
            See(ability);
        };
        referee.Saving += () =>
        {
            foreach (var unit in units)
                foreach (var ability in lab.Fight.AbilityManager!.GetExistsContinuos(unit, lab.Fight.FightPhase)) See(ability);
        };
        return () => resolved;
    }

    /// <summary>For cards with several abilities, the ability's number follows the name.</summary>
    public string Tell() => _idle.Count > 0 ? "Never resolved: " + string.Join(", ", _idle.Values) : "All abilities resolved";

    private void See(AbilityContext ability)
    {
        _seen.Add(ability.Id);
        _idle.Remove(ability.Id);
    }
}
