using Client.Scenes.Menus;
using Nexa;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests of the home screen, of presents and items.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateRequestChangeHomeSkinApi(StateStack s, long homeSkinId) => Push(s, ApiRules.ChangeHomeSkin, () => WebAPI.changeHomeSkin(homeSkinId));
    public static void PushStateRequestGetBannerListApi(StateStack s, BannerCategory category) => Push(s, ApiRules.GetBannerList, () => WebAPI.getBannerList((long)category));
    public static void PushStateRequestGetInformationListApi(StateStack s) => Push(s, ApiRules.GetInformationList, WebAPI.getInformationList);
    public static void PushStateRequestGetStoryAlbumListApi(StateStack s) => Push(s, ApiRules.GetStoryAlbumList, WebAPI.getStoryAlbumList);
    public static void PushStateRequestGetPresentListApi(StateStack s) => Push(s, ApiRules.GetPresentList, WebAPI.getPresentList);
    public static void PushStateRequestGetReceivedPresentListApi(StateStack s) => Push(s, ApiRules.GetReceivedPresentList, WebAPI.getReceivedPresentList);
    public static void PushStateRequestReceivePresentApi(StateStack s, long[] ids) => Push(s, ApiRules.ReceivePresent, () => WebAPI.receivePresent(ids));
    public static void PushStateRequestCallAutoExchangeApi(StateStack s) => Push(s, ApiRules.CallAutoExchange, WebAPI.callAutoExchange);
    public static void PushStateRequestUseItemApi(StateStack s, long id) => Push(s, ApiRules.UseItem, () => WebAPI.useItem(id, 1));
    public static void PushStateRequestRecoverCharacterFightLimitApi(StateStack s, long id) => Push(s, ApiRules.RecoverCharacterFightLimit, () => WebAPI.recoverCharacterFightLimit(id));
    public static void PushStateRequestRecoverStaminaApi(StateStack s) => Push(s, ApiRules.RecoverStamina, WebAPI.recoverStamina);

    // The same without sign and dialogs, for what is read beside everything else: a failure leaves what was there.
    public static void PushStateReadBannerList(StateStack s, BannerCategory category) => Push(s, ApiRules.GetBannerList, () => WebAPI.getBannerList((long)category), foreground: false);
    public static void PushStateReadInformationList(StateStack s) => Push(s, ApiRules.GetInformationList, WebAPI.getInformationList, foreground: false);
    public static void PushStateReadShopTournamentList(StateStack s) => Push(s, ApiRules.GetShopTournamentList, WebAPI.getShopTournamentList, foreground: false);
    public static void PushStateReadQuestList(StateStack s) => Push(s, ApiRules.GetQuestList, WebAPI.getQuestList, foreground: false);
    public static void PushStateReadBuyGemList(StateStack s) => Push(s, ApiRules.GetBuyGemList, WebAPI.getBuyGemList, foreground: false);
    public static void PushStateReadAutoExchange(StateStack s) => Push(s, ApiRules.CallAutoExchange, WebAPI.callAutoExchange, foreground: false);
    public static void PushStateReadStoryAlbumList(StateStack s) => Push(s, ApiRules.GetStoryAlbumList, WebAPI.getStoryAlbumList, foreground: false);
    public static void PushStateReadPresentList(StateStack s) => Push(s, ApiRules.GetPresentList, WebAPI.getPresentList, foreground: false);
}
