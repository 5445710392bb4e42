using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>
/// A screen that raised the cover, or was opened under it, has to lower it. One that forgets to leaves the player in the dark:
/// then the scene lowers it, and the log names the screen.
/// </summary>
public partial class SceneMenuBase
{
    private const float DarkSeconds = 0.5f, HelpSeconds = 0.15f;
    private float _dark;

    private bool IsForgotten =>
        TransitionController.IsCovered && (!TransitionController.IsBusy || TransitionController.IsHeld)
        && SystemUI.Processing?.IsActive != true && !AssetBundleManager.IsMoving && !ApiReceiver.IsBusy
        && TickLayer.Hfsm.All(static stack => stack.IsWaiting);

    private void WatchCover()
    {
        _dark = IsForgotten ? _dark + Director.RealTime : 0;
        if (_dark < DarkSeconds) return;
        var stacks = string.Join(" | ", TickLayer.Hfsm.Select(stack => stack.ToString()));
        Log.Error($"{TickLayer.Name} leaves the screen black: its in-animation has to lower the cover, or whoever raised it. Its stacks: {stacks}");
        TransitionController.Uncover(HelpSeconds);
        _dark = 0;
    }
}
