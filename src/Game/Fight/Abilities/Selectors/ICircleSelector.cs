namespace Client.Scenes.Fight;

/// <summary>Where the chosen cards may be called to. Good for one choice: make a new one each time.</summary>
public interface ICircleSelector
{
    /// <summary>There is a circle for every card.</summary>
    bool IsSelectable { get; }
    bool ShouldSkipUI { get; }
    UnitContext[] Units { get; }
    CircleId[] SelectableCircles { get; }

    CircleId[] AutoResolverFunc();
    bool IsSelectableFunc(CircleId circleId, int playerIndex);
    /// <param name="onCancel">Null if the ability can't be cancelled.</param>
    void SetUpChooseLayer(SceneLayerBase layer, string text, Action<UnitContext[], CircleId[]> onChosen, Action? onCancel);
}
