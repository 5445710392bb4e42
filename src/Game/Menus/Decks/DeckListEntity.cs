namespace Client.Scenes.Menus;

/// <summary>A deck as a bar: name, fighter, sleeve and lead unit.</summary>
public sealed partial class DeckListEntity : CircularEntityMenu
{
    /// <summary>For a bar that stands outside a list.</summary>
    /// <param name="isShowOnly">Another player's: nobody asks whether it may fight.</param>
    public void SetupForSingle(DeckListRecord record, bool isShowOnly) => NotBuilt.Answer();
}
