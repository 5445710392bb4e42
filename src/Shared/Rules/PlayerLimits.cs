namespace Sixfold.Shared;

/// <summary>How much a player may have and write. Screens keep to it, and the server refuses anything beyond.</summary>
public static class PlayerLimits
{
    /// <summary>In characters.</summary>
    public const int Name = 16, Comment = 30, DeckName = 20, DeckComment = 20;
    /// <summary>Of one card.</summary>
    public const int Copies = 4;
    public const int Decks = 30;
    /// <summary>In a deck that is stored, finished or not.</summary>
    public const int CardsOfDeck = 50;
    /// <summary>Decks on the board.</summary>
    public const int Posts = 10, PostsADay = 3;
    public const int DaysOfDeckCode = 7;
}
