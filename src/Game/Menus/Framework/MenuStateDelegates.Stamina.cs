using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Stamina and gems that don't suffice.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>Offers a refill for gems. Afterwards the stamina may still be short.</summary>
    public static void PushStateRecoveryStaminaSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, bool isShowStaminaShortageLabel) =>
        s.Push(CoRecoverStamina(s, layer, model, isShowStaminaShortageLabel));

    public static void PushStateShowRecoverStamina(StateStack s, SceneLayerBase? layer, ModelMenuBase model, bool isShowStaminaShortageLabel) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, MenusBundle, "Menus_RecoverStamina", false, true, model.ResultDialog, model.UICamera, model, isShowStaminaShortageLabel);

    /// <summary>Says so, and leads to the gem shop if the player likes.</summary>
    public static void PushStateMissingGemSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model) =>
        s.Push(CoMissingGems(s, layer, model));

    private static IEnumerator CoRecoverStamina(StateStack s, SceneLayerBase? layer, ModelMenuBase model, bool isShort)
    {
        if (IsStaminaFull())
        {
            PushStateShowDialog(s, layer, model, "SERVER_RESULT-ALREADY_STAMINA_MAX");
            yield return null;
            yield break;
        }

        while (true)
        {
            PushStateShowRecoverStamina(s, layer, model, isShort);
            yield return null;
            if (model.ResultDialogButtonId != DialogButtonId.Button3 || StaminaHelper.FindTea() is not { } tea) break;
            yield return CoRequest(s, level => SharedStateDelegates.PushStateRequestUseItemApi(level, tea.ItemId));
            if (s.Error != 0) yield break;
            PushStateShowDialog(s, layer, model, "MENUS_TEA_DRUNK");
            yield return null;
            // A fight may be possible by now: whoever wanted one looks himself.
            if (isShort || IsStaminaFull()) yield break;
        }

        if (model.ResultDialogButtonId == DialogButtonId.Button1) yield return CoRefillForGems(s, layer, model);
    }

    /// <summary>For dialogs as large as a screen: does what was tapped on the header above them.</summary>
    public static void PushStateClickedPurse(StateStack s, SceneLayerBase layer, ModelMenuBase model)
    {
        var clicked = model.MenuHeader?.GetClickedId();
        model.MenuHeader?.ResetClickedId();
        if (clicked == MenuHeaderButtonId.GemShop) PushStateShowGemDialog(s, layer, model, null);
        else if (clicked == MenuHeaderButtonId.StaminaRecovery) PushStateRecoveryStaminaSequence(s, layer, model, isShowStaminaShortageLabel: false);
        else return;
        SoundManager.PlayCommon("decide_small");
    }

    /// <summary>Who comes back from the shop with enough gems gets what he went for.</summary>
    private static IEnumerator CoRefillForGems(StateStack s, SceneLayerBase? layer, ModelMenuBase model)
    {
        if (!CanPay())
        {
            PushStateMissingGemSequence(s, layer, model);
            yield return null;
            if (!CanPay()) yield break;
        }

        yield return CoRequest(s, SharedStateDelegates.PushStateRequestRecoverStaminaApi);
        if (s.Error != 0) yield break;
        PushStateShowDialog(s, layer, model, "MENUS_STAMINA_RECOVERY_COMP");
        yield return null;

        bool CanPay() => model.TotalGem >= GameData.GetGemOfRecoverStamina();
    }

    private static IEnumerator CoMissingGems(StateStack s, SceneLayerBase? layer, ModelMenuBase model)
    {
        PushStateShowDialog(s, layer, model, "MENUS_MISSING_GEM");
        yield return null;
        if (model.ResultDialogButtonId != DialogButtonId.Button2) yield break;
        PushStateShowGemDialog(s, layer, model, null);
        yield return null;
    }

    private static bool IsStaminaFull() => StaminaHelper.GetStamina() >= (gv.Instance?.My?.MaxStamina ?? 0);
}
