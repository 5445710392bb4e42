namespace Client.Scenes.Menus;

public sealed class ModelShop : ModelMenuBase
{
    /// <summary>The shop's screens, as links in the tables name them.</summary>
    public enum ShopSubScene { None, ItemExchange }
}
