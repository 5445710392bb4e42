namespace Nexa;

public sealed class GetDomainResponse : SuccessResponse
{
    public string? ServerDomain { get; set; }
    /// <summary>The stores' examiners play there.</summary>
    public bool IsExam { get; set; }
}
