namespace Client.Scenes.Menus;

/// <summary>Stamina and gems that don't suffice.</summary>
public static partial class MenuStateDelegates
{
    /// <summary>Offers a refill for gems. Afterwards the stamina may still be short.</summary>
    public static void PushStateRecoveryStaminaSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model, bool isShowStaminaShortageLabel) => NotBuilt.Answer();
    public static void PushStateShowRecoverStamina(StateStack s, SceneLayerBase? layer, ModelMenuBase model, bool isShowStaminaShortageLabel) => NotBuilt.Answer();
    public static void PushStateMissingGemSequence(StateStack s, SceneLayerBase? layer, ModelMenuBase model) => NotBuilt.Answer();
}
