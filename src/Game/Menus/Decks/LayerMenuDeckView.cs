namespace Client.Scenes.Menus;

/// <summary>A whole deck, to look at.</summary>
public sealed partial class LayerMenuDeckView : LayerMenuDialogBase
{
    /// <summary>What it is shown for: some are to be confirmed.</summary>
    public enum DeckViewMode { Common, Overwrite, Post, RecipeCopy, Fight, SeasonEventDeckCopy }
}
