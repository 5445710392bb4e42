using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>What the buttons of header and footer do. A place that the player's grade hasn't opened yet says so instead.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    public static bool HasClickedMenuHeader(int clickId) => Enum.IsDefined((MenuHeaderButtonId)clickId);
    public static bool HasClickedMenuFooter(int clickId) => Enum.IsDefined((MenuFooterButtonId)clickId);

    /// <summary>For idle states: handles what was tapped on the bars since the last tick. False if nothing was.</summary>
    protected bool PushStateClickedBars(StateStack s)
    {
        var (header, footer) = (Model!.MenuHeader, Model.MenuFooter);
        var (above, below) = (header?.GetClickedId() ?? default, footer?.GetClickedId() ?? default);
        header?.ResetClickedId();
        footer?.ResetClickedId();
        // While the guide waits for a certain tap, no other tap leads away.
        var guide = TutorialManager.Instance;
        if (!guide.CheckClicked(above)) above = default;
        if (!guide.CheckClicked(below)) below = default;
        if (above != MenuHeaderButtonId.None) PushStateClickedMenuHeader(s, (int)above);
        else if (below != MenuFooterButtonId.None) PushStateClickedMenuFooter(s, (int)below);
        return above != MenuHeaderButtonId.None || below != MenuFooterButtonId.None;
    }

    public void PushStateClickedMenuHeader(StateStack s, int clickedId)
    {
        var id = (MenuHeaderButtonId)clickedId;
        if (!HasClickedMenuHeader(clickedId) || IsClosed(s, id.ToString())) return;
        switch (id)
        {
            case MenuHeaderButtonId.Info: PushStateInformation(s, null); return;
            case MenuHeaderButtonId.GemShop: PushStateGemDialog(s, null); break;
            case MenuHeaderButtonId.StaminaRecovery: PushStateStaminaRecovery(s, false); break;
            case MenuHeaderButtonId.FightersQuest or MenuHeaderButtonId.NextQuest: PushStateShowQuest(s); break;
            default: return;
        }

        SoundManager.PlayCommon("decide_small");
    }

    public void PushStateClickedMenuFooter(StateStack s, int clickedId)
    {
        var id = (MenuFooterButtonId)clickedId;
        if (!HasClickedMenuFooter(clickedId) || id == MenuFooterButtonId.None) return;
        if (TutorialManager.Instance.StepThatCloses(id.ToString()) is not 0 and var step)
        {
            s.Push(CoTakeKey(s, step, clickedId));
            return;
        }

        if (IsClosed(s, id.ToString())) return;
        SoundManager.PlayCommon("decide_small");
        switch (id)
        {
            case MenuFooterButtonId.Home: PushStateHome(s); break;
            case MenuFooterButtonId.FightReception: PushStateFight(s); break;
            case MenuFooterButtonId.Card: PushStateCard(s); break;
            case MenuFooterButtonId.MyRoom: PushStateMyRoom(s); break;
            case MenuFooterButtonId.Shop: PushStateShop(s); break;
        }
    }

    /// <summary>Opens a tab and skips the guide's step to it: a player who already has the grade needs no guide.</summary>
    private IEnumerator CoTakeKey(StateStack s, int step, int clickedId)
    {
        TutorialManager.Instance.Save(s, step);
        yield return null;
        PushStateClickedMenuFooter(s, clickedId);
        yield return null;
    }

    private protected bool IsClosed(StateStack s, string button) =>
        TutorialManager.Instance.PushStateShowClosedSceneDialog(s, this, button, stack => stack.Push(StateShowQuest(stack)));

    /// <summary>Names the grade that opens a place, and leads to the quests, where grades are raised.</summary>
    private protected void PushStateLocked(StateStack s, int grade) =>
        TutorialManager.Instance.PushStateFgLockSequence(s, this, grade, stack => stack.Push(StateShowQuest(stack)));
    private protected void PushStateLocked(StateStack s, TutorialScene scene) => PushStateLocked(s, GameData.OpenScenesTable?[(long)scene]?.OpenFG ?? 0);
}
