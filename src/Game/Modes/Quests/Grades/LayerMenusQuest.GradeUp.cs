using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A new grade: the seal breaks, the lantern burns longer, and perhaps a Fold opens.</summary>
public sealed partial class LayerMenusQuest
{
    public const string GradeUpEFAnimatorStateName1 = "GradeUpFirst", GradeUpEFAnimatorStateName2 = "GradeUpSecond";
    public const string DialogTitleGradeUp = "HOME_QUEST_DIALOG_TITLE_GRADE_UP", DialogBodyGradeUp = "HOME_QUEST_DIALOG_BODY_GRADE_UP";

    [Scene] private Animator? _gradeUpEFAnimator;
    [Scene] private Label? _gradeUpLabel, _maxStaminaLabel, _nextMaxStaminaLabel, _staminaLabel, _nextStaminaLabel;
    /// <summary>What a lantern holds, and how much light is in it.</summary>
    [Scene] private SceneObject? _holdsObject, _hasObject;

    /// <summary>Array holds the greatest stamina and the present one before the grade, when it was raised already.</summary>
    private StateStackResult StateFightersGradeGradeUp_(StateStack s)
    {
        const int Ask = 0, Asked = 1, Show = 10, Shown = 11, Tapped = 12, Teach = 13, Next = 14, Opens = 20, Opened = 21, Leave = 30, End = 100;
        var my = gv.Instance!.My!;
        switch (s.Phase)
        {
            case Ask:
                CueManager.AddCueSheetWithCueSheetName("home");
                s.Phase = Show;
                if (GameData.GetApiResponse<UpgradeFGResponse>(GameData.ApiKeyOfUpgradeFG) != null && s.Array != null) break;
                (s.Phase, s.Array) = (Asked, [$"{my.MaxStamina}", $"{my.Stamina}"]);
                SharedStateDelegates.PushStateRequestUpgradeFGApi(s);
                break;
            case Asked:
                s.Phase = s.Error != 0 ? End : Show;
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case Show:
                s.Phase = Shown;
                Say(_gradeUpLabel, my.Fg);
                Say(_maxStaminaLabel, s.Array![0]);
                Say(_nextMaxStaminaLabel, my.MaxStamina);
                Say(_staminaLabel, s.Array[1]);
                Say(_nextStaminaLabel, my.Stamina);
                // Only what has changed is worth a word.
                var (holds, has) = (s.Array[0] as string != $"{my.MaxStamina}", s.Array[1] as string != $"{my.Stamina}");
                GameHelper.SetActive(_holdsObject, holds);
                GameHelper.SetActive(_hasObject, holds && has);
                GameHelper.SetActive(_gradeUpEFAnimator, true);
                _gradeUpEFAnimator?.Play(GradeUpEFAnimatorStateName1);
                SoundManager.Play("home", "fighters_grade_up");
                break;
            case Shown:
                if (_gradeUpEFAnimator?.State is not { } now || (now.Is(GradeUpEFAnimatorStateName2) && now.Time >= 1)) s.Phase = Tapped;
                break;
            case Tapped:
                if (_clicked.Id != LayerMenusQuestButtonId.GradeUpEnd && _gradeUpEFAnimator != null) break;
                s.Phase = Teach;
                if (NextFightersGradeRecord is { ItemId: > 0 } grade) ShowThings(s, [new(grade.Type, grade.ItemId, grade.Count)], DialogTitleGradeUp, DialogBodyGradeUp, isBlackFrame: true);
                break;
            case Teach:
                s.Phase = Next;
                s.Check = IsNeedRunTutorial;
                if (s.Check) CheckFgUpTutorial(s);
                break;
            case Next:
                var upgrade = GameData.GetApiResponse<UpgradeFGResponse>(GameData.ApiKeyOfUpgradeFG);
                s.Phase = upgrade?.ReleaseClanId is { Length: > 0 } ? Opens : Leave;
                if (s.Phase == Opens) (ClanReleaseList, FsReleaseList) = ([.. upgrade!.ReleaseClanId], [.. upgrade.ReleaseFsId ?? []]);
                GameHelper.SetActive(_gradeUpEFAnimator, false);
                SetQuestList(gv.Instance.UserQuestList ?? [], my.Fg);
                UpdateFgGauge(animation: false);
                _questScrollView?.ApplyResetContent();
                Model!.MenuHeader?.UpdateNextQuest();
                Model.MenuHeader?.UpdateFG();
                if (s.Check) s.Push(CoLocalFade_(isOut: false));
                break;
            case Opens:
                s.Phase = Opened;
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!.LoadedLayerMap, MenusBundle, "Menus_ClanReleaseEF", true, false, Model, ClanReleaseList, FsReleaseList);
                break;
            case Opened:
                s.Phase = Leave;
                s.Push(StateRequestSyncHome_);
                break;
            case Leave:
                s.Phase = End;
                if (s.Check && GameData.OpenScenesTable?[(long)TutorialScene.DeckOrganization]?.OpenFG == my.Fg) s.Push(StateClose_);
                break;
            case End:
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The list makes room, the step counts as done, and its guide speaks.</summary>
    private void CheckFgUpTutorial(StateStack s)
    {
        s.Push(StateTutorial_);
        Guide.Save(s, Guide.RunningStep);
        s.Push(CoLocalFade_(isOut: true));
    }

    /// <summary>What the new grade has changed at home; a login bonus may wait there.</summary>
    private StateStackResult StateRequestSyncHome_(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                SharedStateDelegates.PushStateRequestSyncHomeApi(s, true);
                break;
            case 1:
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 2:
                MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s);
                break;
            case 3:
                PushStateTransitionLoginBonusIfExistLoginBonus(s, GameData.GetApiResponse<SyncHomeResponse>(GameData.ApiKeyOfSyncHome)?.UserLoginBonusList);
                break;
            default:
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    private static void Say(Label? label, object? what)
    {
        if (label != null) label.Text = $"{what}";
    }
}
