namespace Client.Scenes.Fight;

/// <summary>A restored fight has new units, so all card objects are made again.</summary>
public sealed partial class PlayerContext
{
    public void SyncFieldObjects()
    {
        ShowRow(DisplayingUnits, DisplayingCards, AddDisplayCard);
        ShowRow(HandUnits, HandCards, AddHandCard);
        for (var circle = CircleId.S; circle <= CircleId.R5; circle++) Show(GetFieldUnitAt(circle), card => SetCardToCircle(circle, card));
        Show(DropUnits.LastOrDefault(), card => SetDropCard(card, shouldDelete: false));
        for (var i = 0; i < DamagedUnits.Length; i++) Show(GetDamageUnitAt(i), card => SetDamageCardAt(i, card));
        Show(TriggerUnit, card => SetTriggerCard(card));
    }

    public void RemoveAllFieldObjects()
    {
        foreach (var card in (CardNodes[])[.. DisplayingCards, .. HandCards]) Model?.DelCard(card);
        DisplayingCards.Clear();
        HandCards.Clear();
        for (var circle = CircleId.S; circle <= CircleId.R5; circle++) Model?.DelCard(SetCardToCircle(circle, null));
        SetDropCard(null, shouldDelete: true);
        for (var i = 0; i < DamagedUnits.Length; i++) Model?.DelCard(SetDamageCardAt(i, null));
        Model?.DelCard(RemoveTriggerCard());
    }

    /// <summary>A card's place in a row depends on how many there are.</summary>
    private void ShowRow(List<UnitContext> units, List<CardNodes> cards, Action<CardNodes> add)
    {
        foreach (var unit in units)
            if (Model?.NewCard(unit) is var card && card != null) add(card);
        foreach (var card in cards) SyncCardTransform(card);
    }

    private void Show(UnitContext? unit, Action<CardNodes> place)
    {
        var card = Model?.NewCard(unit);
        if (card == null) return;
        place(card);
        SyncCardTransform(card);
    }
}
