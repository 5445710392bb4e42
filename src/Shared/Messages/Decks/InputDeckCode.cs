using static Nexa.ErrorCode;

namespace Nexa;

[RefusesSilently(Not_Found_Deck_Code)]
public sealed record InputDeckCodeRequest(string? DeckCode) : HttpRequest<InputDeckCodeResponse>;

public sealed class InputDeckCodeResponse : SuccessResponse
{
    public UserDeckParam? UserDeck { get; set; }

    public sealed class UserDeckParam : DeckRow;
}
