namespace Nexa;

public sealed class InheritByInheritIdResponse : SuccessResponse;
