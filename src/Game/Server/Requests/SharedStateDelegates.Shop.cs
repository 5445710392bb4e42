using Client.DataModel;
using Client.Scripts.IAP;
using Nexa;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests of packs, exchanges and gems.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateRequestGetGachaListApi(StateStack s) => Push(s, ApiRules.GetGachaList, WebAPI.getGachaList);
    public static void PushStateRequestDrawGachaApi(StateStack s, long gachaId, long count, long gachaCostId) => Push(s, ApiRules.DrawGacha, () => WebAPI.drawGacha(gachaId, count, gachaCostId));
    public static void PushStateRequestGetGachaProbabilityApi(StateStack s, long gachaId) => Push(s, ApiRules.GetGachaProbability, () => WebAPI.getGachaProbability(gachaId));
    public static void PushStateRequestExchangePackTicketApi(StateStack s, long ticketExchangeId, int count) => Push(s, ApiRules.ExchangePackTicket, () => WebAPI.exchangePackTicket(ticketExchangeId, count));
    public static void PushStateRequestGetExchangeListApi(StateStack s) => Push(s, ApiRules.GetExchangeList, WebAPI.getExchangeList);
    public static void PushStateRequestExchangeItemApi(StateStack s, long prizeExchangeId, int count) => Push(s, ApiRules.ExchangeItem, () => WebAPI.exchangeItem(prizeExchangeId, count));
    public static void PushStateRequestExchangeChargePointItemApi(StateStack s, long chargePointExchangeId, int count) =>
        Push(s, ApiRules.ExchangeChargePointItem, () => WebAPI.exchangeChargePointItem(chargePointExchangeId, count));
    public static void PushStateRequestChangeBirthdayApi(StateStack s, int birthYear, int birthMonth) => Push(s, ApiRules.ChangeBirthday, () => WebAPI.changeBirthday(birthYear, birthMonth));

    public static void PushStateRequestGetBuyGemListApi(StateStack s) => Push(s, ApiRules.GetBuyGemList, WebAPI.getBuyGemList);
    public static void PushStateRequestCheckPurchaseApi(StateStack s, long gemShopId) => Push(s, ApiRules.CheckPurchase, () => WebAPI.checkPurchase(gemShopId));

    public static void PushStateRequestBuyGemCompleteApi(StateStack s, string? storeResult, string transactionID, string payload)
    {
        if (!CheckIAPCrashStep(s, 2)) Push(s, ApiRules.BuyGemComplete, () => WebAPI.buyGemComplete(storeResult, transactionID, payload));
    }

    /// <summary>Developers see what becomes of a purchase when the program ends in its middle.</summary>
    public static bool CheckIAPCrashStep(StateStack s, int step)
    {
        if (PurchaseEnd.Comes(step)) return true;
        if (DebugHelper.IsReleaseBuild || step != DebugOptions.GetCrashIAPStep || !World.Loaded.Any(scene => scene.Name == "Menus_GemDialog")) return false;
        Environment.Exit(0);
        return true;
    }
}
