using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Stamina and gems that don't suffice.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>Offers a refill for gems. Afterwards the stamina may still be short.</summary>
    public static void PushStateRecoveryStaminaSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, bool isShowStaminaShortageLabel) =>
        s.Push(StateRecoveryStaminaSequence_, level => level.Extra = (layer, model, isShowStaminaShortageLabel));

    public static void PushStateShowRecoverStamina(StateStack s, SceneLayerBase? layer, ModelMenuBase model, bool isShowStaminaShortageLabel) =>
        PushStateAddSceneLayerSequence(s, layer, model.LoadedLayerMap, MenusBundle, "Menus_RecoverStamina", false, true, model.ResultDialog, model.UICamera, model, isShowStaminaShortageLabel);

    /// <summary>Says so, and leads to the gem shop if the player likes.</summary>
    public static void PushStateMissingGemSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model) =>
        s.Push(StateMissingGemSequence_, level => level.Extra = (layer, model));

    private static StateStackResult StateRecoveryStaminaSequence_(StateStack s)
    {
        const int Ask = 0, Answered = 1, Pay = 10, Requested = 31, Checked = 32, Shopped = 51, Drunk = 60, Warm = 61, End = 100;
        var (layer, model, isShort) = ((SceneLayerBase?, ModelMenuBase, bool))s.Extra!;
        var affordable = model.TotalGem >= GameData.GetGemOfRecoverStamina();
        switch (s.Phase)
        {
            case Ask when StaminaHelper.GetStamina() >= (gv.Instance?.My?.MaxStamina ?? 0):
                s.Phase = End;
                PushStateShowDialog(s, layer, model, "SERVER_RESULT-ALREADY_STAMINA_MAX");
                break;
            case Ask:
                s.Phase = Answered;
                PushStateShowRecoverStamina(s, layer, model, isShort);
                break;
            case Answered when model.ResultDialogButtonId == DialogButtonId.Button3 && StaminaHelper.FindTea() is { } tea:
                s.Phase = Drunk;
                SharedStateDelegates.PushStateRequestUseItemApi(s, tea.ItemId);
                break;
            case Drunk:
                s.Phase = Warm;
                PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case Warm:
                // A fight may be possible by now: whoever wanted one looks himself.
                var again = s.Error == 0 && !isShort && StaminaHelper.GetStamina() < gv.Instance?.My?.MaxStamina;
                var warm = s.Error == 0;
                s.Phase = again ? Ask : End;
                if (warm) PushStateShowDialog(s, layer, model, "MENUS_TEA_DRUNK");
                break;
            case Answered:
                s.Phase = model.ResultDialogButtonId == DialogButtonId.Button1 ? Pay : End;
                break;
            case Pay when !affordable:
                s.Phase = Shopped;
                PushStateMissingGemSequence(s, layer, model);
                break;
            case Pay:
                s.Phase = Requested;
                SharedStateDelegates.PushStateRequestRecoverStaminaApi(s);
                break;
            case Requested:
                s.Phase = Checked;
                PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case Checked:
                var done = s.Error == 0;
                s.Phase = End;
                if (done) PushStateShowDialog(s, layer, model, "MENUS_STAMINA_RECOVERY_COMP");
                break;
            case Shopped:
                // Who comes back with enough gems gets what he went for.
                s.Phase = affordable ? Pay : End;
                break;
            default:
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private static StateStackResult StateMissingGemSequence_(StateStack s)
    {
        var (layer, model) = ((SceneLayerBase?, ModelMenuBase))s.Extra!;
        switch (s.Phase++)
        {
            case 0:
                PushStateShowDialog(s, layer, model, "MENUS_MISSING_GEM");
                break;
            case 1:
                if (model.ResultDialogButtonId == DialogButtonId.Button2) PushStateShowGemDialog(s, layer, model, null);
                break;
            default:
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }
}
