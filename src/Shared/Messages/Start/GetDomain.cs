using static Nexa.ErrorCode;

namespace Nexa;

[RefusesSilently(Maintenance, Account_Lock, Need_Application_Update)]
public sealed record GetDomainRequest(int Platform) : HttpRequest<GetDomainResponse>;

public sealed class GetDomainResponse : SuccessResponse
{
    public string? ServerDomain { get; set; }
    /// <summary>The stores' examiners play there.</summary>
    public bool IsExam { get; set; }
}
