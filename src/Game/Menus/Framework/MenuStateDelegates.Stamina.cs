using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What happens when stamina or gems run short.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>Offers a refill for gems. Afterwards the stamina may still be short.</summary>
    public static void PushStateRecoveryStaminaSequence(StateStack s, IOpener from, bool isShowStaminaShortageLabel) =>
        s.Push(CoRecoverStamina(s, from, isShowStaminaShortageLabel));

    public static Answer PushStateShowRecoverStamina(StateStack s, IOpener from, bool isShowStaminaShortageLabel) =>
        LayerMenuRecoverStamina.Open(s, from, isShowStaminaShortageLabel);

    /// <summary>Says that gems are missing, and leads to the gem shop if the player likes.</summary>
    public static void PushStateMissingGemSequence(StateStack s, IOpener from) => s.Push(CoMissingGems(s, from));

    private static IEnumerator CoRecoverStamina(StateStack s, IOpener from, bool isShort)
    {
        // After a refused fight the stamina is too low by the server's count, and that is the one that holds.
        if (!isShort && IsStaminaFull())
        {
            PushStateShowDialog(s, from, "SERVER_RESULT-ALREADY_STAMINA_MAX");
            yield return null;
            yield break;
        }

        Answer answer;
        while (true)
        {
            answer = PushStateShowRecoverStamina(s, from, isShort);
            yield return null;
            if (answer.Button != DialogButtonId.Button3 || StaminaHelper.FindTea() is not { } tea) break;
            yield return CoRequest(s, level => SharedStateDelegates.PushStateRequestUseItemApi(level, tea.ItemId));
            if (s.Error != 0) yield break;
            PushStateShowDialog(s, from, "MENUS_TEA_DRUNK");
            yield return null;
            // A fight may be possible now: a caller who wanted one checks again.
            if (isShort || IsStaminaFull()) yield break;
        }

        if (answer.Button == DialogButtonId.Button1) yield return CoRefillForGems(s, from);
    }

    /// <summary>Refills the stamina for gems. A player who returns from the shop with enough of them gets the refill at once.</summary>
    private static IEnumerator CoRefillForGems(StateStack s, IOpener from)
    {
        if (!CanPay())
        {
            PushStateMissingGemSequence(s, from);
            yield return null;
            if (!CanPay()) yield break;
        }

        yield return CoRequest(s, SharedStateDelegates.PushStateRequestRecoverStaminaApi);
        if (s.Error != 0) yield break;
        PushStateShowDialog(s, from, "MENUS_STAMINA_RECOVERY_COMP");
        yield return null;

        bool CanPay() => (gv.Instance?.My?.TotalGem ?? 0) >= GameData.GetGemOfRecoverStamina();
    }

    private static IEnumerator CoMissingGems(StateStack s, IOpener from)
    {
        var answer = PushStateShowDialog(s, from, "MENUS_MISSING_GEM");
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        PushStateShowGemDialog(s, from);
        yield return null;
    }

    private static bool IsStaminaFull() => StaminaHelper.GetStamina() >= (gv.Instance?.My?.MaxStamina ?? 0);
}
