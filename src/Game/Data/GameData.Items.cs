using Client.DataModel.Tables;
using Server.Common;

namespace Client.DataModel;

/// <summary>Everything that players can own: its kind, its name, and how many of it they have.</summary>
public sealed partial class GameData
{
    private readonly record struct ItemTraits(string Name, string Description, int Rarity);

    public static gv.ItemType ItemObjectIdToItemType(long objectId) => (gv.ItemType)ItemKinds.Of(Master, objectId);

    public static string GetItemName(gv.ItemType type, long objectId) =>
        type is gv.ItemType.Card or gv.ItemType.SpCard ? UnitIdToUnitName(objectId, true) : GetLocalizedText(TraitsOf(type, objectId)?.Name);

    /// <summary>0 for anything without a rarity of its own, cards included.</summary>
    public static int GetItemRarity(gv.ItemType type, long internalId) =>
        type is gv.ItemType.Stamina or gv.ItemType.EventCoin ? 0 : TraitsOf(type, internalId)?.Rarity ?? 0;

    public static string GetItemDescription(int type, long id) => GetItemDescription((gv.ItemType)type, id);

    public static string GetItemDescription(gv.ItemType type, long id) => GetLocalizedText(type switch
    {
        gv.ItemType.MyRoomCharacter => TraitsOf(type, id)?.Description ?? $"MYROOM_COMMENT_{id}",
        gv.ItemType.Furniture => TraitsOf(type, id)?.Description ?? $"FURNITURE_TEXT_{id}",
        gv.ItemType.Stamina or gv.ItemType.Title or gv.ItemType.FightBg or gv.ItemType.Sleeve
            or gv.ItemType.FightSkin or gv.ItemType.HomeSkin or gv.ItemType.Emblem
            => TraitsOf(type, id)?.Description ?? $"ITEM_DESC_{id}",
        // All other things have texts by their ids, whatever their rows say.
        _ => $"ITEM_DESC_{id}",
    });

    public static long GetItemPossessionCount(long itemId) => GetItemPossessionCount(itemId, (int)ItemObjectIdToItemType(itemId));

    public static long GetItemPossessionCount(long itemId, int itemTypeId)
    {
        var player = gv.Instance;
        if (player == null) return 0;
        return (gv.ItemType)itemTypeId switch
        {
            gv.ItemType.GemPaid => player.My?.PaidGem,
            gv.ItemType.GemFree => player.My?.TotalGem,
            gv.ItemType.Coin => player.My?.Coin,
            gv.ItemType.EventCoin => player.My?.EventCoin,
            gv.ItemType.Material => player.UserMaterialList?.Find(x => x.MaterialId == itemId)?.Count,
            gv.ItemType.Title => player.UserTitleList?.Exists(x => x.TitleId == itemId) == true ? 1 : 0,
            gv.ItemType.Pack => player.UserPackList?.Find(x => x.PackId == itemId)?.Count,
            gv.ItemType.Item => player.UserItemList?.Find(x => x.ItemId == itemId)?.Count,
            gv.ItemType.FightBg => player.UserFightBGList?.Exists(x => x.FightBGId == itemId) == true ? 1 : 0,
            gv.ItemType.Sleeve => player.UserSleeveList?.Exists(x => x.SleeveId == itemId) == true ? 1 : 0,
            gv.ItemType.FightSkin => player.UserFightSkinList?.Exists(x => x.FightSkinId == itemId) == true ? 1 : 0,
            gv.ItemType.MyRoomCharacter => player.UserMyRoomCharacterList?.Exists(x => x.MyRoomCharacterId == itemId) == true ? 1 : 0,
            gv.ItemType.Furniture => player.UserFurnitureList?.Find(x => x.FurnitureId == itemId)?.Count,
            gv.ItemType.Emblem => player.UserEmblemList?.Exists(x => x.EmblemId == itemId) == true ? 1 : 0,
            gv.ItemType.Card or gv.ItemType.SpCard => player.UserCardList?.Find(x => x.CardId == itemId)?.Count,
            _ => 0,
        } ?? 0;
    }

    public static string GetPrizeName(long prizeGroupId) => GetLocalizedText($"PRIZEEXCHANGE_NAME_{prizeGroupId}");
    public static string GetEmblemName(long id) => GetLocalizedText(EmblemTable?[id]?.NameId ?? Digits(id));

    public static string ItemIdToSpriteName(long id) => $"itemicon@{id:D9}";
    public static string PrizeGroupIdToSpriteName(long id) => $"prizeexchange@{id}";
    public static string EmblemSpriteName(long id) => $"emblems@{id:D10}";
    public static string HonourSpriteName(long id) => $"honours@{id:D10}";

    public static Sprite? ItemIdToSprite(long id, bool useDefaultIfMissing)
    {
        var sprite = GetSpriteFromAtlas(ItemIdToSpriteName(id));
        return sprite == null && useDefaultIfMissing ? GetSpriteFromAtlas(ItemIdToSpriteName(0)) : sprite;
    }

    private static ItemTraits? TraitsOf(gv.ItemType type, long id) => type switch
    {
        gv.ItemType.GemPaid or gv.ItemType.GemFree or gv.ItemType.Coin or gv.ItemType.Stamina or gv.ItemType.EventCoin
            => CurrencyTable?[id] is { } x ? new(x.Name, x.DescId, x.Rarity) : null,
        gv.ItemType.HomeSkin => HomeSkinTable?[id] is { } x ? new(x.Name, x.DescId, x.Rarity) : null,
        gv.ItemType.MyRoomCharacter => MyRoomCharacterTable?[id] is { } x ? new(x.Name, x.DescId, x.Rarity) : null,
        gv.ItemType.Furniture => FurnitureTable?[id] is { } x ? new(x.NameId, x.DescId, x.Rarity) : null,
        _ => OwnedThing(type, id) is { } x ? new(x.NameId, x.DescId, x.Rarity) : null,
    };

    private static OwnedRecord? OwnedThing(gv.ItemType type, long id) => type switch
    {
        gv.ItemType.Material => MaterialTable?[id],
        gv.ItemType.Title => TitleNameTable?[id],
        gv.ItemType.Pack => PackTable?[id],
        gv.ItemType.Item => ItemTable?[id],
        gv.ItemType.FightBg => FightBgTable?[id],
        gv.ItemType.Sleeve => SleeveTable?[id],
        gv.ItemType.FightSkin => FightSkinTable?[id],
        gv.ItemType.Emblem => EmblemTable?[id],
        _ => null,
    };
}
