namespace Client.Scenes.Fight;

/// <summary>Which cards a cost or an effect may take. It answers one question: make a new one each time.</summary>
public interface ICardSelector
{
    /// <summary>The choice can be made at all.</summary>
    bool AppropriateTargets { get; }
    /// <summary>0 = every candidate is taken.</summary>
    int MaxCount { get; }
    AdoptionType Adoption { get; }
    /// <summary>Nobody is asked: <see cref="AutoResolverFunc"/> answers.</summary>
    bool ShouldSkipUI { get; }
    List<UnitContext> SelectableUnits { get; }
    /// <summary>The screen that shows the choice.</summary>
    string AssetNameChooseLayer { get; }
    ZoneId TargetZone { get; }

    /// <summary>Chooses by itself, and shrinks its own list while it does.</summary>
    UnitContext[] AutoResolverFunc();
    bool IsSelectableFunc(UnitContext unit);
    /// <param name="onCancel">None when the ability can't be cancelled.</param>
    void SetUpChooseLayer(SceneLayerBase layer, Action<UnitContext[]> onChosen, Action? onCancel, string text);
}
