namespace Nexa;

public sealed class CheckBeforeTransitionHomeResponse : SuccessResponse;
