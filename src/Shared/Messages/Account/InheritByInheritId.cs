namespace Nexa;

public sealed record InheritByInheritIdRequest(
    string? InheritId, string? InheritPassword, string? Uuid, int Platform) : HttpRequest<InheritByInheritIdResponse>;

public sealed class InheritByInheritIdResponse : SuccessResponse;
