namespace Client.Scenes.Menus;

public sealed class ModelShop : ModelMenuBase
{
    /// <summary>Links in the tables name them.</summary>
    public enum ShopSubScene { None, ItemExchange }
}
