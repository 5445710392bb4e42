using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The room's own questions. Buttons 0 and 1 agree; the cross and the back key don't.</summary>
public sealed class LayerDialog : LayerMenuDialog
{
    public override void PlayClickedSE(DialogButtonId buttonId) => SoundManager.Play("myroom", buttonId is DialogButtonId.Button1 or DialogButtonId.Button2 ? "select_myroom" : "cancel_myroom");
}

/// <summary>A name for a saved layout.</summary>
public sealed class LayerInputDialog : LayerMenuInputDialogBase
{
    protected override void PlayClickedSE() => SoundManager.Play("myroom", ClickedId == LayerMenuInputDialogBaseButtonId.Cancel ? "cancel_myroom" : "select_myroom");
}
