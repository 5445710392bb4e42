namespace Client.Scenes.Fight;

/// <summary>The deck on the board.</summary>
public sealed partial class LibraryController : TaskNode
{
    public float CurrentScaleY => NotBuilt.Answer(0f);
    public void SyncCardTransform(CardNodes card) => NotBuilt.Answer();
}

/// <summary>The drop pile shows its newest card.</summary>
public sealed partial class DropZoneController : TaskNode
{
    private CardNodes? _card;

    public CardNodes? GetDisplayCard() => _card;

    /// <summary>Answers the card that was shown.</summary>
    public CardNodes? SetDisplayCard(CardNodes? card)
    {
        var former = _card;
        _card = card;
        return former;
    }

    public void SyncCardTransform(CardNodes card) => NotBuilt.Answer();
}

/// <summary>The card that is being checked as a trigger.</summary>
public sealed partial class TriggerZoneController : TaskNode
{
    public CardNodes? Card { get; private set; }

    /// <summary>Answers the card that lay there.</summary>
    public CardNodes? SetCard(CardNodes? card)
    {
        var former = Card;
        former?.SetZone(ZoneId.None);
        card?.SetZone(ZoneId.Trigger);
        Card = card;
        return former;
    }

    public CardNodes? RemoveCard() => SetCard(null);
    public void SyncCardTransform(CardNodes card) => NotBuilt.Answer();
}

/// <summary>Where cards lie that belong to no zone of the board.</summary>
public sealed partial class RemovalZoneController : TaskNode
{
    public void SyncCardTransform(CardNodes card) => NotBuilt.Answer();
}
