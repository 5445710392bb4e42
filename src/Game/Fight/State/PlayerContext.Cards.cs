namespace Client.Scenes.Fight;

/// <summary>Which card object shows which unit. Without a board there are none; nothing here changes the fight.</summary>
public sealed partial class PlayerContext
{
    public List<CardNodes> HandCards { get; } = [];
    public List<CardNodes> DisplayingCards { get; } = [];
    /// <summary>A card of this side is turned up and shown large at the moment.</summary>
    public bool IsRevealing => GetTriggerCard() is var card && card != null && card.Revealed && card.Is2DUI;
    public int HandCardCount => HandCards.Count;
    public int DisplayingCardCount => DisplayingCards.Count;

    /// <summary>This side's part of the main screen.</summary>
    public LayerMainContext.Player? UIContext => Model?.MainLayerContext?.Players.SafeGetElementAt(Index);
    public UIEmotion? Emotion => UIContext?.Emotion;
    public UIDamagePanel? DamagePanel => UIContext?.DamagePanel;
    public LibraryController? Library => UIContext?.Library;
    public DropZoneController? DropZone => UIContext?.DropZone;
    public DamageZoneController? DamageZone => UIContext?.DamageZone;
    public TriggerZoneController? TriggerZone => UIContext?.TriggerZone;
    public RemovalZoneController? RemovalZone => UIContext?.RemovalZone;

    public void AddHandCard(CardNodes card)
    {
        card.SetZone(ZoneId.Hand);
        HandCards.Add(card);
        card.SetSelectable(IsSelectableHandUnit(this, card.Unit!));
    }

    public void RemoveHandCard(CardNodes card)
    {
        card.GlowOff();
        card.SetZone(ZoneId.None);
        HandCards.Remove(card);
        card.SetSelectable(true);
    }

    public bool ContainsHands(CardNodes card) => HandCards.Contains(card);
    public CardNodes? ToHandCard(UnitContext? unit) => HandCards.Find(card => card.Unit == unit);
    public CardNodes? FindHandCardWithUnit(UnitContext? unit) => UnitContext.IsValid(unit) ? ToHandCard(unit) : null;

    public void AddDisplayCard(CardNodes card)
    {
        card.SetZone(ZoneId.Library);
        DisplayingCards.Add(card);
    }

    public void RemoveDisplayingCard(CardNodes card) => DisplayingCards.Remove(card);
    public bool ContainsDisplaying(CardNodes card) => DisplayingCards.Contains(card);
    public CardNodes? FindDisplayCardWithUnit(UnitContext? unit) => UnitContext.IsValid(unit) ? DisplayingCards.Find(card => card.Unit == unit) : null;

    public CircleController? GetCircleController(CircleId circleId) => UIContext?.CircleAt(circleId);
    public CardNodes? GetCircleCardAt(CircleId circleId) => UIContext?.GetCircleCardAt(circleId);
    public CardNodes? SetCardToCircle(CircleId circleId, CardNodes? card) => UIContext?.SetCardToCircle(circleId, card);

    public CardNodes? FindFieldCardWithUnit(UnitContext? unit)
    {
        if (!UnitContext.IsValid(unit)) return null;
        var card = GetCircleCardAt(unit.CircleId);
        if (card?.Unit == unit) return card;
        return unit.ZoneId == ZoneId.Trigger && TriggerUnit == unit ? GetTriggerCard() : null;
    }

    public CardNodes? SetDamageCardAt(int index, CardNodes? card) => DamageZone?.SetCardAt(index, card);
    public CardNodes? GetDamageCardAt(int index) => DamageZone?.GetCardAt(index);
    public CardNodes? RemoveDamageCardAt(int index) => DamageZone?.RemoveCardAt(index);
    public void RemoveDamageCard(CardNodes? card) => DamageZone?.RemoveCard(card);

    public CardNodes? FindDamageCardWithUnit(UnitContext? unit)
    {
        for (var i = 0; GetDamageCardAt(i) is var card && card != null; i++)
            if (card.Unit == unit) return card;
        return null;
    }

    public CardNodes? SetTriggerCard(CardNodes? card) => TriggerZone?.SetCard(card);
    public CardNodes? GetTriggerCard() => TriggerZone?.Card;
    public CardNodes? RemoveTriggerCard() => TriggerZone?.RemoveCard();

    public CardNodes? GetDropCard() => DropZone?.GetDisplayCard();

    /// <summary>The drop pile shows this card now.</summary>
    public void SetDropCard(CardNodes? card, bool shouldDelete)
    {
        var former = DropZone?.SetDisplayCard(card);
        if (shouldDelete && former != card) Model?.DelCard(former);
    }

    public void RemoveDropCard(CardNodes? card, bool shouldDelete) => SetDropCard(card, shouldDelete);

    /// <summary>Takes a card from its place on the board. None means: the place of its unit.</summary>
    public void RemoveCardFromZone(CardNodes? card, ZoneId zone, CircleId circle)
    {
        if (card == null) return;
        switch (zone == ZoneId.None ? card.Unit?.ZoneId : zone)
        {
            case ZoneId.Library:
                card.SetZone(ZoneId.None);
                RemoveDisplayingCard(card);
                break;
            case ZoneId.Hand:
                RemoveHandCard(card);
                card.SetActivatable(false);
                ForceLayoutHands(0.12f, 0);
                break;
            case ZoneId.Field:
                card.SetActivatable(false);
                SetCardToCircle(circle == CircleId.None ? card.Unit!.CircleId : circle, null);
                break;
            case ZoneId.Soul or ZoneId.Bind or ZoneId.Removal: card.SetZone(ZoneId.None); break;
            case ZoneId.Damage: RemoveDamageCard(card); break;
            case ZoneId.Trigger: RemoveTriggerCard(); break;
            case ZoneId.Drop: ShowNextDropCard(card); break;
        }
    }

    private void ShowNextDropCard(CardNodes card)
    {
        if (GetDropCard() == card) SetDropCard(Model?.NewCard(DropUnits.FindLast(unit => unit != card.Unit)), shouldDelete: false);
    }
}
