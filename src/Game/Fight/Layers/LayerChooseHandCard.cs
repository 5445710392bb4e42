namespace Client.Scenes.Fight;

/// <summary>Which cards of a hand?</summary>
public sealed partial class LayerChooseHandCard : LayerChooseCardBase
{
    public void Setup(PlayerContext player, Func<UnitContext, bool> isSelectable, Func<UnitContext[]> autoResolver, Action<UnitContext[]> onChosen, Action? onCancel, string caption,
        int maxCount, AdoptionType adoption, AbilityContext? ability) => AnswerAtOnce(() => onChosen(autoResolver()));
}
