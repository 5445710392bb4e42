namespace Client.Scenes.Menus;

public partial class LayerMyRoomTop
{
    public enum ButtonId { None = 0, Shop = 3 }
}
