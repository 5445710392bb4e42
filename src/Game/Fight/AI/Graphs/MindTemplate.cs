using Sixfold.Shared.Graphs;

namespace Client.Scenes.Fight.AI;

/// <summary>Makes a template from a file of graphs: the controller, an ability engine of its own, and a child for each graph.</summary>
public static class MindTemplate
{
    public static SceneObject Make(string name, string text)
    {
        var file = GraphFile.Read(name, text);
        var o = SceneObject.Template(name);
        if (file.IsParts) o.Add<AIPartsController>().AIState = Add(o, file, name);
        else if (file.IsAbility)
        {
            var mind = o.Add<AIAbilityController>();
            mind.AbilityManager = o.Add<AbilityManager>();
            mind.ShouldInvokeState = Add(o, file, "ShouldInvoke");
            (mind.SelectStates, mind.CostStates) = (Numbered(o, file, "Select"), Numbered(o, file, "Cost"));
        }
        else
        {
            var mind = o.Add<AIPhaseController>();
            mind.AbilityManager = o.Add<AbilityManager>();
            (mind.MulliganPhaseAI, mind.RidePhaseAI, mind.MainPhaseAI) = (Add(o, file, "Mulligan"), Add(o, file, "Ride"), Add(o, file, "Main"));
            (mind.BattlePhaseAI, mind.TriggerPhaseAI) = (Add(o, file, "Battle"), Add(o, file, "Trigger"));
        }
        // Other minds are activated when they are borrowed for a run; those of phases last for the whole fight.
        o.Active = !file.IsParts && !file.IsAbility;
        return o;
    }

    /// <summary>Missing graphs leave gaps, where the engine's selectors choose.</summary>
    private static AIState?[] Numbered(SceneObject o, GraphFile file, string name) => [.. Enumerable.Range(1, 6).Select(n => Add(o, file, $"{name}{n}"))];

    private static AIState? Add(SceneObject o, GraphFile file, string graph)
    {
        if (!file.Graphs.TryGetValue(graph, out var plan)) return null;
        var state = SceneObject.Template(file.Name, o.Transform).Add<AIState>();
        (state.Plan, state.Controller) = (new(plan), o.Get<AIController>());
        return state;
    }
}
