namespace Nexa;

public sealed record UploadResourceRequest(string? Version, int Platform) : HttpRequest<UploadResourceResponse>;

public sealed class UploadResourceResponse : SuccessResponse;
