namespace Server.Common;

/// <summary>Answers contain only the changes in what the player owns; nothing is sent twice.</summary>
public sealed partial class gv
{
    public ItemTrade setItemTrade(int type, long objectId, long count) => new() { Type = type, ObjectId = objectId, Count = count };

    public void updateItemTradeList(ItemTrade trade)
    {
        switch ((ItemType)trade.Type)
        {
            case ItemType.GemPaid when My != null: My.PaidGem += trade.Count; break;
            case ItemType.GemFree when My != null: My.FreeGem += trade.Count; break;
            case ItemType.Coin when My != null: My.Coin += trade.Count; break;
            case ItemType.Shp when My != null: My.Shp += trade.Count; break;
            case ItemType.EventCoin when My != null: My.EventCoin += trade.Count; break;
            case ItemType.Material: updateUserMaterialList(trade.ObjectId, trade.Count); break;
            case ItemType.Title: updateUserTitleList(trade.ObjectId); break;
            case ItemType.Pack: updateUserPackList(trade.ObjectId, (int)trade.Count); break;
            case ItemType.Item: updateUserItemList(trade.ObjectId, (int)trade.Count); break;
            case ItemType.FightBg: updateUserPlayMatList(trade.ObjectId); break;
            case ItemType.Sleeve: updateUserSleeveList(trade.ObjectId); break;
            case ItemType.FightSkin: updateUserFightSkinList(trade.ObjectId); break;
            case ItemType.HomeSkin: updateUserHomeSkinList(trade.ObjectId); break;
            case ItemType.MyRoomCharacter: updateUserMyRoomCharacterList(trade.ObjectId); break;
            case ItemType.Furniture: updateUserFurnitureList(trade.ObjectId, (int)trade.Count); break;
            case ItemType.Emblem: updateUserEmblemList(trade.ObjectId); break;
            case ItemType.Card or ItemType.SpCard: updateUserCardList(trade.ObjectId, (int)trade.Count); break;
        }
    }

    public void updateUserMaterialList(long objectId, long count) => Book(UserMaterialList ??= [], objectId, count);
    public void updateUserPackList(long objectId, int count) => Book(UserPackList ??= [], objectId, count);
    public void updateUserItemList(long objectId, int count) => Book(UserItemList ??= [], objectId, count);
    public void updateUserFurnitureList(long objectId, int count) => Book(UserFurnitureList ??= [], objectId, count);
    public void updateUserCardList(long objectId, int count) => Book(UserCardList ??= [], objectId, count, Card_Possession_Count_Max);

    public void updateUserTitleList(long objectId) => Own(UserTitleList ??= [], objectId);
    public void updateUserPlayMatList(long objectId) => Own(UserFightBGList ??= [], objectId);
    public void updateUserSleeveList(long objectId) => Own(UserSleeveList ??= [], objectId);
    public void updateUserFightSkinList(long objectId) => Own(UserFightSkinList ??= [], objectId);
    public void updateUserHomeSkinList(long objectId) => Own(UserHomeSkinList ??= [], objectId);
    public void updateUserMyRoomCharacterList(long objectId) => Own(UserMyRoomCharacterList ??= [], objectId);
    public void updateUserEmblemList(long objectId) => Own(UserEmblemList ??= [], objectId);

    /// <summary>A first gain is stored as it is, even beyond the maximum.</summary>
    private static void Book<T>(List<T> list, long id, long count, long most = long.MaxValue) where T : Counted, new()
    {
        var held = list.Find(thing => thing.Key == id);
        if (held == null) list.Add(new() { Key = id, Number = count });
        else if ((held.Number = Math.Min(held.Number + count, most)) < 1) list.Remove(held);
    }

    private static void Own<T>(List<T> list, long id) where T : Owned, new()
    {
        if (!list.Exists(thing => thing.Key == id)) list.Add(new() { Key = id });
    }
}
