namespace Client.Scenes.Menus;

/// <summary>Asks what a player says about the deck that he shows. He may say nothing.</summary>
public sealed class LayerCardMenuSetDeckTagDialog : LayerMenuInputDialogBase
{
    public static Answer Open(StateStack s, IOpener from, InputDialogArgv question) =>
        WayIn.Dialog<LayerCardMenuSetDeckTagDialog>(s, from, new("CardMenu_SetDeckTagDialog", "Menus_DeckList"), question);

    protected override void PushStateDecide(StateStack s) => s.Push(StateDecide(s));

    /// <summary>The text goes out as it was typed, with its blanks.</summary>
    protected override IEnumerator CoAccept(StateStack s)
    {
        Result?.ResultInputDialogText = InputField!.Text;
        yield break;
    }
}
