namespace Client.Scenes.Menus;

/// <summary>A card of a deck, with the number of its copies.</summary>
public sealed partial class DeckCardEntity : CircularEntityMenu
{
    /// <summary>Without a record the cell is empty.</summary>
    public void Setup(DeckCardRecord? record) => NotBuilt.Answer();
}
