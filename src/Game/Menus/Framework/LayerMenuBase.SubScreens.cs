using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Screens that open over any screen. Each runs between its two hooks; a jump that it asks for is made once it has closed.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    public virtual bool PushStateTraining(StateStack s, TrainingParcel? parcel) => Push(s, StateTraining_(s, parcel));
    public virtual bool PushStateChallenge(StateStack s, ChallengeParcel? parcel) => Push(s, StateChallenge_(s, parcel));
    public virtual bool PushStateProfile(StateStack s) => Push(s, StateProfile(s));
    public virtual bool PushStateFriend(StateStack s) => Push(s, StateFriend(s));
    public virtual bool PushStateInformation(StateStack s, InformationParcel? parcel) => Push(s, StateInformation(s, parcel));
    public virtual bool PushStateExchange(StateStack s, int defaultCategoryId) => PushStateExchange(s, new ItemExchangeParcel(defaultCategoryId));
    public virtual bool PushStateExchange(StateStack s, ItemExchangeParcel parcel) => Push(s, StateShowExchangeDialog(s, parcel));
    public virtual void PushStateShowQuest(StateStack s) => Push(s, StateShowQuest(s));
    public virtual void PushStateMission(StateStack s, MissionParcel? parcel) => Push(s, StateMission(s, parcel));
    public virtual void PushStatePresentBox(StateStack s, PresentParcel? parcel) => Push(s, StatePresentBox(s, parcel));
    public virtual void PushStateItemList(StateStack s) => Push(s, StateItemList(s));
    public virtual void PushStateShpReward(StateStack s, ShpRewardParcel? parcel) => Push(s, StateShpReward(s, parcel));
    public virtual void PushStateStaminaRecovery(StateStack s, bool isShowStaminaShortageLabel) => Push(s, StateStaminaRecovery(s, isShowStaminaShortageLabel));
    public virtual void PushStateGemDialog(StateStack s, GemDialogParcel? parcel) => Push(s, StateGemDialog(s, parcel));
    public void PushStateMenu(StateStack s) => Push(s, StateMenu(s));

    /// <summary>The header's menu has no screen of its own here: this only checks whether it is still locked.</summary>
    public virtual bool PushStateStoryAlbum(StateStack s)
    {
        PushStateClickedMenuHeader(s, (int)MenuHeaderButtonId.Menu);
        return false;
    }

    protected IEnumerator StateTraining_(StateStack s, TrainingParcel? parcel) => CoSteps(s,
        () => PushStateTrainingPreProcess(s),
        () => PushStateFadeOut(s, ScreenFade, false),
        () => LayerMenuTraining.Open(s, this, parcel!),
        () => PushStateSeenAgain(s),
        () => PushStateTrainingPostProcess(s));

    protected IEnumerator StateChallenge_(StateStack s, ChallengeParcel? parcel) => CoSteps(s,
        () => PushStateChallengePreProcess(s),
        () => PushStateFadeOut(s, ScreenFade, false),
        () => LayerMenuChallenge.Open(s, this, parcel!),
        () => PushStateSeenAgain(s),
        () => PushStateChallengePostProcess(s));

    protected virtual IEnumerator StateProfile(StateStack s) => CoSteps(s,
        () => PushStateProfilePreProcess(s),
        () => PushStateTransitionOutAnimation(s, ScreenFade, false),
        () => LayerHomeProfile.Open(s, this),
        () => PushStateSeenAgain(s),
        () => OpenWhatWasLeft(s),
        () => PushStateProfilePostProcess(s));

    protected virtual IEnumerator StateFriend(StateStack s) => CoSteps(s,
        () => PushStateFriendPreProcess(s),
        () => PushStateLeading(s, new FriendParcel(), _ => LayerHomeFriend.Open(s, this)),
        () => PushStateFriendPostProcess(s));

    protected virtual IEnumerator StateInformation(StateStack s, InformationParcel? parcel) => CoSteps(s,
        () => PushStateInformationPreProcess(s),
        () => PushStateLeading(s, parcel ?? new(0), news => LayerHomeInformation.Open(s, this, news)),
        () => PushStateInformationPostProcess(s));

    protected virtual IEnumerator StateShowExchangeDialog(StateStack s, ItemExchangeParcel parcel) => CoSteps(s,
        () => PushStateExchangePreProcess(s),
        () => PushStateLeading(s, parcel, _ => MenuStateDelegates.PushStateShowExchangeDialog(s, this, parcel)),
        () => PushStateExchangePostProcess(s));

    protected virtual IEnumerator StateMission(StateStack s, MissionParcel? parcel) => CoSteps(s,
        () => PushStateMissionPreProcess(s),
        () => SoundManager.PlayCommon("decide_small"),
        () => SharedStateDelegates.PushStateWaitForRealSeconds(s, MenuDefines.ShowDialogInterval),
        () => PushStateLeading(s, parcel ?? new(), missions => LayerMenuMission.Open(s, this, missions)),
        () => PushStateMissionPostProcess(s));

    protected virtual IEnumerator StatePresentBox(StateStack s, PresentParcel? parcel) => CoSteps(s,
        () => PushStatePresentBoxPreProcess(s),
        () => SharedStateDelegates.PushStateWaitForRealSeconds(s, MenuDefines.ShowDialogInterval),
        () => LayerMenuPresentBox.Open(s, this, parcel ?? new()),
        () => PushStatePresentBoxPostProcess(s));

    protected virtual IEnumerator StateMenu(StateStack s) => CoSteps(s,
        () => PushStateMenuPreProcess(s),
        () => PushStateLeading(s, new DrawersParcel(), _ => LayerHomeMenuList.Open(s, this)),
        () => PushStateMenuPostProcess(s));

    protected virtual IEnumerator StateItemList(StateStack s) => CoSteps(s,
        () => PushStateItemListPreProcess(s),
        () => PushStateLeading(s, new ItemListParcel(), _ => MenuStateDelegates.PushStateShowItemList(s, this, calledFromHomeMenu: true)),
        () => PushStateItemListPostProcess(s));

    protected virtual IEnumerator StateShpReward(StateStack s, ShpRewardParcel? parcel) => CoSteps(s,
        () => PushStateShpRewardPreProcess(s),
        () => LayerMenuShpRewardList.Open(s, this, parcel ?? new()),
        () => PushStateShpRewardPostProcess(s));

    protected virtual IEnumerator StateStaminaRecovery(StateStack s, bool isShort) => CoSteps(s,
        () => PushStateStaminaRecoveryPreProcess(s),
        () => MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, isShort),
        () => PushStateStaminaRecoveryPostProcess(s));

    protected virtual IEnumerator StateGemDialog(StateStack s, GemDialogParcel? parcel) => CoSteps(s,
        () => PushStateGemDialogPreProcess(s),
        () => MenuStateDelegates.PushStateShowGemDialog(s, this, parcel),
        () => PushStateGemDialogPostProcess(s));

    protected virtual IEnumerator StateShowQuest(StateStack s) => CoSteps(s,
        () => PushStateShowQuestPreProcess(s),
        () => PushStateLeading(s, new QuestParcel(), _ => MenuStateDelegates.PushStateShowQuest(s, this)),
        () => PushStateShowQuestPostProcess(s));

    private protected void PushStateSeenAgain(StateStack s)
    {
        if (!OpensAgain) PushStateTransitionInAnimation(s, ScreenFade, true);
    }

    private void PushStateLeading<T>(StateStack s, T screen, Action<T> open) where T : class => s.Push(CoLeading(s, screen, () => open(screen)));

    /// <summary>Opens a screen that can lead to others. A player who returns from there finds it open again, until they close it or choose a tab.</summary>
    private IEnumerator CoLeading(StateStack s, object screen, Action open)
    {
        var trail = Trail.Current;
        var (level, cycle) = (s.Top, s.Top.CycleCount);
        trail.Enter(screen);
        do
        {
            var next = trail.TakeNext();
            if (next == null)
            {
                open();
                yield return null;
                if (Model!.TakeWay() is not { } way) break;
                next = way.Parcel?.Contents;
                // There is no way back from another scene.
                if (ModelHome.SceneOf(next) != null || (Model is not ModelHome && way.MenuScene != Model!.CurrentMenuScene)) trail.Forget();
                PushStateTransition(s, way, TransitionCheck.All);
            }
            else
            {
                PushStateTransitionSubScene(s, next);
            }

            // A jump that pushed nothing has only been noted: it is made once nothing is open over this screen.
            if (s.Top == level && level.CycleCount == cycle) break;
            _ledOn++;
            yield return null;
            _ledOn--;
        }
        while (trail.Has(screen) && !TutorialManager.Instance.IsStepRunning);
        trail.Leave(screen);
        // The jump may have led nowhere.
        while (!OpensAgain && !TransitionController.Uncover(ScreenFade)) yield return null;
    }

    /// <summary>Opens the screen that a closed one asked for by leaving its parcel.</summary>
    private protected void OpenWhatWasLeft(StateStack s)
    {
        var left = Model!.Parcel?.Contents;
        Model.Parcel = null;
        PushStateTransitionSubScene(s, left);
    }

    private static bool Push(StateStack s, IEnumerator steps)
    {
        s.Push(steps);
        return true;
    }

    /// <summary>Runs steps one after the other, each once everything pushed by the one before has ended. A step that pushes nothing takes no time.</summary>
    private static IEnumerator CoSteps(StateStack s, params Action[] steps)
    {
        var (level, cycle) = (s.Top, s.Top.CycleCount);
        foreach (var step in steps)
        {
            step();
            if (s.Top != level || level.CycleCount != cycle) yield return null;
        }
    }
}
