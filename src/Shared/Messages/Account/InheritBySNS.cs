using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Not_Exist_Valid_Inherit_Info)]
public sealed record InheritBySNSRequest(int InheritSNSType, string? InheritCode, string? Uuid, int Platform) : HttpRequest<InheritBySNSResponse>;

public sealed class InheritBySNSResponse : SuccessResponse;
