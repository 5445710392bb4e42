using Client.Scenes.Fight;
using Client.Scenes.Fight.AI;

namespace Sixfold.Game.FightLab;

/// <summary>Asks a mind about a position, with everything that it has in a fight.</summary>
public sealed class MindLab
{
    private const int MaxFrames = 1000;

    private readonly LabFight _lab;
    private readonly AIManager _manager = new();

    /// <param name="lab">The position.</param>
    /// <param name="mind">A text of graphs.</param>
    public MindLab(LabFight lab, string mind)
    {
        _lab = lab;
        _manager.ObjectPool.AddPrefab(MindTemplate.Make(AIManager.DefaultPhaseAI, mind), AIManager.DefaultPhaseAI);
        _manager.ObjectPool.AddPrefab(MindTemplate.Make(AIManager.DefaultAbilityAI, LabMinds.Text(AIManager.DefaultAbilityAI)), AIManager.DefaultAbilityAI);
        _manager.CreatePhaseAI(lab.Fight);
    }

    /// <summary>The commands of the last decision.</summary>
    public ICommand[] Commands { get; private set; } = [];

    /// <param name="graph">Mulligan, Ride, Main, Battle or Trigger.</param>
    /// <param name="side">0 for P1.</param>
    public AIResult Ask(string graph, int side)
    {
        var (mind, stack, fight) = (_lab.Fight.Players[side].AIController!, new StateStack(), _lab.Fight);
        switch (graph)
        {
            case "Mulligan": mind.PushStateMulliganPhaseAI(stack, fight, side, command => Commands = [command]); break;
            case "Ride": mind.PushStateRidePhaseAI(stack, fight, side, commands => Commands = commands); break;
            case "Main": mind.PushStateMainPhaseAI(stack, fight, side, commands => Commands = commands); break;
            case "Battle": mind.PushStateBattlePhaseAI(stack, fight, side); break;
            case "Trigger": mind.PushStateTriggerPhaseAI(stack, fight, side, TriggerPhaseType.PowerBuff); break;
            default: throw new FormatException($"'{graph}' is none of {string.Join(' ', Sixfold.Shared.Graphs.GraphFile.PhaseGraphs)}");
        }

        Finish(stack);
        return mind.Result;
    }

    /// <summary>What an ability chooses among the units of a place.</summary>
    /// <param name="mind">A text with the graph Select1.</param>
    /// <param name="candidates">From P1's point of view.</param>
    public IssuerOfCommandData Choose(string mind, UnitPlace candidates)
    {
        const string Name = "abilityai0000000001";
        var (fight, known, result, stack) = (new AIFightContext(_lab.Fight, null, 0), new AIContext(), new AIResult(), new StateStack());
        known.Setup(fight, null, null);
        known.Setup(fight, null, new() { TargetUnits = [.. known.GetUnitsForPlace(candidates).OfType<UnitContext>()] });
        _manager.ObjectPool.AddPrefab(MindTemplate.Make(Name, mind), Name);
        var chooser = _manager.ObjectPool.NewObjectAsComponent<AIAbilityController>(Name)!;
        chooser.SetManager(_manager);
        chooser.PushStateAbilityAI(stack, known, result, AbilityAIState.Select1);
        Finish(stack);
        return result.CommandTargetContext;
    }

    /// <summary>What the first ability of P1's lead chooses: for its first cost or, without one, for its first effect.</summary>
    public IssuerOfCommandData Choose()
    {
        var (lead, stack) = (_lab.Fight.P1.SpearheadUnit!, new StateStack());
        var ability = new AbilityContext(lead, lead.AbilityIds[0], 0);
        var result = ability.Costs.Length > 0
            ? _manager.PushCostAbilityTargetAI(stack, ability, _lab.Fight)
            : _manager.PushStateAbilityTargetAI(stack, ability, _lab.Fight);
        Finish(stack);
        return result.CommandTargetContext;
    }

    /// <summary>Whether P1's lead would use its first ability while it attacks the enemy's.</summary>
    public bool Uses()
    {
        var (fight, stack) = (_lab.Fight, new StateStack());
        var lead = fight.P1.SpearheadUnit!;
        fight.AttackContext.SetOffenceUnit(lead);
        fight.AttackContext.SetDefenceUnit(fight.P2.SpearheadUnit);
        var result = _manager.PushStateShouldInvokeAbilityAI(stack, new AbilityContext(lead, lead.AbilityIds[0], 0), fight);
        Finish(stack);
        return result.ShouldInvokeAbility;
    }

    private void Finish(StateStack stack)
    {
        for (var frames = 0; !stack.IsEmpty; frames++)
        {
            if (frames == MaxFrames) throw new InvalidOperationException($"The decision doesn't end: {stack}");
            _lab.Stage.Frames();
            stack.Tick();
            // Nothing else advances a mind that isn't shown.
            AIManager.Think();
        }
    }

    /// <summary>What the scene would read from the decision.</summary>
    public string Describe(string graph, AIResult result) => graph switch
    {
        "Battle" => result.ResultSimulationAttack is { } attack ? Describe(attack) : "no attack",
        "Trigger" => "units " + string.Join(' ', result.UnitUniqueIds),
        "Main" => string.Join("; ", Commands.Select(CommandText.Describe).Prepend($"{result.MainPhaseAction}")),
        _ => string.Join("; ", Commands.Select(CommandText.Describe)),
    };

    private static string Describe(ResultSimulationAttack attack)
    {
        var units = attack.AttackUnitsData;
        var booster = attack.IsBoost ? $"+{units.BoostUniqueId}" : "";
        return $"{units.OffenceUniqueId}{booster} -> {units.DefenceUniqueId} {(attack.IsCleard ? $"hits for {attack.GetTotalCost()}" : "misses")}";
    }
}
