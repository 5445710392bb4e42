namespace Sixfold.Shared;

/// <summary>What kind of thing an id names: its number of digits and the table that contains it decide.</summary>
public static class ItemKinds
{
    public static ItemType Of(MasterData data, long id) => id switch
    {
        < 100_000_000 => ItemType.None,
        < 1_000_000_000 => OfNineDigits(data, id),
        < 10_000_000_000 => data.Get<TitleNameTable>()[id] != null ? ItemType.Title
            : data.Get<FurnitureTable>()[id] != null ? ItemType.Furniture : ItemType.None,
        < 100_000_000_000 => data.Get<UnitTable>()[id] is { } card ? card.IsSp ? ItemType.SpCard : ItemType.Card : ItemType.None,
        < 1_000_000_000_000 => data.Get<EmblemTable>()[id] != null ? ItemType.Emblem : ItemType.None,
        _ => ItemType.None,
    };

    private static ItemType OfNineDigits(MasterData data, long id) =>
        data.Get<CurrencyTable>()[id] is { } currency ? (ItemType)currency.ItemType
        : data.Get<MaterialTable>()[id] != null ? ItemType.Material
        : data.Get<PackTable>()[id] != null ? ItemType.Pack
        : data.Get<ItemTable>()[id] != null ? ItemType.Item
        : data.Get<FightBGTable>()[id] != null ? ItemType.FightBg
        : data.Get<SleeveTable>()[id] != null ? ItemType.Sleeve
        : data.Get<FightSkinTable>()[id] != null ? ItemType.FightSkin
        : data.Get<HomeSkinTable>()[id] != null ? ItemType.HomeSkin
        : data.Get<MyRoomCharacterTable>()[id] != null ? ItemType.MyRoomCharacter
        : ItemType.None;
}
