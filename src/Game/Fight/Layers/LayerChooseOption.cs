namespace Client.Scenes.Fight;

/// <summary>This or that? Answers 1 or 2.</summary>
public sealed partial class LayerChooseOption : LayerChooseBase
{
    public void Setup(UnitContext[] units, string caption, string[] options, Action<int> onChosen, Func<int> autoResolver, AbilityContext ability) => AnswerAtOnce(() => onChosen(autoResolver()));
}
