using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Padlocks over features that the player's grade hasn't opened yet, and marks over what is new.</summary>
public sealed partial class TutorialManager
{
    private readonly List<OverlapIcon> _icons = [];

    public void AddOverlapIcon(OverlapIcon icon)
    {
        if (!_icons.Contains(icon)) _icons.Add(icon);
    }

    public void RemoveOverlapIcon(OverlapIcon icon) => _icons.Remove(icon);

    public void SetOverlapIcons()
    {
        foreach (var icon in _icons.ToArray()) icon.Initialize(TutorialConditions.IsSceneOpend(icon.Scene) ? OverlapIcon.State.None : OverlapIcon.State.Close);
    }

    /// <summary>Marks the way to a screen where a lesson waits.</summary>
    public void SetShouldShowExclamationIcons(TutorialScene scene)
    {
        if (!TutorialConditions.IsSceneOpend(scene)) return;
        var first = GameData.TutorialConditionsTable?.Records.Where(row => row.Scene == (int)scene).MinBy(row => row.Id);
        foreach (var icon in _icons.Where(icon => icon.Scene == scene).ToArray())
        {
            icon.SetShouldShowExclamation(first != null && !TutorialConditions.IsCompleted((int)first.Id));
            icon.UpdateState(OverlapIcon.State.None);
        }
    }

    /// <summary>The step that is all that still closes a button's feature, since the player has the grade. 0: there is none.</summary>
    public int StepThatCloses(string key)
    {
        var icon = _icons.Find(icon => icon.Key == key);
        if (icon == null || !icon.IsClosedScene || GameData.OpenScenesTable?[(long)icon.Scene] is not { } opening) return 0;
        return opening.OpenFG <= (gv.Instance?.My?.Fg ?? 0) ? opening.TutorialStep : 0;
    }

    /// <summary>Answers a tap on a closed feature's button with a dialog. False if the feature is open.</summary>
    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="key">The name of the button's id.</param>
    /// <param name="showQuestCallback">Opens the quests, where grades are raised.</param>
    public bool PushStateShowClosedSceneDialog(StateStack s, IOpener from, string key, Action<StateStack>? showQuestCallback)
    {
        var icon = _icons.Find(icon => icon.Key == key);
        if (icon == null || !icon.IsClosedScene) return false;
        if (icon.Scene == TutorialScene.Story) MenuStateDelegates.PushStateShowDialog(s, from, "TUTORIAL_LOCK_FG_START");
        else PushStateFgLockSequence(s, from, GameData.OpenScenesTable?[(long)icon.Scene]?.OpenFG ?? 0, showQuestCallback);
        return true;
    }

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="releaseFg">The grade that opens the feature.</param>
    /// <param name="callback">Called if the player wants to see how to get there.</param>
    public void PushStateFgLockSequence(StateStack s, IOpener from, int releaseFg, Action<StateStack>? callback) =>
        s.Push(CoStateFgLockSequence_(s, from, releaseFg, callback));

    private static IEnumerator CoStateFgLockSequence_(StateStack s, IOpener from, int releaseFg, Action<StateStack>? callback)
    {
        var answer = MenuStateDelegates.PushStateShowDialog(s, from, "MENUS_LOCKED", [releaseFg]);
        yield return null;
        if (answer.Button == DialogButtonId.Button1) callback?.Invoke(s);
        yield return null;
    }

    private void OpenOverlapIcon(StateStack s)
    {
        var opening = new List<OverlapIcon>();
        // Home is also there behind the quest screen.
        var isCovered = GameData.TutorialConditionsTable?[RunningStep]?.Scene == (int)TutorialScene.FightersQuest;
        foreach (var icon in _icons.Where(icon => (int)icon.Scene == Record?.OpenScene).ToArray())
        {
            // Padlocks that are out of sight open at once.
            var isSeen = !isCovered && icon.Transform.Parent?.Object.Showing == true;
            icon.UpdateState(isSeen ? OverlapIcon.State.Open : OverlapIcon.State.None);
            if (isSeen) opening.Add(icon);
        }

        s.Push(CoStateOpenIcons_(opening));
    }

    private static IEnumerator CoStateOpenIcons_(List<OverlapIcon> icons)
    {
        yield return null;
        while (icons.Exists(icon => icon != null && icon.IsPlaying())) yield return null;
        foreach (var icon in icons)
            if (icon != null) icon.UpdateState(OverlapIcon.State.None);
    }
}
