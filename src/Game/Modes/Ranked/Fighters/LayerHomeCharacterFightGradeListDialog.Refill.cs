using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A grade without fights left can be filled again for gems: first the price, then what it changes.</summary>
public sealed partial class LayerHomeCharacterFightGradeListDialog
{
    private StateStackResult StateRecoveryFightCountSequence_(StateStack s)
    {
        const int Ask = 0, Asked = 1, Compare = 10, Confirm = 20, Confirmed = 21, Pay = 30, Paid = 31, Shop = 40, Shopped = 41, End = 100;
        var (grade, home) = (FightersGradeData[SelectedFightersGradeIndex], ModelHome!);
        var canPay = (gv.Instance?.My?.TotalGem ?? 0) >= GameData.GetGemOfRecoverCharacterFightLimit(grade.RecoverCount);
        switch (s.Phase)
        {
            case Ask:
                s.Phase = Asked;
                Open(s, "Home_RecoverFightCount", false, grade.RecoverCount);
                break;
            case Asked:
                s.Phase = home.ResultDialogButtonId == DialogButtonId.Button1 ? Compare : End;
                break;
            case Compare:
                s.Phase = canPay ? Confirm : Shop;
                break;
            case Confirm:
                s.Phase = Confirmed;
                var gem = GameData.CurrencyTable?.Records.Find(currency => currency.ItemType == (int)gv.ItemType.GemFree)?.Id ?? 0;
                Open(s, "Home_RecoverFightCountUseItemDialog", true, gem, GameData.ItemIdToSprite(gem, true), grade);
                break;
            case Confirmed:
                s.Phase = home.ResultDialogButtonId == DialogButtonId.Button2 ? Pay : End;
                break;
            case Pay:
                s.Phase = Paid;
                SharedStateDelegates.PushStateRequestRecoverCharacterFightLimitApi(s, grade.CharacterFightDeckId);
                break;
            case Paid:
                s.Phase = End;
                Refill(s, grade, s.Reply, (ErrorCode)s.Error);
                break;
            case Shop:
                s.Phase = Shopped;
                MenuStateDelegates.PushStateMissingGemSequence(s, this, home);
                break;
            case Shopped:
                s.Phase = canPay ? Confirm : End;
                break;
            default:
                IsRecoverFightCountDialog = false;
                home.ResultDialog.ResetResult();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private void Refill(StateStack s, FightersGradeData grade, int reply, ErrorCode error)
    {
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, reply);
        if (reply != 0) return;
        if (error == ErrorCode.Not_Zero_Fight_Limit)
        {
            MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home, null);
        }
        else if (error == ErrorCode.None)
        {
            grade.UpdateFightCount();
            (Records.ElementAtOrDefault(SelectedFightersGradeIndex)?.Entity as UISelectFightersGradeEntity)?.UpdateRestrictionCount(grade);
            MenuStateDelegates.PushStateShowDialog(s, this, ModelHome!, "MENUS_CHARACTERFIGHT_LIMIT_RECOVERY_COMP");
        }
    }

    private void Open(StateStack s, string dialog, bool isShowConnectingUI, params object?[] more) =>
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, ModelHome!.LoadedLayerMap, "scenes/home", dialog, isShowConnectingUI, true, [ModelHome.ResultDialog, ModelHome.UICamera, .. more]);
}
