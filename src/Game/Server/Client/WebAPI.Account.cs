using Nexa;

namespace Server.Request;

/// <summary>Account, sign-ins and profile.</summary>
public static partial class WebAPI
{
    public static GetLinkSNSInfoResponse parseGvGetLinkSNSInfoResponse(GetLinkSNSInfoResponse response) =>
        Keep(response, player => player.KeepLinks(response.LinkSNSInfoes));
    public static LinkSNSResponse parseGvLinkSNSResponse(LinkSNSResponse response) => Keep(response, player => player.KeepLinks(response.LinkSNSInfoes));
    public static ReleaseLinkSNSResponse parseGvReleaseLinkSNSResponse(ReleaseLinkSNSResponse response) =>
        Keep(response, player => player.KeepLinks(response.LinkSNSInfoes));
    public static ChangeConfigResponse parseGvChangeConfigResponse(ChangeConfigResponse response) => Keep(response, player => player.updateConfig(response));
    public static ChangeStringResponse parseGvChangeStringResponse(ChangeStringResponse response) =>
        Keep(response, player => player.updateConfigString(response));
    public static ChangeBirthdayResponse parseGvChangeBirthdayResponse(ChangeBirthdayResponse response) =>
        Keep(response, player => player.updateBirthYYYYMM(response.BirthYYYYMM));
}
