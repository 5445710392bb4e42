namespace Client.Scenes.Fight;

/// <summary>Where to, for each of these cards?</summary>
public sealed partial class LayerChooseCircle : LayerChooseBase
{
    public void Setup(PlayerContext player, UnitContext[] units, bool shouldRest, string caption, Func<CircleId, int, bool> isSelectable, Func<CircleId[]> autoResolver,
        Action<UnitContext[], CircleId[]> onChosen, Action? onCancel, AbilityContext? ability) => AnswerAtOnce(() => onChosen(units, autoResolver()));
}
