namespace Client.Scenes.Fight;

/// <summary>Where the chosen cards may be called to. It answers one question: make a new one each time.</summary>
public interface ICircleSelector
{
    /// <summary>There is a circle for every card.</summary>
    bool IsSelectable { get; }
    bool ShouldSkipUI { get; }
    UnitContext[] Units { get; }
    CircleId[] SelectableCircles { get; }

    void SetUp(ExecutionContext execution, AbilityContext ability, PlayerContext player);
    CircleId[] AutoResolverFunc();
    bool IsSelectableFunc(CircleId circleId, int playerIndex);
    void SetUpChooseLayer(object layer, string text, Action<UnitContext[], CircleId[]> onChosen, Action onCancel);
}
