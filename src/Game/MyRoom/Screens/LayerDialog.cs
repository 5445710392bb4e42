using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The room's own questions. Buttons 0 and 1 agree; the cross and the back key don't.</summary>
public sealed class LayerDialog : LayerMenuDialog
{
    public static Answer Open(StateStack s, IOpener from, DialogTexts texts) =>
        WayIn.Dialog<LayerDialog>(s, from, "MyRoom_Dialog", texts.Title, texts.Body, texts.Format, texts.BackKey, texts.Cross, texts.Buttons);

    public override void PlayClickedSE(DialogButtonId buttonId) =>
        SoundManager.Play("myroom", buttonId is DialogButtonId.Button1 or DialogButtonId.Button2 ? "select_myroom" : "cancel_myroom");
}

/// <summary>A name for a saved layout.</summary>
public sealed class LayerInputDialog : LayerMenuInputDialogBase
{
    public static Answer Open(StateStack s, IOpener from, InputDialogArgv question) => WayIn.Dialog<LayerInputDialog>(s, from, "MyRoom_InputDialog", question);

    protected override void PlayClickedSE() =>
        SoundManager.Play("myroom", ClickedId == LayerMenuInputDialogBaseButtonId.Cancel ? "cancel_myroom" : "select_myroom");
}
