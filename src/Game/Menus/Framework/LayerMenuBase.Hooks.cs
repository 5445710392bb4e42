namespace Client.Scenes.Menus;

/// <summary>Hooks around each screen that opens over this one: hide what would be in the way, and bring it back.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    protected virtual void PushStateShowQuestPreProcess(StateStack s) { }
    protected virtual void PushStateShowQuestPostProcess(StateStack s) { }
    protected virtual void PushStateTrainingPreProcess(StateStack s) { }
    protected virtual void PushStateTrainingPostProcess(StateStack s) { }
    protected virtual void PushStateChallengePreProcess(StateStack s) { }
    protected virtual void PushStateChallengePostProcess(StateStack s) { }
    protected virtual void PushStateProfilePreProcess(StateStack s) { }
    protected virtual void PushStateProfilePostProcess(StateStack s) { }
    protected virtual void PushStatePresentBoxPreProcess(StateStack s) { }
    protected virtual void PushStatePresentBoxPostProcess(StateStack s) { }

    /// <summary>Only a jump that the missions themselves ask for is made after them.</summary>
    protected virtual void PushStateMissionPreProcess(StateStack s)
    {
        if (Model != null) Model.MenuTransitionData = null;
    }

    protected virtual void PushStateMissionPostProcess(StateStack s) { }
    protected virtual void PushStateFriendPreProcess(StateStack s) { }
    protected virtual void PushStateFriendPostProcess(StateStack s) { }
    protected virtual void PushStateInformationPreProcess(StateStack s) { }
    protected virtual void PushStateInformationPostProcess(StateStack s) { }
    protected virtual void PushStateMenuPreProcess(StateStack s) { }
    protected virtual void PushStateMenuPostProcess(StateStack s) { }
    protected virtual void PushStateItemListPreProcess(StateStack s) { }
    protected virtual void PushStateItemListPostProcess(StateStack s) { }
    protected virtual void PushStateShpRewardPreProcess(StateStack s) { }
    protected virtual void PushStateShpRewardPostProcess(StateStack s) { }
    protected virtual void PushStateStaminaRecoveryPreProcess(StateStack s) { }
    protected virtual void PushStateStaminaRecoveryPostProcess(StateStack s) { }
    protected virtual void PushStateGemDialogPreProcess(StateStack s) { }
    protected virtual void PushStateGemDialogPostProcess(StateStack s) { }
    protected virtual void PushStateExchangePreProcess(StateStack s) { }
    protected virtual void PushStateExchangePostProcess(StateStack s) { }
}
