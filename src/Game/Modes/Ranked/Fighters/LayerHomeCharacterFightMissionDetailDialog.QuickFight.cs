using Client.DataModel.Tables;
using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Several fights settled in a moment: the server plays them while cards fly into the clan's circle.</summary>
public sealed partial class LayerHomeCharacterFightMissionDetailDialog
{
    [Scene] private SceneObject? _quickFightStartEffectObject;
    [Scene] private Graphic? _quickFightStartEffectCircleColor;
    [Scene] private Animator? _quickFightStartEffectAnimator;

    private bool CanFightQuickly => HasAllStars && (gv.Instance?.My?.Fg ?? 0) >= ReleaseFg && StaminaHelper.GetStamina() >= Cost
        && (!FightersGradeData.IsRestrictionFight || FightersGradeData.RestrictionCount > 0);

    private StateStackResult StateQuickFightPlayCountDialog_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            MenuStateDelegates.PushStateAddSceneLayerSequence(
                s, this, ModelHome.LoadedLayerMap, "scenes/home", "Home_CharacterFightQuickFightCountDialog", true, true, ModelHome.ResultDialog, ModelHome.UICamera, ModelHome, Cost,
                FightersGradeData.IsRestrictionFight, FightersGradeData.RestrictionCount);
            return StateStackResult.Yield;
        }

        var (isStart, count) = (ModelHome.ResultDialogButtonId == DialogButtonId.Button1, ModelHome.ResultDialogSelectId);
        ModelHome.ResultDialog.ResetResult();
        s.Pull();
        ShowPrices();
        if (isStart && count > 0) s.Push(StateStartQuickFight_, level => level.Count = count);
        return StateStackResult.Yield;
    }

    private StateStackResult StateStartQuickFight_(StateStack s)
    {
        const int Recovered = 1, Start = 10, Started = 11, Show = 12, Watch = 13, Report = 14, Reported = 15, Leave = 17, End = 100;
        var count = s.Count;
        switch (s.Phase)
        {
            case 0:
                s.Phase = StaminaHelper.GetStamina() >= Cost * count ? Start : Recovered;
                if (s.Phase == Recovered) MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, ModelHome, true);
                break;
            case Recovered:
                s.Phase = StaminaHelper.GetStamina() >= Cost * count ? Start : End;
                break;
            case Start:
                s.Phase = Started;
                SharedStateDelegates.PushStateRequestStartFightApi(s, FightType.Character, CpuDeck.Id, 0, true, count, 0, 0, 0);
                break;
            case Started:
                s.Phase = s.Error == 0 ? Show : End;
                Explain(s, s.Reply, (ErrorCode)s.Error);
                break;
            case Show:
                s.Phase = Watch;
                _quickFightStartEffectCircleColor?.Color = GameData.ClanTable?[FightersGradeData.ClanId]?.ImageColor.ToColor() ?? Color.White;
                GameHelper.SetActive(_quickFightStartEffectObject, true);
                break;
            case Watch when Clicked.Id != LayerHomeCharacterFightMissionDetailDialogButtonId.QuickEffectSkip && _quickFightStartEffectAnimator?.State.Time < 1:
                break;
            case Watch:
                s.Phase = Report;
                break;
            case Report when GameData.Answer<StartFightResponse>()?.FightSessionId is { } session:
                s.Phase = Reported;
                s.Label = session;
                var report = new ResultFightRequestApiData();
                report.SetToQuickFight(session, FightType.Character);
                SharedStateDelegates.PushStateRequestResultFightApi(s, report);
                break;
            case Reported:
                s.Phase = s.Error == 0 ? Leave : End;
                var (reply, error, label) = (s.Reply, s.Error, s.Label);
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, reply);
                if (reply == 0 && error != 0) MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home, null);
                else if (reply == 0) ModelFightResult.SetFightSettingData(InitializeCharacterQuickFight_(label, CpuDeck, BondsLevel, BondsPoint));
                break;
            case Leave:
                s.Phase = End;
                // Whatever has changed meanwhile can wait until the player has seen what he won.
                if (MenuStateDelegates.IsBuilt(MenuScenes.FightResult)) MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.FightResult, 0.05f, 0, null, null, true, false, TransitionCheck.None);
                break;
            default:
                GameHelper.SetActive(_quickFightStartEffectObject, false);
                ShowPrices();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>Other refusals have told themselves.</summary>
    private void Explain(StateStack s, int reply, ErrorCode error)
    {
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, reply);
        if (error == ErrorCode.Already_Finished_Season) MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home, new(MenuScenes.Home));
        else if (error == ErrorCode.Not_Enough_Stamina) MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, ModelHome, true);
    }

    public static SettingData InitializeCharacterQuickFight_(string session, CharacterFightDeckRecord cpuDeck, int bondsLevel, int bondsPoint)
    {
        var settings = QuickFightSettings.Of(FightType.Character, session, cpuDeck.MissionId, cpuDeck.CharacterId);
        (settings.Level, settings.Point) = (bondsLevel, bondsPoint);
        return settings;
    }
}

/// <summary>The sounds of the cards that fly, at moments of their clip.</summary>
public sealed class QuickFightStartSoundEffect : Component
{
    [SceneCall] public void CardSE() => SoundManager.Play("home", "quick_fight_card");
    [SceneCall] public void CircleSE() => SoundManager.Play("home", "quick_fight_emblem");
}
