namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>A card of the deck that the event hands out piece by piece, and whether the player has it already.</summary>
public sealed class DeckInfoRecord
{
    /// <summary>The card's place in the deck, from 1.</summary>
    public int Index;
    public long UnitId;
    /// <summary>The kind of square that hands it out.</summary>
    public SquareType CardType = SquareType.NormalCard;
    /// <summary>0: not obtained yet.</summary>
    public long Count;
    public long Trigger;
}
