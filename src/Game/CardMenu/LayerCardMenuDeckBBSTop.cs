namespace Client.Scenes.Menus;

public partial class LayerCardMenuDeckBBSTop
{
    public enum BBSMode { User, Recommended, PostHistory }
}
