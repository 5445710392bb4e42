namespace Nexa;

public sealed class UploadResourceResponse : SuccessResponse;
