using Client.Scripts.IAP;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests for packs, exchanges and gems.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateRequestBuyGemCompleteApi(StateStack s, string? storeResult, string transactionID, string payload, bool foreground)
    {
        if (!CheckIAPCrashStep(s, 2)) Push(s, () => WebAPI.buyGemComplete(storeResult, transactionID, payload), foreground);
    }

    /// <summary>Lets developers test what becomes of a purchase when the program ends in the middle of it.</summary>
    public static bool CheckIAPCrashStep(StateStack s, int step)
    {
        if (PurchaseEnd.Comes(step)) return true;
        if (DebugHelper.IsReleaseBuild || step != DebugOptions.GetCrashIAPStep || !World.Loaded.Any(scene => scene.Name == "Menus_GemDialog")) return false;
        Environment.Exit(0);
        return true;
    }
}
