/*
 * Tests what GameData tells about an item from its id: kind, name, description, rarity and the
 * number owned. Things supplies the table rows, and the player's possessions come from a gv
 * component. Kinds exist as two enums, ItemType and gv.ItemType, which are exchanged as plain
 * numbers; the last test keeps them equal.
 */
using Client.DataModel;
using Client.DataModel.Tables;
using Server.Common;
using Sixfold.Engine;
using Sixfold.Shared;

namespace Sixfold.Tests.Data;

public class ItemTests
{
    /// <summary>
    /// The id 200000000 is both a material and a pack; the material must win.
    /// </summary>
    private static Rows Things() => new(
        new CurrencyRecord { Id = 105000000, ItemType = (int)ItemType.EventCoin, Name = "COIN", Rarity = 3 },
        new MaterialRecord { Id = 200000000, NameId = "PAPER" },
        new PackRecord { Id = 200000000 },
        new TitleNameRecord { Id = 3400000001 },
        new UnitRecord { Id = 71000051011 },
        new UnitRecord { Id = 71000051012 },
        new EmblemRecord { Id = 801110103101, DescId = "EMBLEM" });

    /// <summary>
    /// Zero, negative and too short ids are no items, and neither is 200000001, which has no row.
    /// Units are told apart by their last digit: 1 is a card, 2 an SP card.
    /// </summary>
    public static TheoryData<long, gv.ItemType> Kinds => new()
    {
        { 0, gv.ItemType.None }, { -5, gv.ItemType.None }, { 20000000, gv.ItemType.None },
        { 105000000, gv.ItemType.EventCoin }, { 200000000, gv.ItemType.Material }, { 200000001, gv.ItemType.None },
        { 3400000001, gv.ItemType.Title }, { 71000051011, gv.ItemType.Card }, { 71000051012, gv.ItemType.SpCard }, { 801110103101, gv.ItemType.Emblem },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void An_id_shows_its_kind(long id, gv.ItemType kind)
    {
        using var data = Things();
        Assert.Equal(kind, GameData.ItemObjectIdToItemType(id));
    }

    [Fact]
    public void Names_descriptions_and_rarities()
    {
        using var data = Things();
        Assert.Equal("COIN", GameData.GetItemName(gv.ItemType.EventCoin, 105000000));
        // A kind that doesn't fit the id gives an empty name.
        Assert.Equal("", GameData.GetItemName(gv.ItemType.Shp, 105000000));
        // The same row yields its rarity of 3 only when asked for as a Coin.
        Assert.Equal(0, GameData.GetItemRarity(gv.ItemType.EventCoin, 105000000));
        Assert.Equal(3, GameData.GetItemRarity(gv.ItemType.Coin, 105000000));
        // Without a DescId the text id is made from a prefix and the item's id; furniture needs no
        // row at all for this.
        Assert.Equal("ITEM_DESC_200000000", GameData.GetItemDescription(gv.ItemType.Material, 200000000));
        Assert.Equal("EMBLEM", GameData.GetItemDescription(gv.ItemType.Emblem, 801110103101));
        Assert.Equal("FURNITURE_TEXT_5", GameData.GetItemDescription(gv.ItemType.Furniture, 5));
    }

    [Fact]
    public void Owned_items_are_counted()
    {
        using var data = Things();
        // Before there is a player the count is 0, not an error.
        Assert.Equal(0, GameData.GetItemPossessionCount(105000000));
        // Adding the component is enough for GameData to find the player.
        var player = new SceneObject("Player").Add<gv>();
        player.My = new() { PaidGem = 3, FreeGem = 4, EventCoin = 9 };
        player.UserCardList = [new() { CardId = 71000051011, Count = 2 }];
        player.UserTitleList = [new() { TitleId = 3400000001 }, new() { TitleId = 3400000001 }];
        Assert.Equal(9, GameData.GetItemPossessionCount(105000000));
        // Gems are counted by kind, without an id: 3 paid and 4 free make 7.
        Assert.Equal(7, GameData.GetItemPossessionCount(0, (int)gv.ItemType.GemFree));
        Assert.Equal(2, GameData.GetItemPossessionCount(71000051011));
        Assert.Equal(0, GameData.GetItemPossessionCount(71000051012));
        // A title is owned or not, so two entries still count as 1.
        Assert.Equal(1, GameData.GetItemPossessionCount(3400000001));
    }

    [Fact]
    public void Client_and_server_number_the_kinds_alike() =>
        Assert.Equal(Enum.GetValues<ItemType>().Select(kind => $"{kind} {(int)kind}"), Enum.GetValues<gv.ItemType>().Select(kind => $"{kind} {(int)kind}"));
}
