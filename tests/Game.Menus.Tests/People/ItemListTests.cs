namespace Sixfold.Game.Menus.Tests;

public sealed class ItemListTests
{
    /// <summary>These are the numbers that servers hand out.</summary>
    [Theory]
    [InlineData(400001001, LayerHomeItemList.ItemType.PackTicket)]
    [InlineData(500000101, LayerHomeItemList.ItemType.PackMedal)]
    [InlineData(520000101, LayerHomeItemList.ItemType.ShopTournamentTicket)]
    [InlineData(535100101, LayerHomeItemList.ItemType.ClanEventToken)]
    [InlineData(540000101, LayerHomeItemList.ItemType.SeasonEventItem)]
    [InlineData(540000102, LayerHomeItemList.ItemType.SeasonEventToken)]
    [InlineData(550000101, LayerHomeItemList.ItemType.ElementalEventItem)]
    [InlineData(550000102, LayerHomeItemList.ItemType.ElementalEventToken)]
    [InlineData(104000000, LayerHomeItemList.ItemType.Stamina)]
    public void An_items_number_says_what_it_is_for(long id, LayerHomeItemList.ItemType type) => Assert.Equal(type, ItemListRecord.TypeOf(id));

    [Fact]
    public void An_events_item_names_its_event() => Assert.Equal(400001, ItemListRecord.EventOf(540000101));
}
