namespace Client.Scenes.Fight;

/// <summary>The card that is being checked as a trigger.</summary>
public sealed class TriggerZoneController : PileController
{
    [Scene] public Transform? Locator;

    public CardNodes? Card { get; private set; }

    /// <summary>Returns the card that was there.</summary>
    public CardNodes? SetCard(CardNodes? card)
    {
        var former = Card;
        former?.SetZone(ZoneId.None);
        card?.SetZone(ZoneId.Trigger);
        Card = card;
        return former;
    }

    public CardNodes? RemoveCard() => SetCard(null);
    public override void SyncCardTransform(CardNodes card) => Lay(card, Locator, AcrossTilt);
}

/// <summary>For cards that belong to no zone of the board: out of view.</summary>
public sealed class RemovalZoneController : PileController
{
    private static readonly Vector3 OutOfView = new(10, 0, 0);

    [Scene] public Transform? Locator;

    public CardNodes? Card { get; private set; }

    public CardNodes? SetCard(CardNodes? card)
    {
        var former = Card;
        Card = card;
        return former;
    }

    public CardNodes? RemoveCard() => SetCard(null);

    public override void SyncCardTransform(CardNodes card)
    {
        Lay(card, Locator, 0);
        if (card.IsDrawn) card.Transform.Position = OutOfView;
    }
}
