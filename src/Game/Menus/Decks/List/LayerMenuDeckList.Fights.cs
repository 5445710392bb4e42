namespace Client.Scenes.Menus;

/// <summary>Fights that begin here: the opponent came with the parcel.</summary>
public sealed partial class LayerMenuDeckList
{
    private void PushStateStartFight(StateStack s, ModelDeck deck) => NotBuilt.Answer(s);
}
