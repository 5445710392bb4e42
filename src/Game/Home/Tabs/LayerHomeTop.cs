using Plinth.Media.Middleware;
using Server.Common;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

public enum LayerHomeTopButtonId
{
    None, Mission, PresentBox, Info, Menu, Story, CharacterFight, ShpReward, NextQuest, HomeBannerEvent, FGLocked, CharacterSelect,
    ClanEvent, SeasonEvent, ElementalEvent, DebugMenu, SeasonChange,
    GemShop = 100, StaminaRecovery, FightersQuest,
}

/// <summary>The first tab: the player's own figure, everything that is waiting, and the ways to everywhere.</summary>
public sealed partial class LayerHomeTop : LayerHomeTab<LayerHomeTopButtonId>
{
    [Scene] private UISpearheadPoint? _spearheadPoint;
    [Scene] private Badge? _informationButtonBadge, _menuButtonBadge, _homeCharacterSelectBadge;
    /// <summary>The tools for developers.</summary>
    [Scene] private SceneObject? _tools;

    protected override HomeTopScene Tab => HomeTopScene.Home;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        GameHelper.SetActive(_tools, DebugOptions.ShowsTools);
        ShowBadges();
        ShowEvents();
    }

    protected override void PushStateBegin(StateStack s)
    {
        s.Push(CoCelebrateFolds(s));
        PushStateCheckTutorial(s);
        s.Push(CoForgetOldInvitation(s));
        PushStateSetHomeBannerList(s);
        s.Push(StateArrive_);
    }

    protected override bool ActUnasked(StateStack s)
    {
        HearInvitation();
        if (HomeCharacterManager?.ClickedBalloonButton != true) return false;
        s.Push(SqStateFriendInvite(s));
        HomeCharacterManager.SkipTalk();
        return true;
    }

    protected override void PushStateShowQuestPostProcess(StateStack s)
    {
        ShowBadges();
        ShowEvents();
        base.PushStateShowQuestPostProcess(s);
    }

    protected override void PushStateProfilePostProcess(StateStack s)
    {
        base.PushStateProfilePostProcess(s);
        ShowBadges();
        PushStateCheckTutorial(s);
    }

    protected override void PushStateInformationPostProcess(StateStack s)
    {
        base.PushStateInformationPostProcess(s);
        ShowBadges();
    }

    protected override void PushStateMenuPostProcess(StateStack s)
    {
        base.PushStateMenuPostProcess(s);
        SetPresentBadge();
        ShowBadges();
    }

    public override void SetOverlapIcons()
    {
        base.SetOverlapIcons();
        Guide.SetShouldShowExclamationIcons(TutorialScene.Story);
        Guide.SetShouldShowExclamationIcons(TutorialScene.CharacterFight);
    }

    protected override void Refresh()
    {
        base.Refresh();
        ShowBadges();
    }

    protected override void Act(StateStack s, LayerHomeTopButtonId button)
    {
        if (button is not (LayerHomeTopButtonId.DebugMenu or LayerHomeTopButtonId.SeasonChange)) SoundManager.PlayCommon("decide_small");
        switch (button)
        {
            case LayerHomeTopButtonId.Info: PushStateInformation(s, new(0)); break;
            case LayerHomeTopButtonId.Story: PushStateStory(s); break;
            case LayerHomeTopButtonId.CharacterFight: PushStateCharacterFight(s, null); break;
            case LayerHomeTopButtonId.ShpReward: PushStateShpReward(s, null); break;
            case LayerHomeTopButtonId.CharacterSelect: s.Push(CoSelectCharacter(s)); break;
            case LayerHomeTopButtonId.ClanEvent: PushStateClanEvent(s); break;
            case LayerHomeTopButtonId.SeasonEvent: PushStateSeasonEvent(s); break;
            case LayerHomeTopButtonId.ElementalEvent: PushStateElementalEvent(s); break;
            case LayerHomeTopButtonId.DebugMenu: MenuStateDelegates.PushStateTransition(s, "DebugMenu"); break;
            case LayerHomeTopButtonId.SeasonChange: s.Push(SqStateFightSeasonChange(s, MadeUpSeasons.Standing(place: 1))); break;
        }
    }

    private void ShowBadges()
    {
        _informationButtonBadge?.SetActive(Model!.IsShowInformationBadge);
        _menuButtonBadge?.SetActive(LayerHomeMenuList.Waiting().Sum(drawer => drawer.Count));
        var skins = gv.Instance?.UserHomeSkinList?.Count ?? 0;
        // The first figure, which every player has from the beginning, isn't new.
        _homeCharacterSelectBadge?.SetNumber(skins - GameData.GetHomeCharacterSelectData(LayerHomeCharacterSelect.HomeCharacterCount, 1));
        GameHelper.SetActive(_spearheadPoint, Guide.HasTutorialFinished);
        _spearheadPoint?.Initialize();
    }

    /// <summary>Clans that opened with the login are celebrated once.</summary>
    private IEnumerator CoCelebrateFolds(StateStack s)
    {
        if (GameData.GetReleasedFS() is not { } leads || Guide.IsStepRunning) yield break;
        LayerMenusClanReleaseEffect.Open(s, this, new() { Folds = ClanHelper.ToCelebrate(), Leads = leads });
        yield return null;
    }

    private IEnumerator CoSelectCharacter(StateStack s)
    {
        HomeCharacterManager?.SkipTalk();
        LayerHomeCharacterSelect.Open(s, this, HomeCharacterManager, ShowBadges);
        yield return null;
        HomeCharacterManager?.StartTalk(HomeTopScene.Home);
    }
}
