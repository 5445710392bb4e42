using static Nexa.ErrorCode;

namespace Nexa;

[RefusesSilently(Maintenance, Account_Lock, Need_Application_Update)]
public sealed record GetDomainRequest(int Platform) : HttpRequest<GetDomainResponse>;

public sealed class GetDomainResponse : SuccessResponse
{
    public string? ServerDomain { get; set; }
    /// <summary>For the app stores' reviewers.</summary>
    public bool IsExam { get; set; }
}
