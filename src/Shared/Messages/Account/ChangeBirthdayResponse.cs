namespace Nexa;

public sealed class ChangeBirthdayResponse : SuccessResponse
{
    public int BirthYYYYMM { get; set; }
}
