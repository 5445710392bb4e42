namespace Client.Scenes.Fight;

/// <summary>A script that names an unknown point of the fight would wait for ever.</summary>
internal sealed class ScriptPoints : IUiCheck
{
    public IEnumerable<Problem> Check(IReadOnlyList<CheckedLayout> layouts) =>
        from layout in layouts
        from script in layout.Roots.SelectMany(root => root.All<AdditionalDisplayStep>(Reach.Below, hidden: true))
        from step in script.Steps.SelectMany(step => step.SubSteps)
        from word in Wrong(step)
        select new Problem(layout.File, layout.All.FirstOrDefault(line => line.Values.Any(value => value.Value == word))?.Line ?? 0, $"no fight passes '{word}'");

    private static IEnumerable<string> Wrong(AdditionalDisplayStep.SubStep step)
    {
        if (!IsOneOf<TurnProgressId>(step.ProgressId)) yield return step.ProgressId;
        if (!IsOneOf<CheckProgressId>(step.CheckProgressId)) yield return step.CheckProgressId;
        if (!IsOneOf<AbilityProgressId>(step.AbilityProgressId)) yield return step.AbilityProgressId;
        if (!IsKnown(step.WaitType, step.WaitArg)) yield return step.WaitArg;
    }

    private static bool IsKnown(AdditionalDisplayStep.WaitType type, string arg) => type switch
    {
        AdditionalDisplayStep.WaitType.TimeAdvance => int.TryParse(arg, out _),
        AdditionalDisplayStep.WaitType.ProgressNext => IsOneOf<TurnProgressId>(arg) || IsOneOf<CheckProgressId>(arg) || IsOneOf<AbilityProgressId>(arg),
        AdditionalDisplayStep.WaitType.ButtonPushed => IsOneOf<MenuButtonId>(arg),
        AdditionalDisplayStep.WaitType.Programmable => IsOneOf<LayerAdditionalDisplay.ProgrammableCallPoint>("command_" + arg),
        _ => true,
    };

    private static bool IsOneOf<T>(string name) where T : struct, Enum => Enum.TryParse<T>(name, out _);
}
