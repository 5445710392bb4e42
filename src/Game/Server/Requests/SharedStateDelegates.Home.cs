using Client.Scenes.Menus;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests for the home screen, presents and items.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateRequestGetBannerListApi(StateStack s, BannerCategory category) => Push(s, () => WebAPI.getBannerList((long)category));
    public static void PushStateRequestUseItemApi(StateStack s, long id) => Push(s, () => WebAPI.useItem(id, 1));

    // Reading in the background, without sign and dialogs: a failure leaves the old data.
    public static void PushStateReadBannerList(StateStack s, BannerCategory category) => Push(s, () => WebAPI.getBannerList((long)category), foreground: false);
    public static void PushStateReadInformationList(StateStack s) => Push(s, WebAPI.getInformationList, foreground: false);
    public static void PushStateReadShopTournamentList(StateStack s) => Push(s, WebAPI.getShopTournamentList, foreground: false);
    public static void PushStateReadQuestList(StateStack s) => Push(s, WebAPI.getQuestList, foreground: false);
    public static void PushStateReadBuyGemList(StateStack s) => Push(s, WebAPI.getBuyGemList, foreground: false);
    public static void PushStateReadAutoExchange(StateStack s) => Push(s, WebAPI.callAutoExchange, foreground: false);
    public static void PushStateReadStoryAlbumList(StateStack s) => Push(s, WebAPI.getStoryAlbumList, foreground: false);
    public static void PushStateReadInvitations(StateStack s) => Push(s, WebAPI.getInviteRoomFightList, foreground: false);
    public static void PushStateReadPresentList(StateStack s) => Push(s, WebAPI.getPresentList, foreground: false);
}
