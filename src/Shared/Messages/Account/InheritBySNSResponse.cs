namespace Nexa;

public sealed class InheritBySNSResponse : SuccessResponse;
