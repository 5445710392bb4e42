using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>From the tap on a price until the packs lie open: asked, paid, torn, seen.</summary>
public sealed partial class LayerOpenPackTop
{
    private StateStackResult StateOpenPack_(StateStack s)
    {
        const int Cost = 0, Confirm = 10, Coins = 20, CoinsAnswered = 21, Pay = 30, Show = 40, Return = 50, End = 100;
        if (PackOpenData.IsCancel) s.Phase = End;
        switch (s.Phase)
        {
            case Cost:
                s.Phase = Confirm;
                s.Push(StateOpenPackCheckCost_);
                break;
            case Confirm:
                s.Phase = Coins;
                s.Push(StateOpenPackConfirm_);
                break;
            case Coins:
                s.Phase = PackOpenData.IsChargePointItemPossessionLimitOver ? CoinsAnswered : Pay;
                if (s.Phase == CoinsAnswered) MenuStateDelegates.PushStateShowDialog(s, this, Model!, "OPENPACK_CHARGE_POINT_LIMIT");
                break;
            case CoinsAnswered:
                s.Phase = Model!.ResultDialogButtonId == DialogButtonId.Button2 ? Pay : End;
                break;
            case Pay:
                s.Phase = Show;
                s.Push(StateOpenPackExecuteApi_);
                break;
            case Show:
                // The server may have refused: then there is nothing to open, and its list tells what is still on sale.
                s.Phase = PackOpenData.ModelDischargeCards.Count > 0 ? Return : End;
                if (s.Phase == Return) MenuStateDelegates.PushStateStagingOpenPackSequence(s, this, Model!, PackOpenData.DisplayOpenCount, [.. PackOpenData.ModelDischargeCards]);
                else s.Push(StateGetGachaList_);
                break;
            case Return:
                s.Phase = End;
                PushStateFadeIn(s, Fade);
                s.Push(StateGetGachaList_);
                Model!.MenuHeader?.Show(isSimple: false);
                break;
            case End:
                PackOpenData.Reset();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private StateStackResult StateOpenPackCheckCost_(StateStack s)
    {
        var isPaidWithGems = PackOpenData.CostRecord!.IsPaidWithGems;
        if (s.Phase++ > 0 || PackOpenData.IsCostCovered)
        {
            s.Pull();
            if (PackOpenData.IsCancel && !isPaidWithGems && Model!.ResultDialogButtonId == DialogButtonId.Button2) OpenExchange(s);
            return StateStackResult.Yield;
        }

        PackOpenData.SetCancel();
        if (isPaidWithGems) MenuStateDelegates.PushStateMissingGemSequence(s, this, Model!);
        else MenuStateDelegates.PushStateShowDialog(s, this, Model!, "OPENPACK_MISSING_TICKET");
        return StateStackResult.Yield;
    }

    /// <summary>How many, or only whether.</summary>
    private StateStackResult StateOpenPackConfirm_(StateStack s)
    {
        var cost = PackOpenData.CostRecord!;
        var price = unchecked((int)cost.ConsumptionCost);
        if (s.Phase++ == 0)
        {
            if (cost.CanSetOpenCount) AskHowMany(s, cost, price);
            else MenuStateDelegates.PushStateShowPurchaseDialog(s, this, Model!, new PurchaseData((gv.ItemType)cost.Type, cost.ItemId, price), Model!.SpritePool, "OPENPACK_OPEN_DIALOG");
            return StateStackResult.Yield;
        }

        if (Model!.ResultDialogButtonId != DialogButtonId.Button2) PackOpenData.SetCancel();
        else if (cost.CanSetOpenCount) PackOpenData.Choose(Model.ResultDialogSelectId);
        else PackOpenData.SetDisplayDrawCount();
        s.Pull();
        return StateStackResult.Yield;
    }

    private void AskHowMany(StateStack s, OpenPackCostRecord cost, int price)
    {
        var bundle = PackOpenData.Bundle;
        MenuStateDelegates.PushStateShowCountDialog(s, this, Model!, "OPENPACK_COUNT_DIALOG", new(Math.Max(PackOpenData.OpenMaxCount, bundle?.DisplayDrawCount ?? 0), 1, price, cost.ItemId, cost.Type, Model!.SpritePool.GetItemIconSprite(cost.ItemId), true)
        {
            Bundle = bundle == null ? null : (bundle.DisplayDrawCount, unchecked((int)bundle.ConsumptionCost)),
        });
    }

    private StateStackResult StateOpenPackExecuteApi_(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                SharedStateDelegates.PushStateRequestDrawGachaApi(s, PackOpenData.PackRecord!.Id, PackOpenData.ServerOpenCount, PackOpenData.CostRecord!.CostId);
                break;
            case 1:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            default:
                if (s.Error == 0 && GameData.GetApiResponse<DrawGachaResponse>(GameData.ApiKeyOfDrawGacha) is { } drawn) PackOpenData.SetDischargeCards(ModelDischargeCard.Shown(drawn.CardId, drawn.IsMaterial, drawn.IsNew));
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }
}
