namespace Client.Scenes.Fight;

/// <summary>A restored fight has new units: all card objects are made anew.</summary>
public sealed partial class PlayerContext
{
    public void SyncFieldObjects()
    {
        foreach (var unit in DisplayingUnits) Show(unit, AddDisplayCard);
        foreach (var unit in HandUnits) Show(unit, AddHandCard);
        for (var circle = CircleId.S; circle <= CircleId.R5; circle++) Show(GetFieldUnitAt(circle), card => SetCardToCircle(circle, card));
        Show(DropUnits.LastOrDefault(), card => SetDropCard(card, shouldDelete: false));
        for (var i = 0; i < MaxDamage; i++) Show(GetDamageUnitAt(i), card => SetDamageCardAt(i, card));
        Show(TriggerUnit, card => SetTriggerCard(card));
    }

    public void RemoveAllFieldObjects()
    {
        foreach (var card in (CardNodes[])[.. DisplayingCards, .. HandCards]) Model?.DelCard(card);
        DisplayingCards.Clear();
        HandCards.Clear();
        for (var circle = CircleId.S; circle <= CircleId.R5; circle++) Model?.DelCard(SetCardToCircle(circle, null));
        SetDropCard(null, shouldDelete: true);
        for (var i = 0; i < MaxDamage; i++) Model?.DelCard(SetDamageCardAt(i, null));
        Model?.DelCard(RemoveTriggerCard());
    }

    private void Show(UnitContext? unit, Action<CardNodes> place)
    {
        var card = Model?.NewCard(unit);
        if (card == null) return;
        place(card);
        SyncCardTransform(card);
    }
}
