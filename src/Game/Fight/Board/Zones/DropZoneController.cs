namespace Client.Scenes.Fight;

/// <summary>The drop pile. Its newest card is an object of its own, face up on top of the others.</summary>
public sealed class DropZoneController : BoxController
{
    /// <summary>Where the newest card is.</summary>
    [Scene] public Transform? Locator;
    private CardNodes? _card;

    public override int CardCount => Player?.DropUnitCount ?? 0;
    public float IncOneHeight => Player == null ? 0 : GetHeightAt(CardCount + 1);

    public CardNodes? GetDisplayCard() => _card;

    /// <summary>Returns the card that was shown.</summary>
    public CardNodes? SetDisplayCard(CardNodes? card)
    {
        var former = _card;
        _card = card;
        if (card != null)
        {
            card.SetZone(ZoneId.Drop);
            SyncCardTransform(card);
            card.SetCanvasAlpha(1);
        }

        if (former != card) former?.SetZone(ZoneId.None);
        return former;
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (Player != null) ShowBox(CardCount - 1.4f, CardCount > 1);
    }

    public override void SyncCardTransform(CardNodes card)
    {
        Lay(card, Locator, 0);
        if (card.IsDrawn && Locator != null) card.Transform.Position = Locator.Position + Vector3.UnitY * CurrentHeight;
    }
}
