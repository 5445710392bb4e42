using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Everything from the tap on a price until the packs are open: the question, the payment, the show.</summary>
public sealed partial class LayerOpenPackTop
{
    private IEnumerator StateOpenPack_(StateStack s)
    {
        Model!.ExpectInside();
        yield return StateOpenPackCheckCost_(s);
        if (!PackOpenData.IsCancel) yield return StateOpenPackConfirm_(s);
        if (!PackOpenData.IsCancel && PackOpenData.IsChargePointItemPossessionLimitOver)
        {
            var answer = MenuStateDelegates.PushStateShowDialog(s, this, "OPENPACK_CHARGE_POINT_LIMIT");
            yield return null;
            if (answer.Button != DialogButtonId.Button2) PackOpenData.SetCancel();
        }

        if (!PackOpenData.IsCancel) yield return StateOpenPackExecuteApi_(s);
        PackOpenData.Reset();
    }

    private IEnumerator StateOpenPackCheckCost_(StateStack s)
    {
        if (PackOpenData.IsCostCovered) yield break;
        if (PackOpenData.CostRecord!.IsPaidWithGems)
        {
            MenuStateDelegates.PushStateMissingGemSequence(s, this);
            yield return null;
            // A player who returns with enough gems continues with the purchase.
            PackOpenData.CountPurse();
            if (!PackOpenData.IsCostCovered) PackOpenData.SetCancel();
            yield break;
        }

        PackOpenData.SetCancel();
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, "OPENPACK_MISSING_TICKET");
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        OpenExchange(s);
        yield return null;
    }

    /// <summary>Asks how many packs, or just for confirmation.</summary>
    private IEnumerator StateOpenPackConfirm_(StateStack s)
    {
        var cost = PackOpenData.CostRecord!;
        var price = unchecked((int)cost.ConsumptionCost);
        var answer = cost.CanSetOpenCount
            ? AskHowMany(s, cost, price)
            : MenuStateDelegates.PushStateShowPurchaseDialog(
                s, this, new((gv.ItemType)cost.Type, cost.ItemId, price), "OPENPACK_OPEN_DIALOG", cost.DisplayDrawCount, PackOpenData.PackRecord!.TitleName);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) PackOpenData.SetCancel();
        else if (cost.CanSetOpenCount) PackOpenData.Choose(answer.Choice);
        else PackOpenData.SetDisplayDrawCount();
    }

    private Answer AskHowMany(StateStack s, OpenPackCostRecord cost, int price)
    {
        var bundle = PackOpenData.Bundle;
        var most = Math.Max(PackOpenData.OpenMaxCount, bundle?.DisplayDrawCount ?? 0);
        var icon = Model!.SpritePool.GetItemIconSprite(cost.ItemId);
        return MenuStateDelegates.PushStateShowCountDialog(s, this, "OPENPACK_COUNT_DIALOG", new(most, 1, price, cost.ItemId, cost.Type, icon, true)
        {
            Bundle = bundle == null ? null : (bundle.DisplayDrawCount, unchecked((int)bundle.ConsumptionCost)),
        }, PackOpenData.PackRecord!.TitleName);
    }

    /// <summary>Pays and opens. If the server refuses, there is nothing to open, and its new list shows what is still on sale.</summary>
    private IEnumerator StateOpenPackExecuteApi_(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestDrawGachaApi(
            level, PackOpenData.PackRecord!.Id, PackOpenData.ServerOpenCount, PackOpenData.CostRecord!.CostId));
        if (s.Error == 0 && GameData.GetApiResponse<DrawGachaResponse>(GameData.ApiKeyOfDrawGacha) is { } drawn)
            PackOpenData.SetDischargeCards(ModelDischargeCard.Shown(drawn.CardId, drawn.IsMaterial, drawn.IsNew));
        var isDrawn = PackOpenData.ModelDischargeCards.Count > 0;
        if (isDrawn)
        {
            MenuStateDelegates.PushStateStagingOpenPackSequence(s, this, PackOpenData.DisplayOpenCount, [.. PackOpenData.ModelDischargeCards]);
            yield return null;
            Model!.MenuHeader?.Show(isSimple: false);
        }

        yield return StateGetGachaList_(s);
        if (!isDrawn) yield break;
        PushStateFadeIn(s, Fade);
        yield return null;
    }
}
