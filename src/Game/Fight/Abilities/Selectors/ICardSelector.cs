namespace Client.Scenes.Fight;

/// <summary>Which cards a cost or an effect may take. Good for one choice: make a new one each time.</summary>
public interface ICardSelector
{
    /// <summary>The choice can be made at all.</summary>
    bool AppropriateTargets { get; }
    /// <summary>0 = every candidate is taken.</summary>
    int MaxCount { get; }
    AdoptionType Adoption { get; }
    /// <summary>Nobody is asked: <see cref="AutoResolverFunc"/> chooses.</summary>
    bool ShouldSkipUI { get; }
    List<UnitContext> SelectableUnits { get; }
    /// <summary>The screen that shows the choice.</summary>
    string AssetNameChooseLayer { get; }
    ZoneId TargetZone { get; }

    /// <summary>Chooses automatically, and shortens <see cref="SelectableUnits"/> in doing so.</summary>
    UnitContext[] AutoResolverFunc();
    bool IsSelectableFunc(UnitContext unit);
    /// <param name="onCancel">Null if the ability can't be cancelled.</param>
    void SetUpChooseLayer(SceneLayerBase layer, Action<UnitContext[]> onChosen, Action? onCancel, string text);
}
