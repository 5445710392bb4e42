namespace Client.Scenes.Menus;

/// <summary>The board with decks to copy.</summary>
public sealed partial class LayerCardMenuDeckBBSTop : LayerMenuBase<ModelCardMenu>
{
    public enum BBSMode { User, Recommended, PostHistory }
}
