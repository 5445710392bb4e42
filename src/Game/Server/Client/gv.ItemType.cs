namespace Server.Common;

public sealed partial class gv
{
    /// <summary>The kinds of things that players own. The same numbers as <see cref="Sixfold.Shared.ItemType"/>.</summary>
    public enum ItemType
    {
        None = 0,
        GemPaid = 100,
        GemFree = 101,
        Coin = 102,
        Shp = 103,
        Stamina = 104,
        EventCoin = 105,
        Material = 200,
        Title = 300,
        Pack = 400,
        Item = 500,
        FightBg = 600,
        Sleeve = 610,
        FightSkin = 620,
        HomeSkin = 630,
        MyRoomCharacter = 700,
        Furniture = 710,
        Emblem = 800,
        Card = 1100,
        SpCard = 1101,
    }
}
