namespace Client.Scenes.Menus;

/// <summary>A snapshot of a deck, to find out whether it has changed since. The order of its cards counts.</summary>
public sealed record DeckChecker(string DeckName, long FsCardId, long[] CardId, long[] Trigger)
{
    /// <summary>The deck was never stored like this: nothing equals it.</summary>
    public bool Changed { get; init; }

    public DeckChecker(ModelDeck deck) : this(deck.DeckName, deck.FsCardId, deck.CardId, deck.Trigger) { }

    public bool IsEqualTo(DeckChecker other) =>
        !Changed && (DeckName, FsCardId) == (other.DeckName, other.FsCardId) && CardId.SequenceEqual(other.CardId) && Trigger.SequenceEqual(other.Trigger);
}
