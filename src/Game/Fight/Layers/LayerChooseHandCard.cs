namespace Client.Scenes.Fight;

/// <summary>Asks for cards of a hand. They are in a row, and the chosen ones stick out.</summary>
public sealed class LayerChooseHandCard : LayerChooseCardBase
{
    private const float Scale = 0.9f, Room = 608, PosYByNormalHandCard = -310, PosYBySelectHandCard = -270;

    [Scene] public Transform? CardLocator;

    /// <summary>A fan becomes a row while the screen is open.</summary>
    private bool _hasDoneForceHand;

    public PlayerContext? Player { get; private set; }
    protected override UnitInfoMode InfoMode => UnitInfoMode.MenuHand;
    /// <summary>In a full hand the next card covers all but an edge.</summary>
    protected override float NumberRise => 60;

    public void Setup(PlayerContext player, Func<UnitContext, bool> isSelectable, Func<UnitContext[]> autoResolver, Action<UnitContext[]> onChosen, Action? onCancel, string caption,
        int maxCount, AdoptionType adoption, AbilityContext? ability)
    {
        Player = player;
        Setup(isSelectable, autoResolver, onChosen, onCancel, caption, maxCount, adoption, ability);
    }

    protected override void Open()
    {
        _hasDoneForceHand = Player!.HandsLayoutMode == HandsLayoutMode.Arc;
        if (_hasDoneForceHand) Player.ToggleHandsLayoutMode();
        foreach (var original in Player.HandCards)
        {
            if (!UnitContext.IsValid(original.Unit)) continue;
            var copy = Copies.NewCardIs2DCopy(original.Unit, CardLocator, original.IsDrawn ? original.Transform.AnchoredPosition : default);
            copy?.SetSelectable(IsSelectableDelegate(original.Unit));
            GameHelper.SetActive(original.Object, false);
        }

        LayoutCopyCards();
    }

    protected override void Close()
    {
        base.Close();
        if (_hasDoneForceHand) Player!.ToggleHandsLayoutMode();
        foreach (var card in Player!.HandCards) GameHelper.SetActive(card.Object, true);
    }

    /// <summary>Sliding over the row shows each card.</summary>
    protected override void ReadTouch(CardNodes? card)
    {
        if (card != null && IsDragging && Copies.BrowsingCard != card) Copies.Browse(card, InfoMode);
        base.ReadTouch(card);
    }

    protected override void UpdateChoosingCards(CardNodes card)
    {
        base.UpdateChoosingCards(card);
        LayoutCopyCards();
    }

    private void LayoutCopyCards()
    {
        var (width, count) = (FightDefines.CardSize.X * Scale, Copies.CopyCards.Count);
        var step = count < 2 ? width : Math.Clamp(width - (width * count - Room) / (count - 1), 1, width);
        foreach (var (i, card) in Copies.CopyCards.Index())
        {
            if (!card.IsDrawn) continue;
            card.Transform.LocalScale = new(Scale, Scale, 1);
            var y = card.Selected ? PosYBySelectHandCard : PosYByNormalHandCard;
            if (card.Transform.AnchoredPosition.Y == y) continue;
            var move = card.AddTweener<CardTweenMoveTo>();
            move.P1 = new(step * (i - (count - 1) / 2f), y);
        }
    }
}
