using Nexa;

namespace Server.Request;

/// <summary>Account, sign-ins and profile.</summary>
public static partial class WebAPI
{
    public static ApiCall<GetValidInheritInfoResponse> getValidInheritInfo() => Post(new GetValidInheritInfoRequest());
    public static ApiCall<RefreshInheritInfoResponse> refreshInheritInfo(string? inheritPassword) => Post(new RefreshInheritInfoRequest(inheritPassword));
    public static ApiCall<ChangeInheritPasswordResponse> changeInheritPassword(string? newInheritPassword) => Post(new ChangeInheritPasswordRequest(newInheritPassword));

    public static ApiCall<GetInheritInfoByInheritIdResponse> getInheritInfoByInheritId(string? inheritId, string? inheritPassword, string? uuid, int platform) =>
        Post(new GetInheritInfoByInheritIdRequest(inheritId, inheritPassword, uuid, platform));

    public static ApiCall<GetInheritInfoBySNSResponse> getInheritInfoBySNS(int inheritSNSType, string? inheritCode, string? uuid, int platform) =>
        Post(new GetInheritInfoBySNSRequest(inheritSNSType, inheritCode, uuid, platform));

    public static ApiCall<InheritByInheritIdResponse> inheritByInheritId(string? inheritId, string? inheritPassword, string? uuid, int platform) =>
        Post(new InheritByInheritIdRequest(inheritId, inheritPassword, uuid, platform));

    public static ApiCall<InheritBySNSResponse> inheritBySNS(int inheritSNSType, string? inheritCode, string? uuid, int platform) =>
        Post(new InheritBySNSRequest(inheritSNSType, inheritCode, uuid, platform));

    public static ApiCall<GetLinkSNSInfoResponse> getLinkSNSInfo() => Post(new GetLinkSNSInfoRequest(), parseGvGetLinkSNSInfoResponse);
    public static ApiCall<LinkSNSResponse> linkSNS(int inheritSNSType, string? inheritCode) => Post(new LinkSNSRequest(inheritSNSType, inheritCode), parseGvLinkSNSResponse);

    public static ApiCall<ReleaseLinkSNSResponse> releaseLinkSNS(int inheritSNSType, string? inheritCode) =>
        Post(new ReleaseLinkSNSRequest(inheritSNSType, inheritCode), parseGvReleaseLinkSNSResponse);

    public static ApiCall<ChangeConfigResponse> changeConfig(int[] configKind, long[] configValue) => Post(new ChangeConfigRequest(configKind, configValue), parseGvChangeConfigResponse);
    public static ApiCall<ChangeStringResponse> changeString(int configKind, string? configString) => Post(new ChangeStringRequest(configKind, configString), parseGvChangeStringResponse);
    public static ApiCall<ChangeBirthdayResponse> changeBirthday(int birthYear, int birthMonth) => Post(new ChangeBirthdayRequest(birthYear, birthMonth), parseGvChangeBirthdayResponse);
    public static ApiCall<CheckNgWordResponse> checkNgWord(string? name) => Post(new CheckNgWordRequest(name));
    public static ApiCall<InputSerialCodeResponse> inputSerialCode(string? inputCode) => Post(new InputSerialCodeRequest(inputCode));

    public static GetLinkSNSInfoResponse parseGvGetLinkSNSInfoResponse(GetLinkSNSInfoResponse response) => Keep(response, player => player.KeepLinks(response.LinkSNSInfoes));
    public static LinkSNSResponse parseGvLinkSNSResponse(LinkSNSResponse response) => Keep(response, player => player.KeepLinks(response.LinkSNSInfoes));
    public static ReleaseLinkSNSResponse parseGvReleaseLinkSNSResponse(ReleaseLinkSNSResponse response) => Keep(response, player => player.KeepLinks(response.LinkSNSInfoes));
    public static ChangeConfigResponse parseGvChangeConfigResponse(ChangeConfigResponse response) => Keep(response, player => player.updateConfig(response));
    public static ChangeStringResponse parseGvChangeStringResponse(ChangeStringResponse response) => Keep(response, player => player.updateConfigString(response));
    public static ChangeBirthdayResponse parseGvChangeBirthdayResponse(ChangeBirthdayResponse response) => Keep(response, player => player.updateBirthYYYYMM(response.BirthYYYYMM));
}
