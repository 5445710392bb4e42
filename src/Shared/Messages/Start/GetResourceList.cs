namespace Nexa;

public sealed record GetResourceListRequest(string? TargetDirectoryName) : HttpRequest<GetResourceListResponse>;

public sealed class GetResourceListResponse : SuccessResponse
{
    public ResourceListParam[] ResourceList { get; set; }

    public sealed class ResourceListParam : Row
    {
        public string FileName { get => Get<string>(); init => Put(value); }
    }
}
