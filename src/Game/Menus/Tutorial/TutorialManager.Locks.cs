namespace Client.Scenes.Menus;

/// <summary>Features that the player's grade hasn't opened yet.</summary>
public sealed partial class TutorialManager
{
    /// <summary>Answers a tap on a closed feature's button with a dialog. False: it is open.</summary>
    /// <param name="key">The name of the button's id.</param>
    /// <param name="showQuestCallback">Opens the quests, where grades are raised.</param>
    public bool PushStateShowClosedSceneDialog(StateStack s, SceneLayerBase layer, ModelMenuBase model, string key, Action<StateStack>? showQuestCallback) => NotBuilt.Answer(false);

    /// <param name="releaseFg">The grade that opens it.</param>
    public void PushStateFgLockSequence(StateStack s, SceneLayerBase layer, ModelMenuBase model, int releaseFg, Action<StateStack>? callback) => NotBuilt.Answer();

    public void AddOverlapIcon(OverlapIcon icon) => NotBuilt.Answer();
    public void RemoveOverlapIcon(OverlapIcon icon) => NotBuilt.Answer();
    public void SetOverlapIcons() => NotBuilt.Answer();
    public void SetShouldShowExclamationIcons(TutorialScene scene) => NotBuilt.Answer();
}
