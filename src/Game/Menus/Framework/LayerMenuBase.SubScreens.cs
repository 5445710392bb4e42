using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Screens that open over any screen. Each runs between its two hooks; a jump that it asked for is made when it has closed.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    private protected const string HomeBundle = "scenes/home", MenusBundle = "scenes/menus";

    public virtual bool PushStateTraining(StateStack s, TrainingParcel? parcel) => Push(s, StateTraining_, parcel);
    public virtual bool PushStateChallenge(StateStack s, ChallengeParcel? parcel) => Push(s, StateChallenge_, parcel);
    public virtual bool PushStateProfile(StateStack s) => Push(s, StateProfile);
    public virtual bool PushStateFriend(StateStack s) => Push(s, StateFriend);
    public virtual bool PushStateInformation(StateStack s, InformationParcel? parcel) => Push(s, StateInformation, parcel);
    public virtual bool PushStateExchange(StateStack s, int defaultCategoryId) => PushStateExchange(s, new ItemExchangeParcel(defaultCategoryId));
    public virtual bool PushStateExchange(StateStack s, ItemExchangeParcel parcel) => Push(s, StateShowExchangeDialog, parcel);
    public virtual void PushStateShowQuest(StateStack s) => Push(s, StateShowQuest);
    public virtual void PushStateMission(StateStack s, MissionParcel? parcel) => Push(s, StateMission, parcel);
    public virtual void PushStatePresentBox(StateStack s, PresentParcel? parcel) => Push(s, StatePresentBox, parcel);
    public virtual void PushStateItemList(StateStack s) => Push(s, StateItemList);
    public virtual void PushStateShpReward(StateStack s, ShpRewardParcel? parcel) => Push(s, StateShpReward, parcel);
    public virtual void PushStateStaminaRecovery(StateStack s, bool isShowStaminaShortageLabel) => Push(s, StateStaminaRecovery, isShowStaminaShortageLabel);
    public virtual void PushStateGemDialog(StateStack s, GemDialogParcel? parcel) => Push(s, StateGemDialog, parcel);
    public void PushStateMenu(StateStack s) => Push(s, StateMenu);

    /// <summary>The header's menu button has no screen of its own here: only its lock is asked.</summary>
    public virtual bool PushStateStoryAlbum(StateStack s)
    {
        PushStateClickedMenuHeader(s, (int)MenuHeaderButtonId.Menu);
        return false;
    }

    protected StateStackResult StateTraining_(StateStack s) => RunSteps(s,
        () => PushStateTrainingPreProcess(s),
        () => PushStateFadeOut(s, ScreenFade, false),
        () => LayerMenuTraining.Open(s, this, (TrainingParcel)s.Extra!),
        () => PushStateFadeIn(s, ScreenFade),
        () => PushStateTrainingPostProcess(s));

    protected StateStackResult StateChallenge_(StateStack s) => RunSteps(s,
        () => PushStateChallengePreProcess(s),
        () => PushStateFadeOut(s, ScreenFade, false),
        () => LayerMenuChallenge.Open(s, this, (ChallengeParcel)s.Extra!),
        () => PushStateFadeIn(s, ScreenFade),
        () => PushStateChallengePostProcess(s));

    protected virtual StateStackResult StateProfile(StateStack s) => RunSteps(s,
        () => PushStateProfilePreProcess(s),
        () => PushStateTransitionOutAnimation(s, ScreenFade, false),
        () => Open(s, HomeBundle, "Home_Profile", false, Model, true),
        () => PushStateTransitionInAnimation(s, ScreenFade, true),
        () => OpenWhatWasLeft(s),
        () => PushStateProfilePostProcess(s));

    protected virtual StateStackResult StateFriend(StateStack s) => RunSteps(s,
        () => PushStateFriendPreProcess(s),
        () => Open(s, HomeBundle, "Home_Friend", true, Model),
        () => Jump(s),
        () => PushStateFriendPostProcess(s));

    protected virtual StateStackResult StateInformation(StateStack s) => RunSteps(s,
        () => PushStateInformationPreProcess(s),
        () => Open(s, HomeBundle, "Home_Information", true, Model, s.Extra as InformationParcel ?? new(0)),
        () => Jump(s),
        () => PushStateInformationPostProcess(s));

    protected virtual StateStackResult StateShowExchangeDialog(StateStack s) => RunSteps(s,
        () => PushStateExchangePreProcess(s),
        () => MenuStateDelegates.PushStateShowExchangeDialog(s, this, (ItemExchangeParcel)s.Extra!),
        () => Jump(s),
        () => PushStateExchangePostProcess(s));

    protected virtual StateStackResult StateMission(StateStack s) => RunSteps(s,
        () => PushStateMissionPreProcess(s),
        () => SoundManager.PlayCommon("decide_small"),
        () => SharedStateDelegates.PushStateWaitForRealSeconds(s, MenuDefines.ShowDialogInterval),
        () => LayerMenuMission.Open(s, this, s.Extra as MissionParcel ?? new()),
        () => Jump(s),
        () => PushStateMissionPostProcess(s));

    protected virtual StateStackResult StatePresentBox(StateStack s) => RunSteps(s,
        () => PushStatePresentBoxPreProcess(s),
        () => SharedStateDelegates.PushStateWaitForRealSeconds(s, MenuDefines.ShowDialogInterval),
        () => LayerMenuPresentBox.Open(s, this, s.Extra as PresentParcel ?? new()),
        () => PushStatePresentBoxPostProcess(s));

    protected virtual StateStackResult StateMenu(StateStack s) => RunSteps(s,
        () => PushStateMenuPreProcess(s),
        () => Open(s, HomeBundle, "Home_MenuList", true, Model),
        () => OpenWhatWasLeft(s),
        () => PushStateMenuPostProcess(s));

    protected virtual StateStackResult StateItemList(StateStack s) => RunSteps(s,
        () => PushStateItemListPreProcess(s),
        () => MenuStateDelegates.PushStateShowItemList(s, this, Model!, true),
        () => Jump(s),
        () => PushStateItemListPostProcess(s));

    protected virtual StateStackResult StateShpReward(StateStack s) => RunSteps(s,
        () => PushStateShpRewardPreProcess(s),
        () => LayerMenuShpRewardList.Open(s, this, s.Extra as ShpRewardParcel ?? new()),
        () => PushStateShpRewardPostProcess(s));

    protected virtual StateStackResult StateStaminaRecovery(StateStack s) => RunSteps(s,
        () => PushStateStaminaRecoveryPreProcess(s),
        () => MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, Model!, s.Extra is true),
        () => PushStateStaminaRecoveryPostProcess(s));

    protected virtual StateStackResult StateGemDialog(StateStack s) => RunSteps(s,
        () => PushStateGemDialogPreProcess(s),
        () => MenuStateDelegates.PushStateShowGemDialog(s, this, s.Extra as GemDialogParcel),
        () => PushStateGemDialogPostProcess(s));

    protected virtual StateStackResult StateShowQuest(StateStack s) => RunSteps(s,
        () => PushStateShowQuestPreProcess(s),
        () => MenuStateDelegates.PushStateShowQuest(s, this),
        () => PushStateTransition(s, AfterQuests, TransitionCheck.All),
        () => PushStateShowQuestPostProcess(s));

    /// <summary>Who has just reached grade 2 goes home, where the tutorial goes on with its sixth step.</summary>
    private MenuTransitionData? AfterQuests
    {
        get
        {
            var done = TutorialManager.Instance.CompletedStepFlags;
            var tutorialWaits = done != 1 && (done & 1 << 6) == 0 && Server.Common.gv.Instance?.My?.Fg == 2;
            return tutorialWaits ? new(MenuScenes.Home, null) : Model?.MenuTransitionData;
        }
    }

    private void Jump(StateStack s) => PushStateTransition(s, Model!.MenuTransitionData, TransitionCheck.All);

    /// <summary>A closed screen names the next one with a parcel.</summary>
    private protected void OpenWhatWasLeft(StateStack s)
    {
        var left = Model!.Parcel?.Contents;
        Model.Parcel = null;
        PushStateTransitionSubScene(s, left);
    }

    private void Open(StateStack s, string bundle, string screen, bool isDialog, params object?[] argv) =>
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!.LoadedLayerMap, bundle, screen, true, isDialog, argv);

    private static bool Push(StateStack s, StateStackDelegate state, object? argument = null)
    {
        s.Push(state, level => level.Extra = argument);
        return true;
    }

    /// <summary>One after the other, each when what the one before pushed has ended.</summary>
    private static StateStackResult RunSteps(StateStack s, params ReadOnlySpan<Action> steps)
    {
        var (level, cycle) = (s.Top, s.Top.CycleCount);
        while (level.Phase < steps.Length)
        {
            steps[level.Phase++]();
            if (s.Top != level || level.CycleCount != cycle) return StateStackResult.Continue;
        }

        s.Pull();
        return StateStackResult.Yield;
    }
}
