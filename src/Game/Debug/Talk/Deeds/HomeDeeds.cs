using Client.Scenes.Menus;
using static Sixfold.Game.Debug.Deeds;

namespace Sixfold.Game.Debug;

internal static class HomeDeeds
{
    [Deed(trades: true)]
    private static void UseItem(StateStack s) =>
        SharedStateDelegates.PushStateRequestUseItemApi(s, Wishes.Of(Me.UserItemList?.Select(item => item.ItemId)));
    [Deed(trades: true)] private static void RecoverStamina(StateStack s) => SharedStateDelegates.PushStateRequestRecoverStaminaApi(s);
    [Deed] private static void SyncHome(StateStack s) => SharedStateDelegates.PushStateRequestSyncHomeApi(s, true);
    [Deed] private static void GetBannerList(StateStack s) => SharedStateDelegates.PushStateRequestGetBannerListApi(s, (BannerCategory)Wishes.Number(15));
    [Deed] private static void GetInformationList(StateStack s) => SharedStateDelegates.PushStateRequestGetInformationListApi(s);
}
