using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>Screens that open over any screen. Each runs between its two hooks.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    public virtual bool PushStateTraining(StateStack s, TrainingParcel? parcel) => NotBuilt.Answer(false);
    public virtual bool PushStateChallenge(StateStack s, ChallengeParcel? parcel) => NotBuilt.Answer(false);
    public virtual bool PushStateProfile(StateStack s) => NotBuilt.Answer(false);
    public virtual bool PushStateFriend(StateStack s) => NotBuilt.Answer(false);
    public virtual bool PushStateInformation(StateStack s, InformationParcel? parcel) => NotBuilt.Answer(false);
    public virtual bool PushStateExchange(StateStack s, int defaultCategoryId) => PushStateExchange(s, new ItemExchangeParcel(defaultCategoryId));
    public virtual bool PushStateExchange(StateStack s, ItemExchangeParcel parcel) => NotBuilt.Answer(false);
    public virtual bool PushStateStoryAlbum(StateStack s) => NotBuilt.Answer(false);
    public virtual void PushStateShowQuest(StateStack s) => NotBuilt.Answer();
    public virtual void PushStateMission(StateStack s, MissionParcel? parcel) => NotBuilt.Answer();
    public virtual void PushStatePresentBox(StateStack s, PresentParcel? parcel) => NotBuilt.Answer();
    public virtual void PushStateItemList(StateStack s) => NotBuilt.Answer();
    public virtual void PushStateShpReward(StateStack s, ShpRewardParcel? parcel) => NotBuilt.Answer();
    public virtual void PushStateStaminaRecovery(StateStack s, bool isShowStaminaShortageLabel) => NotBuilt.Answer();
    public virtual void PushStateGemDialog(StateStack s, GemDialogParcel? parcel) => NotBuilt.Answer();
    public void PushStateMenu(StateStack s) => NotBuilt.Answer();

    protected virtual StateStackResult StateProfile(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateFriend(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateInformation(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateShowExchangeDialog(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateMission(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StatePresentBox(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateItemList(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateShpReward(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateStaminaRecovery(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateGemDialog(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateShowQuest(StateStack s) => NotBuilt.Answer(s);
    protected StateStackResult StateTraining_(StateStack s) => NotBuilt.Answer(s);
    protected StateStackResult StateChallenge_(StateStack s) => NotBuilt.Answer(s);
    protected StateStackResult StateMenu_(StateStack s) => NotBuilt.Answer(s);
}
