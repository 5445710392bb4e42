namespace Client.Scenes.Menus;

/// <summary>Asks for the player's comment on the deck that they pin up. It may be empty.</summary>
public sealed class LayerCardMenuSetDeckTagDialog : LayerMenuInputDialogBase
{
    public static Answer Open(StateStack s, IOpener from, InputDialogArgv question) =>
        WayIn.Dialog<LayerCardMenuSetDeckTagDialog>(s, from, new("CardMenu_SetDeckTagDialog", "Menus_DeckList"), question);

    protected override void PushStateDecide(StateStack s) => s.Push(StateDecide(s));

    /// <summary>The text is sent exactly as typed, including spaces.</summary>
    protected override IEnumerator CoAccept(StateStack s)
    {
        Result?.ResultInputDialogText = InputField!.Text;
        yield break;
    }
}
