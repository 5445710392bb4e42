namespace Client.Scenes.Menus;

/// <summary>
/// The tab's character is quiet while another screen lies over it, and speaks when the player comes back.
/// It has to ignore touches too, but only where the field stays visible.
/// </summary>
public abstract partial class LayerHomeBase
{
    /// <summary>The tab's character speaks at the next opportunity.</summary>
    public bool ShouldTalk { get; set; } = true;

    protected override void PushStateTrainingPreProcess(StateStack s) => Hush(deaf: true);
    protected override void PushStateTrainingPostProcess(StateStack s) => SpeakAgain(hear: true);
    protected override void PushStateChallengePreProcess(StateStack s) => Hush(deaf: true, skip: false);
    protected override void PushStateChallengePostProcess(StateStack s) => SpeakAgain(hear: true);
    protected override void PushStateProfilePreProcess(StateStack s) => Hush(deaf: true, skip: false);
    protected override void PushStateProfilePostProcess(StateStack s) => SpeakAgain(hear: true);
    protected override void PushStateInformationPreProcess(StateStack s) => Hush();
    protected override void PushStateInformationPostProcess(StateStack s) => SpeakAgain();
    protected override void PushStateMenuPreProcess(StateStack s) => Hush();
    protected override void PushStateMenuPostProcess(StateStack s) => SpeakAgain();
    protected override void PushStateShpRewardPreProcess(StateStack s) => Hush();
    protected override void PushStateShpRewardPostProcess(StateStack s) => SpeakAgain();
    protected override void PushStateStaminaRecoveryPreProcess(StateStack s) => Hush();
    protected override void PushStateStaminaRecoveryPostProcess(StateStack s) => SpeakAgain();
    protected override void PushStateGemDialogPreProcess(StateStack s) => Hush();
    protected override void PushStateGemDialogPostProcess(StateStack s) => SpeakAgain();
    protected override void PushStateExchangePreProcess(StateStack s) => Hush();
    protected override void PushStateExchangePostProcess(StateStack s) => SpeakAgain();
    protected override void PushStateItemListPreProcess(StateStack s) => SharedStateDelegates.PushStateRequestCallAutoExchangeApi(s);

    protected override void PushStateFriendPreProcess(StateStack s) => Hush();

    protected override void PushStateFriendPostProcess(StateStack s)
    {
        SpeakAgain();
        PushStateCheckTutorial(s);
    }

    protected override void PushStatePresentBoxPreProcess(StateStack s)
    {
        SharedStateDelegates.PushStateRequestCallAutoExchangeApi(s);
        Hush();
    }

    protected override void PushStatePresentBoxPostProcess(StateStack s)
    {
        SpeakAgain();
        SetPresentBadge();
        Model!.Reader.Ask(HomeTopic.Presents);
    }

    protected override void PushStateMissionPreProcess(StateStack s)
    {
        Hush();
        base.PushStateMissionPreProcess(s);
    }

    protected override void PushStateMissionPostProcess(StateStack s)
    {
        SpeakAgain();
        SetMissionBadge();
        GetRecommendedQuest();
        PushStateCheckTutorial(s);
    }

    protected override void PushStateShowQuestPreProcess(StateStack s) => Hush(deaf: true);

    /// <summary>A completed quest may have unlocked the banners.</summary>
    protected override void PushStateShowQuestPostProcess(StateStack s)
    {
        if (ShowsBanners && HomeBannerController?.isSetupCompleted != true) PushStateSetBannerList(s);
        SpeakAgain(hear: true);
        PushStateGetRecommendedQuest(s);
        PushStateCheckTutorial(s);
    }

    /// <summary>Silences the character before another screen opens.</summary>
    protected void Hush(bool deaf = false, bool skip = true)
    {
        if (deaf) LayerHomeField?.SetDoTalk(false);
        if (skip) HomeCharacterManager?.SkipTalk();
        ShouldTalk = true;
    }

    /// <summary>Lets the character speak again after a screen has closed.</summary>
    protected void SpeakAgain(bool hear = false)
    {
        if (hear) LayerHomeField?.SetDoTalk(true);
        if (!ShouldTalk) return;
        HomeCharacterManager?.StartTalk(Model!.CurrentTopScene);
        ShouldTalk = false;
    }
}
