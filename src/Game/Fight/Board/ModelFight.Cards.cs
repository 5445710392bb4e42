namespace Client.Scenes.Fight;

/// <summary>Card objects: made for units that are shown, and given back when they no longer are.</summary>
public sealed partial class ModelFight
{
    public CardNodes? SelectedCard { get; private set; }
    public CardNodes? BrowsingCard { get; private set; }
    /// <summary>Follows the finger.</summary>
    public CardNodes? DraggingCard { get; private set; }
    /// <summary>The card that was being browsed when the current touch began.</summary>
    public CardNodes? MemorizedCard { get; private set; }
    /// <summary>The card that would be attacked if the finger let go now.</summary>
    public CardNodes? AimedCard { get; private set; }
    public CircleController? DroppedCircle { get; private set; }

    /// <summary>A new card, not yet placed in a zone. It has no picture if the screen has no template for cards.</summary>
    public CardNodes? NewCard(UnitContext? unit)
    {
        if (!UnitContext.IsValid(unit)) return null;
        var card = NewObjectAsComponent<CardNodes>(nameof(CardNodes));
        if (card == null)
        {
            card = new();
            card.Setup(unit);
        }
        else
        {
            card.Setup(unit, GetCardTextureWithUnit(unit), GetCardSleeve(unit.Player?.Settings?.ShownSleeveId ?? 0), NewMaterial(unit, CardRarePresets), CardRarePresets);
        }

        unit.Player!.SetCardTo3D(card);
        if (card.IsDrawn) ResetPlace(card);
        RootTask?.Append(card);
        GameHelper.SetActive(card.Object, true);
        return card;
    }

    public void DelCard(CardNodes? card)
    {
        if (card == null) return;
        RootTask?.Remove(card);
        if (!card.IsDrawn)
        {
            card.Reset();
            return;
        }

        card.Player?.SetCardTo3D(card);
        card.Transform.SetParent(ObjectFolder, keep: false);
        ResetPlace(card);
        DelMaterial(card.CardMaterial);
        DelObject(card.Object);
        card.Reset();
    }

    /// <summary>
    /// The card that shows a unit, in its place. Piles show only their top card, so one from further down is made here and put there.
    /// </summary>
    public CardNodes? UniqueIdToCard(int uniqueId, bool createIfMissing)
    {
        var unit = Context.UniqueIdToUnit(uniqueId);
        if (!UnitContext.IsValid(unit)) return null;
        var card = FindShown(unit.Player!, unit);
        if (card == null) card = FromPile(unit.Player!, unit);
        return card == null && createIfMissing ? NewCard(unit) : card;
    }

    /// <summary>For callers that look every frame: it never makes a card.</summary>
    public CardNodes? FindShownCard(int uniqueId) =>
        Context.UniqueIdToUnit(uniqueId) is { } unit && UnitContext.IsValid(unit) ? FindShown(unit.Player!, unit) : null;

    public void SelectCard(CardNodes? card)
    {
        SelectedCard?.Deselect();
        SelectedCard = card;
        card?.Select();
    }

    public void BrowseCard(CardNodes? card, UnitInfoMode mode)
    {
        BrowsingCard = card;
        UnitInfo?.SetMode(mode);
        UnitInfo?.SetUnitContext(card == null ? null : card.Unit);
    }

    public void DragCard(CardNodes? card)
    {
        DraggingCard?.Drop();
        DraggingCard = card;
        card?.Drag();
    }

    public void MemorizeCard(CardNodes? card) => MemorizedCard = card;
    public void AimCard(CardNodes? card) => AimedCard = card;
    public void DropCircle(CircleController? circle) => DroppedCircle = circle;

    private static CardNodes? FindShown(PlayerContext player, UnitContext unit)
    {
        var card = unit.ZoneId switch
        {
            ZoneId.Library => player.FindDisplayCardWithUnit(unit),
            ZoneId.Hand => player.FindHandCardWithUnit(unit),
            ZoneId.Field => player.FindFieldCardWithUnit(unit),
            ZoneId.Damage => player.FindDamageCardWithUnit(unit),
            ZoneId.Trigger => player.GetTriggerCard(),
            ZoneId.Drop => player.GetDropCard(),
            _ => null,
        };
        return card?.Unit == unit ? card : null;
    }

    private CardNodes? FromPile(PlayerContext player, UnitContext unit) => unit.ZoneId switch
    {
        ZoneId.Library => Placed(unit, player.PutCardAsTopOfLibrary),
        ZoneId.Soul => Placed(unit, player.PutCardOnSpearheadCircle),
        ZoneId.Drop => Placed(unit, player.SyncCardTransform),
        ZoneId.Bind => Placed(unit, player.PutCardToBindZone),
        ZoneId.Removal => Placed(unit, player.PutCardToRemovalZone),
        _ => null,
    };

    private static void ResetPlace(CardNodes card) =>
        (card.Transform.LocalPosition, card.Transform.LocalAngles, card.Transform.LocalScale) = (Vector3.Zero, Vector3.Zero, Vector3.One);

    private CardNodes? Placed(UnitContext unit, Action<CardNodes> place)
    {
        var card = NewCard(unit);
        if (card != null) place(card);
        return card;
    }
}
