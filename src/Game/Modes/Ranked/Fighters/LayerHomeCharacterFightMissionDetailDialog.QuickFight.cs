using Client.DataModel.Tables;
using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Several fights settled in a moment: the server decides them while cards fly into the clan's circle.</summary>
public sealed partial class LayerHomeCharacterFightMissionDetailDialog
{
    [Scene] private SceneObject? _quickFightStartEffectObject;
    [Scene] private Graphic? _quickFightStartEffectCircleColor;
    [Scene] private Animator? _quickFightStartEffectAnimator;

    private bool CanFightQuickly => HasAllStars && (gv.Instance?.My?.Fg ?? 0) >= ReleaseFg && StaminaHelper.GetStamina() >= Cost
        && (!FightersGradeData.IsRestrictionFight || FightersGradeData.RestrictionCount > 0);

    private IEnumerator StateQuickFightPlayCountDialog_(StateStack s)
    {
        var answer = LayerHomeCharacterFightQuickFightCountDialog.Open(s, this, Cost, FightersGradeData);
        yield return null;
        var (isStart, count) = (answer.Button == DialogButtonId.Button1, answer.Choice);
        if (isStart && count > 0 && StaminaHelper.GetStamina() < Cost * count)
        {
            MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, isShowStaminaShortageLabel: true);
            yield return null;
        }

        if (isStart && count > 0 && StaminaHelper.GetStamina() >= Cost * count) yield return StateStartQuickFight_(s, count);
        GameHelper.SetActive(_quickFightStartEffectObject, false);
        ShowPrices();
    }

    private IEnumerator StateStartQuickFight_(StateStack s, int count)
    {
        yield return MenuStateDelegates.CoRequest(
            s, level => SharedStateDelegates.PushStateRequestStartFightApi(level, FightType.Character, CpuDeck.Id, 0, isQuickFight: true, fightCount: count));
        var error = (ErrorCode)s.Error;
        ComputerFight.Explain(s, this, error);
        yield return null;
        if (error != 0) yield break;
        _quickFightStartEffectCircleColor?.Color = GameData.ClanTable?[FightersGradeData.ClanId]?.ImageColor.ToColor() ?? Color.White;
        GameHelper.SetActive(_quickFightStartEffectObject, true);
        yield return null;
        while (Clicked.Id != LayerHomeCharacterFightMissionDetailDialogButtonId.QuickEffectSkip && _quickFightStartEffectAnimator?.State.Time < 1)
            yield return null;
        if (GameData.Answer<StartFightResponse>()?.FightSessionId is not { } session) yield break;
        var report = new ResultFightRequestApiData();
        report.SetToQuickFight(session, FightType.Character);
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestResultFightApi(level, report));
        if (s.Error != 0)
        {
            MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home);
            yield break;
        }

        ModelFightResult.SetFightSettingData(InitializeCharacterQuickFight_(session, CpuDeck, BondsLevel, BondsPoint));
        // Whatever has changed in the meantime can wait until the player has seen the result.
        if (MenuStateDelegates.IsBuilt(MenuScenes.FightResult))
            MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.FightResult, null, TransitionCheck.None, showUnitLoading: false);
        yield return null;
    }

    public static SettingData InitializeCharacterQuickFight_(string session, CharacterFightDeckRecord cpuDeck, int bondsLevel, int bondsPoint)
    {
        var settings = QuickFightSettings.Of(FightType.Character, session, cpuDeck.MissionId, cpuDeck.CharacterId);
        (settings.Level, settings.Point) = (bondsLevel, bondsPoint);
        return settings;
    }
}

/// <summary>The sounds of the flying cards, called by their clip. They are in home's sheet, wherever the cards fly.</summary>
public sealed class QuickFightStartSoundEffect : Component
{
    private const string Sounds = "home";

    protected override void OnCreate() => CueManager.Register(Sounds, Sounds + ".acb");
    protected override void OnDestroyed() => CueManager.Unregister(Sounds);

    [SceneCall] public void CardSE() => SoundManager.Play(Sounds, "quick_fight_card");
    [SceneCall] public void CircleSE() => SoundManager.Play(Sounds, "quick_fight_emblem");
}
