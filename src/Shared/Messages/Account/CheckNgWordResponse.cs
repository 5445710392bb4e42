namespace Nexa;

public sealed class CheckNgWordResponse : SuccessResponse;
