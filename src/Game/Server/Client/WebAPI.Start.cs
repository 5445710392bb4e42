using Nexa;
using Server.Common;

namespace Server.Request;

/// <summary>Before the home screen.</summary>
public static partial class WebAPI
{
    public static ApiCall<GetDomainResponse> getDomain(int platform) => Post(new GetDomainRequest(platform), parseGetDomainResponse);

    public static GetDomainResponse parseGetDomainResponse(GetDomainResponse response)
    {
        if (response.ResultCode == ErrorCode.None) GameConfig.MoveTo(response.ServerDomain);
        return response;
    }

    public static LaunchResponse parseGvLaunchResponse(LaunchResponse response) => Keep(response, player => player.FightSessionId = response.FightSessionId);

    public static LoginResponse parseGvLoginResponse(LoginResponse response) => Keep(response, player =>
    {
        player.SessionId = response.SessionId;
        player.setMyData(response.UserData!);
        player.updatePresentCount(response.PresentCount);
        player.setUserStoriesList(response.UserStoriesList);
        player.setUserDeckList(response.UserDeckList);
        player.setUserEmblemList(response.UserEmblemList);
        player.setUserTitleList(response.UserTitleList);
        player.setUserCardList(response.UserCardList);
        player.setUserItemList(response.UserItemList);
        player.setUserMaterialList(response.UserMaterialList);
        player.setUserPackList(response.UserPackList);
        player.setUserSleeveList(response.UserSleeveList);
        player.setUserFightBGList(response.UserFightBGList);
        player.setUserFightSkinList(response.UserFightSkinList);
        player.setUserHomeSkinList(response.UserHomeSkinList);
        player.setUserMyRoomCharacterList(response.UserMyRoomCharacterList);
        player.setUserFurnitureList(response.UserFurnitureList);
        player.setUserClanInfoList(response.UserClanInfoList);
        player.ModifyDisplayShp();
    });

    public static UpdateTutorialStepResponse parseGvUpdateTutorialStepResponse(UpdateTutorialStepResponse response) => Keep(response, player =>
    {
        player.updateTutorialStep(response.TutorialStep);
        player.updatePresentCount(response.PresentCount);
        player.Trade(response.ItemTradeList);
        player.KeepClans(response.UserClanInfoList);
    });
}
