using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A new grade: the seal breaks, the lantern burns longer, and perhaps a Fold opens.</summary>
public sealed partial class LayerMenusQuest
{
    public const string GradeUpEFAnimatorStateName1 = "GradeUpFirst", GradeUpEFAnimatorStateName2 = "GradeUpSecond";
    public const string DialogTitleGradeUp = "HOME_QUEST_DIALOG_TITLE_GRADE_UP", DialogBodyGradeUp = "HOME_QUEST_DIALOG_BODY_GRADE_UP";
    private const string DialogBodyGradeUpAll = "HOME_QUEST_DIALOG_BODY_GRADE_UP_ALL";

    private const float SeenBeforeGift = 4;

    [Scene] private Animator? _gradeUpEFAnimator;
    [Scene] private Label? _gradeUpLabel, _maxStaminaLabel, _nextMaxStaminaLabel, _staminaLabel, _nextStaminaLabel, _opensLabel;
    /// <summary>The lantern's capacity, and how much light is in it.</summary>
    [Scene] private SceneObject? _holdsObject, _hasObject;

    /// <param name="s">The screen's stack.</param>
    /// <param name="before">The greatest and the present stamina before the new grade; null if the grade is still to be raised.</param>
    /// <param name="earned">The quests' rewards that the player hasn't seen yet.</param>
    private IEnumerator StateFightersGradeGradeUp_(StateStack s, string[]? before, List<ItemDialogRecord> earned)
    {
        CueManager.AddCueSheetWithCueSheetName("home");
        if (before == null)
        {
            before = StaminaNow;
            yield return CoUpgrade(s);
            if (s.Error != 0) yield break;
        }

        ShowGradeUp(before);
        yield return null;
        // The player can go on as soon as the animator says so.
        while (_gradeUpEFAnimator?.State is { } now && !now.Is(GradeUpEFAnimatorStateName2)) yield return null;
        // The grade's gift appears at a tap, or by itself after enough time to read.
        if (NextFightersGradeRecord is { ItemId: > 0 } grade)
        {
            for (var seen = 0f; seen < SeenBeforeGift && Clicked.Id != LayerMenusQuestButtonId.GradeUpEnd; seen += Clock.Delta) yield return null;
            var things = ItemDialogRecord.Summed([.. earned, new(grade.Type, grade.ItemId, grade.Count)]);
            ShowThings(s, things, DialogTitleGradeUp, earned.Count > 0 ? DialogBodyGradeUpAll : DialogBodyGradeUp, isBlackFrame: true);
            yield return null;
        }
        else
        {
            while (_gradeUpEFAnimator != null && Clicked.Id != LayerMenusQuestButtonId.GradeUpEnd) yield return null;
        }

        var isTaught = IsNeedRunTutorial;
        var upgrade = GameData.GetApiResponse<UpgradeFGResponse>(GameData.ApiKeyOfUpgradeFG);
        // If a Fold opens, this stays until the Fold has been shown.
        if (isTaught || upgrade is not { ReleaseClanId: { Length: > 0 } }) GameHelper.SetActive(_gradeUpEFAnimator, false);
        if (isTaught)
        {
            CheckFgUpTutorial(s);
            yield return null;
        }

        var fg = gv.Instance!.My!.Fg;
        SetQuestList(gv.Instance.UserQuestList ?? [], fg);
        UpdateFgGauge(animation: false);
        _questScrollView?.ApplyResetContent();
        Model!.MenuHeader?.UpdateNextQuest();
        Model.MenuHeader?.UpdateFG();
        if (isTaught) yield return CoLocalFade_(isOut: false);
        if (upgrade is { ReleaseClanId: { Length: > 0 } clans })
        {
            (ClanReleaseList, FsReleaseList) = ([.. clans], [.. upgrade.ReleaseFsId ?? []]);
            LayerMenusClanReleaseEffect.Open(s, this, new() { Folds = ClanReleaseList, Leads = FsReleaseList });
            yield return null;
            GameHelper.SetActive(_gradeUpEFAnimator, false);
            s.Push(StateRequestSyncHome_(s));
            yield return null;
        }

        if (!isTaught || GameData.OpenScenesTable?[(long)TutorialScene.DeckOrganization]?.OpenFG != fg) yield break;
        PushStateClose(s);
        yield return null;
    }

    /// <summary>Raises the grade. Whatever it opens is noted at once: players who close the game before they have seen it see it at home.</summary>
    private static IEnumerator CoUpgrade(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestUpgradeFGApi);
        if (s.Error == 0 && GameData.Answer<UpgradeFGResponse>() is { } upgrade) GameData.AddReleased(upgrade.ReleaseClanId, upgrade.ReleaseFsId);
    }

    private static string[] StaminaNow => [$"{gv.Instance!.My!.MaxStamina}", $"{gv.Instance.My.Stamina}"];

    /// <summary>Names what a grade has opened. Padlocks fall silently, and perhaps on another tab, so the player reads it here.</summary>
    private static string OpenedWith(int grade)
    {
        var places = (GameData.OpenScenesTable?.Records ?? []).Where(place => place.OpenFG == grade)
            .Select(place => GameData.GetLocalizedTextWithFormat($"QUEST_GRADE_PLACE_{place.Id}"))
            .Where(name => name != "").ToArray();
        return places.Length == 0 ? "" : GameData.GetLocalizedText("QUEST_GRADE_NOW_OPEN", string.Join(", ", places));
    }

    private void ShowGradeUp(string[] before)
    {
        var (my, now) = (gv.Instance!.My!, StaminaNow);
        Say(_gradeUpLabel, my.Fg);
        Say(_maxStaminaLabel, before[0]);
        Say(_nextMaxStaminaLabel, now[0]);
        Say(_staminaLabel, before[1]);
        Say(_nextStaminaLabel, now[1]);
        Say(_opensLabel, OpenedWith(my.Fg));
        // Only what has changed is shown.
        var (holds, has) = (before[0] != now[0], before[1] != now[1]);
        GameHelper.SetActive(_holdsObject, holds);
        GameHelper.SetActive(_hasObject, holds && has);
        GameHelper.SetActive(_gradeUpEFAnimator, true);
        _gradeUpEFAnimator?.Play(GradeUpEFAnimatorStateName1);
        SoundManager.Play("home", "fighters_grade_up");
    }

    /// <summary>The list makes room, the step counts as done, and its guide speaks.</summary>
    private void CheckFgUpTutorial(StateStack s)
    {
        s.Push(StateTutorial_(s));
        Guide.Save(s, Guide.RunningStep);
        s.Push(CoLocalFade_(isOut: true));
    }

    /// <summary>Asks the server what the new grade has changed at home; there may be a login bonus, too.</summary>
    private IEnumerator StateRequestSyncHome_(StateStack s)
    {
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestSyncHomeApi(level, true));
        MenuStateDelegates.PushStateServerDateAndAssetVersionChangedSequence(s);
        yield return null;
        PushStateTransitionLoginBonusIfExistLoginBonus(s, GameData.GetApiResponse<SyncHomeResponse>(GameData.ApiKeyOfSyncHome)?.UserLoginBonusList);
    }

    private static void Say(Label? label, object? what)
    {
        if (label != null) label.Text = $"{what}";
    }
}
