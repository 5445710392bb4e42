namespace Client.Scenes.Fight;

/// <summary>Which cards of a pile?</summary>
public sealed partial class LayerChooseZoneCard : LayerChooseCardBase
{
    public void Setup(UnitContext[] units, Func<UnitContext, bool> isSelectable, Func<UnitContext[]> autoResolver, Action<UnitContext[]> onChosen, Action? onCancel, string caption,
        int maxCount, AdoptionType adoption, AbilityContext? ability) => AnswerAtOnce(() => onChosen(autoResolver()));
}
