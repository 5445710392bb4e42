namespace Nexa;

public sealed record CheckBeforeTransitionHomeRequest(string? Uuid, int Platform) : HttpRequest<CheckBeforeTransitionHomeResponse>;

public sealed class CheckBeforeTransitionHomeResponse : SuccessResponse;
