namespace Nexa;

public sealed class UpdateDeckResponse : SuccessResponse
{
    /// <summary>Whole, also when it was deleted.</summary>
    public UserDeckParam? UserDeck { get; set; }
    public bool IsDelete { get; set; }

    public sealed class UserDeckParam : DeckRow;
}
