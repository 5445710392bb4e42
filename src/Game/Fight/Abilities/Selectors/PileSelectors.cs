namespace Client.Scenes.Fight;

/// <summary>Cards of one zone.</summary>
internal class CardSelector(ZoneId zone, Func<PlayerContext, IEnumerable<UnitContext?>> cards) : CardSelectorBase
{
    public override ZoneId TargetZone => zone;
    protected override IEnumerable<UnitContext?> UnitList => Player == null ? [] : cards(Player);
}

/// <summary>Cards that are picked from a list, where copies look alike.</summary>
internal class CardSelectorSemiAutoBase(ZoneId zone, Func<PlayerContext, IEnumerable<UnitContext?>> cards) : CardSelector(zone, cards)
{
    protected override bool CopiesAreEqual => true;
}

internal sealed class HandCardSelector() : CardSelectorSemiAutoBase(ZoneId.Hand, player => player.HandUnits)
{
    public override string AssetNameChooseLayer => "Fight_ChooseHandCard";

    public override void SetUpChooseLayer(SceneLayerBase layer, Action<UnitContext[]> onChosen, Action? onCancel, string text) =>
        ((LayerChooseHandCard)layer).Setup(Player!, IsSelectableFunc, AutoResolverFunc, onChosen, onCancel, text, AskedCount, Adoption, Ability);
}

/// <summary>A number of cards from the top; -1 = as many as an earlier effect has counted.</summary>
internal sealed class LibraryTopCardSelector() : CardSelector(ZoneId.Library, player => player.LibraryUnits)
{
    private const int Counted = -1;

    public override int MaxCount => base.MaxCount == Counted ? Ability.RefValue : base.MaxCount;
    public override bool AppropriateTargets => base.MaxCount == Counted || base.AppropriateTargets;
    protected override IEnumerable<UnitContext?> UnitList => base.UnitList.Take(MaxCount);
}

internal sealed class TriggerCardSelector() : CardSelector(ZoneId.Trigger, player => player.TriggerUnits)
{
    public override ValueType[] UsedValueTypes { get; } = [ValueType.PlayerType];
}
