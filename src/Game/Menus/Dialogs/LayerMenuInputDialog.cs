namespace Client.Scenes.Menus;

/// <summary>The common dialog for a line of text.</summary>
public sealed class LayerMenuInputDialog : LayerMenuInputDialogBase
{
    public static Answer Open(StateStack s, IOpener from, InputDialogArgv question) =>
        WayIn.Dialog<LayerMenuInputDialog>(s, from, "Menus_InputDialog", question);
}
