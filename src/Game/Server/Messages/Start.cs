namespace Nexa;

public sealed class GetDomainRequest(int platform) : HttpRequest<GetDomainResponse>(("Platform", platform));
public sealed class GetUniqueIdRequest() : HttpRequest<GetUniqueIdResponse>();
public sealed class LaunchRequest(string? uuid, int platform) : HttpRequest<LaunchResponse>(("Uuid", uuid), ("Platform", platform));
public sealed class LoginRequest(string? uuid, int platform, string? adsId) : HttpRequest<LoginResponse>(("Uuid", uuid), ("Platform", platform), ("AdsId", adsId));
public sealed class CheckBeforeTransitionHomeRequest(string? uuid, int platform) : HttpRequest<CheckBeforeTransitionHomeResponse>(("Uuid", uuid), ("Platform", platform));
public sealed class UpdateTutorialStepRequest(long tutorialStep) : HttpRequest<UpdateTutorialStepResponse>(("TutorialStep", tutorialStep));
public sealed class GetResourceListRequest(string? targetDirectoryName) : HttpRequest<GetResourceListResponse>(("TargetDirectoryName", targetDirectoryName));
public sealed class UploadResourceRequest(string? version, int platform) : HttpRequest<UploadResourceResponse>(("Version", version), ("Platform", platform));
