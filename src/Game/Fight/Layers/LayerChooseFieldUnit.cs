namespace Client.Scenes.Fight;

/// <summary>Which units on the circles?</summary>
public sealed partial class LayerChooseFieldUnit : LayerChooseCardBase
{
    public void Setup(int playerIndex, Func<UnitContext, bool> isSelectable, Func<UnitContext[]> autoResolver, Action<UnitContext[]> onChosen, Action? onCancel, string caption,
        int maxCount, AdoptionType adoption, AbilityContext? ability) => AnswerAtOnce(() => onChosen(autoResolver()));
}
