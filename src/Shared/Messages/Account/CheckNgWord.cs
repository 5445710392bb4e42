using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Use_Word)]
public sealed record CheckNgWordRequest(string? Name) : HttpRequest<CheckNgWordResponse>;

public sealed class CheckNgWordResponse : SuccessResponse;
