namespace Client.Scenes.Menus;

public sealed partial class ShopContainer
{
    /// <summary>One purchase.</summary>
    public sealed class ContentForAPI
    {
        public long ShopId;
        public int PurchaseCount;
        public bool IsDiscount;
    }
}
