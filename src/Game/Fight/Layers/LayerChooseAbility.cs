namespace Client.Scenes.Fight;

/// <summary>Which ability now?</summary>
public sealed partial class LayerChooseAbility : LayerChooseBase
{
    public void Setup(AbilityContext[] abilities, Func<AbilityContext?> autoResolver, Action<AbilityContext?> onChosen, Action onCancel) => AnswerAtOnce(() => onChosen(autoResolver()));
}
