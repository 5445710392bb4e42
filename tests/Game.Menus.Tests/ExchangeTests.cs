using Client.DataModel.Tables;
using Nexa;
using Server.Common;
using Sixfold.Tests.Data;
using Status = Client.Scenes.Menus.ExchangeRecord.Status;

namespace Sixfold.Game.Menus.Tests;

public class ExchangeTests
{
    private const long Coin = 500000101;

    [Theory]
    // How many of the card and of the coins the player has, how many are left (-1: no limit), then its status on the shelf, and how many can be bought at once.
    [InlineData("0a 1b", 25, -1, Status.Exchangable, 2)]
    [InlineData("0a 1b*3", 25, -1, Status.Exchangable, 1)]
    [InlineData("0a 1b", 25, 1, Status.Exchangable, 1)]
    [InlineData("0a 1b*3", 9, -1, Status.RequiredItemShortage, 0)]
    [InlineData("0a 1b*4", 9, -1, Status.ExchangeItemMaxPossess, 0)]
    [InlineData("0a 1b*4", 9, 0, Status.Exchanged, 0)]
    [InlineData("1b", 25, -1, Status.Locked, 2)]
    public void A_card_is_sold_to_whoever_can_pay_and_use_it(string owned, int coins, int stock, Status status, int count)
    {
        Binder.Open(owned, new ItemRecord { Id = Coin, MaxPossession = 99 });
        gv.Instance!.UserItemList = [new() { ItemId = Coin, Count = coins }];
        var offer = new GetExchangeListResponse.ExchangeListParam { PrizeExchangeId = 7, PrizeGroupId = 7, RequiredItemId = Coin, RequiredItemType = (int)gv.ItemType.Item, RequiredCount = 10, IsStockLimited = stock >= 0, StockCount = stock, EndDate = new(2099, 12, 31), PickUpFlag = 0 };
        var record = new ExchangeRecord(new(offer, [new() { PrizeGroupId = 7, Type = (int)gv.ItemType.Card, ItemId = Binder.Id("1b"), Count = 1 }, new() { PrizeGroupId = 8 }]), null, (_, _) => { });
        Assert.Equal((status, count), (record.CurrentStatus, record.CanExchangeCount));
    }

    [Theory]
    // The group, whether a pass is active, whether the stock is limited and how many are left.
    [InlineData(401, true, false, 0, GemDialogHelper.ProductStatus.Purchased)]
    [InlineData(401, false, true, 0, GemDialogHelper.ProductStatus.Available)]
    [InlineData(1, true, true, 1, GemDialogHelper.ProductStatus.Available)]
    [InlineData(1, true, true, 0, GemDialogHelper.ProductStatus.Purchased)]
    [InlineData(1, true, false, 0, GemDialogHelper.ProductStatus.Available)]
    public void An_active_pass_and_sold_out_products_cant_be_bought(long group, bool isPassActive, bool isLimited, int stock, GemDialogHelper.ProductStatus status)
    {
        Binder.Open();
        gv.Instance!.My = new() { IsActiveDailyPass = isPassActive };
        Assert.Equal(status, GemDialogHelper.GetProductStatus(new() { PurchaseGroupId = group, IsStockLimited = isLimited, StockCount = stock }));
    }

    [Theory]
    [InlineData(0, "150")]
    [InlineData(2, "150 + 2 tickets")]
    public void A_product_shows_its_gems_and_its_tickets(int tickets, string told)
    {
        Binder.Open(
            null, Rows.Text("MENUS_GEM_DIALOG_COUNT", "{0:N0}"), Rows.Text("MENUS_GEM_DIALOG_RRR_TICKET_COUNT", "{0} ticket(|s)"),
            new PurchaseGroupRecord { Id = 1, PurchaseGroupId = 3, Type = (int)gv.ItemType.Pack, ItemId = tickets > 0 ? 400001001 : 400001002, Count = 2 },
            new PurchaseGroupRecord { Id = 2, PurchaseGroupId = 3, Type = (int)gv.ItemType.GemPaid, ItemId = 100000000, Count = 150 });
        Assert.Equal(told, GemDialogHelper.GetCountText(new() { PurchaseGroupId = 3, DisplayQuantity = 120, DisplayBonusQuantity = 30 }));
    }

    [Theory]
    // The month of birth, entered in March 2024: whether it is possible, then the age and its group.
    [InlineData(2008, 4, true, 15, 1)]
    [InlineData(2008, 3, true, 16, 2)]
    [InlineData(2004, 3, true, 20, 3)]
    [InlineData(2024, 3, true, 0, 1)]
    [InlineData(2024, 4, false, -1, 0)]
    [InlineData(1899, 1, false, 125, 3)]
    [InlineData(2000, 13, false, 23, 3)]
    public void Age_follows_from_the_month_of_birth(int year, int month, bool isPossible, int age, int band)
    {
        var (birth, now) = (new AgeBand(year, month), new DateTime(2024, 3, 15));
        Assert.Equal((isPossible, age, band), (birth.IsPossible(now), birth.Age(now), birth.Band(now)));
    }
}
