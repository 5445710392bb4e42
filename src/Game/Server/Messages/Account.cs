namespace Nexa;

public sealed class GetValidInheritInfoRequest() : HttpRequest<GetValidInheritInfoResponse>();
public sealed class RefreshInheritInfoRequest(string? inheritPassword) : HttpRequest<RefreshInheritInfoResponse>(("InheritPassword", inheritPassword));
public sealed class ChangeInheritPasswordRequest(string? newInheritPassword) : HttpRequest<ChangeInheritPasswordResponse>(("NewInheritPassword", newInheritPassword));

public sealed class GetInheritInfoByInheritIdRequest(string? inheritId, string? inheritPassword, string? uuid, int platform) : HttpRequest<GetInheritInfoByInheritIdResponse>(
    ("InheritId", inheritId), ("InheritPassword", inheritPassword), ("Uuid", uuid), ("Platform", platform));

public sealed class GetInheritInfoBySNSRequest(int inheritSNSType, string? inheritCode, string? uuid, int platform) : HttpRequest<GetInheritInfoBySNSResponse>(
    ("InheritSNSType", inheritSNSType), ("InheritCode", inheritCode), ("Uuid", uuid), ("Platform", platform));

public sealed class InheritByInheritIdRequest(string? inheritId, string? inheritPassword, string? uuid, int platform) : HttpRequest<InheritByInheritIdResponse>(
    ("InheritId", inheritId), ("InheritPassword", inheritPassword), ("Uuid", uuid), ("Platform", platform));

public sealed class InheritBySNSRequest(int inheritSNSType, string? inheritCode, string? uuid, int platform) : HttpRequest<InheritBySNSResponse>(
    ("InheritSNSType", inheritSNSType), ("InheritCode", inheritCode), ("Uuid", uuid), ("Platform", platform));

public sealed class GetLinkSNSInfoRequest() : HttpRequest<GetLinkSNSInfoResponse>();
public sealed class LinkSNSRequest(int inheritSNSType, string? inheritCode) : HttpRequest<LinkSNSResponse>(("InheritSNSType", inheritSNSType), ("InheritCode", inheritCode));
public sealed class ReleaseLinkSNSRequest(int inheritSNSType, string? inheritCode) : HttpRequest<ReleaseLinkSNSResponse>(("InheritSNSType", inheritSNSType), ("InheritCode", inheritCode));
public sealed class ChangeConfigRequest(int[] configKind, long[] configValue) : HttpRequest<ChangeConfigResponse>(("ConfigKind", configKind), ("ConfigValue", configValue));
public sealed class ChangeStringRequest(int configKind, string? configString) : HttpRequest<ChangeStringResponse>(("ConfigKind", configKind), ("ConfigString", configString));
public sealed class ChangeBirthdayRequest(int birthYear, int birthMonth) : HttpRequest<ChangeBirthdayResponse>(("BirthYear", birthYear), ("BirthMonth", birthMonth));
public sealed class CheckNgWordRequest(string? name) : HttpRequest<CheckNgWordResponse>(("Name", name));
public sealed class InputSerialCodeRequest(string? inputCode) : HttpRequest<InputSerialCodeResponse>(("SerialCode", inputCode));
