using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Invalid_Birthday)]
public sealed record ChangeBirthdayRequest(int BirthYear, int BirthMonth) : HttpRequest<ChangeBirthdayResponse>;

public sealed class ChangeBirthdayResponse : SuccessResponse
{
    public int BirthYYYYMM { get; set; }
}
