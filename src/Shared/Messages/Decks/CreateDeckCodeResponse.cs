namespace Nexa;

public sealed class CreateDeckCodeResponse : SuccessResponse
{
    public string? DeckCode { get; set; }
}
