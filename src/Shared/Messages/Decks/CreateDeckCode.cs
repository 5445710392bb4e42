namespace Nexa;

public sealed record CreateDeckCodeRequest(long DeckId) : HttpRequest<CreateDeckCodeResponse>;

public sealed class CreateDeckCodeResponse : SuccessResponse
{
    public string? DeckCode { get; set; }
}
