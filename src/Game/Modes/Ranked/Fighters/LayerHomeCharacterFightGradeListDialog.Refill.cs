using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A grade without fights left can be refilled for gems: a dialog shows the price, the next one what changes.</summary>
public sealed partial class LayerHomeCharacterFightGradeListDialog
{
    private IEnumerator StateRecoveryFightCountSequence_(StateStack s)
    {
        var grade = FightersGradeData[SelectedFightersGradeIndex];
        var answer = LayerHomeRecoverFightCount.Open(s, this, grade.RecoverCount, grade.MaxCount);
        yield return null;
        if (answer.Button == DialogButtonId.Button1)
        {
            if (!CanPay(grade))
            {
                MenuStateDelegates.PushStateMissingGemSequence(s, this);
                yield return null;
            }

            if (CanPay(grade)) yield return CoPay(s, grade);
        }

        IsRecoverFightCountDialog = false;
    }

    private static bool CanPay(FightersGradeData grade) => (gv.Instance?.My?.TotalGem ?? 0) >= GameData.GetGemOfRecoverCharacterFightLimit(grade.RecoverCount);

    private IEnumerator CoPay(StateStack s, FightersGradeData grade)
    {
        var gems = GameData.CurrencyTable?.Records.Find(currency => currency.ItemType == (int)gv.ItemType.GemFree)?.Id ?? 0;
        var answer = LayerHomeRecoverFightCountUseItemDialog.Open(s, this, gems, grade);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestRecoverCharacterFightLimitApi(level, grade.CharacterFightDeckId));
        Refill(s, grade, (ErrorCode)s.Error);
        yield return null;
    }

    private void Refill(StateStack s, FightersGradeData grade, ErrorCode error)
    {
        if (error == ErrorCode.Not_Zero_Fight_Limit)
        {
            MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home);
        }
        else if (error == ErrorCode.None)
        {
            grade.UpdateFightCount();
            (Records.ElementAtOrDefault(SelectedFightersGradeIndex)?.Entity as UISelectFightersGradeEntity)?.UpdateRestrictionCount(grade);
            MenuStateDelegates.PushStateShowDialog(s, this, "MENUS_CHARACTERFIGHT_LIMIT_RECOVERY_COMP");
        }
    }
}
