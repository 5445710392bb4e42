namespace Nexa;

public sealed class InputDeckCodeResponse : SuccessResponse
{
    public UserDeckParam? UserDeck { get; set; }

    public sealed class UserDeckParam : DeckRow;
}
