/*
 * Checks the local store, which keeps unconfirmed purchases on disk, and the shop's product list
 * and failure texts. Each Till opens a store over the same data folder and records what it is
 * told, so making another Till plays a restart of the program. Purchases come back through OnPaid
 * while the store opens, until Confirm has been saved.
 */
using Client.Scripts.IAP;
using Product = Nexa.GetBuyGemListResponse.GemShopListParam;

namespace Sixfold.Game.Menus.Tests;

public sealed class PurchaseTests
{
    private static readonly StoreProduct Boat = new("boat", StoreProductType.Consumable), Pass = new("pass", StoreProductType.Consumable);

    public PurchaseTests() => Loop.Start(new HeadlessHost());

    [Fact]
    public void Purchases_return_at_each_start_until_confirmed()
    {
        var first = new Till();
        first.Store.Buy("boat");
        first.Store.Buy("boat");
        // A product can't be bought again while its earlier purchase awaits confirmation.
        Assert.Equal(["paid boat", "failed boat ExistingPurchasePending"], first.Heard);
        first.Store.Buy("pass");

        // The program has ended, and a new one opens the store.
        var second = new Till();
        // The second store read these from disk, so they match by value and in their old order.
        Assert.Equal(first.Paid, second.Paid);
        second.Store.Confirm(second.Paid[0]);
        Assert.Equal(["paid pass"], new Till().Heard);

        // An unreadable file must not keep the store from opening: the pending pass is forgotten,
        // and buying works again.
        File.WriteAllText(Path.Combine(Loop.Host.DataFolder, "purchases.json"), "[{");
        var third = new Till();
        third.Store.Buy("boat");
        Assert.Equal(["paid boat"], third.Heard);
    }

    [Fact]
    public void A_full_disk_stops_payments_and_a_confirmed_one_is_reported_again()
    {
        var till = new Till();
        till.Store.Buy("boat");
        // A directory under the temporary file's name makes each save fail, as a full disk would.
        var inTheWay = Directory.CreateDirectory(Path.Combine(Loop.Host.DataFolder, "purchases.json.tmp"));
        till.Store.Confirm(till.Paid[0]);
        till.Store.Buy("pass");
        // A payment that can't be recorded is declined, so no purchase is taken that a restart
        // would lose.
        Assert.Equal(["paid boat", "failed pass PaymentDeclined"], till.Heard);

        inTheWay.Delete();
        var next = new Till();
        // The boat came back because its first confirmation never reached the disk; this one does,
        // and the next start is silent.
        next.Store.Confirm(next.Paid.Single());
        Assert.Empty(new Till().Heard);
    }

    [Fact]
    public void Only_what_never_comes_back_leaves_the_shop()
    {
        var told = new List<bool>();
        Purchaser.UpdateUI = changed =>
        {
            told.Add(changed);
            return 0;
        };
        Product[] products = [Of("always"), Of("next month", isLimited: true, isMonthly: true), Of("gone", isLimited: true), Of("two", isLimited: true, stock: 2)];
        Purchaser.UpdateGemList(products);
        // "gone" is limited, out of stock and never refilled. "always" has no stock limit and
        // "next month" is refilled, so a stock of 0 doesn't remove them.
        Assert.Equal(["always", "next month", "two"], Purchaser.DisplayList.Select(product => product.ProductId));
        // A new array with the same content counts as unchanged. It is also a separate copy, so
        // replacing an element of products below leaves the list last shown as it was.
        Purchaser.UpdateGemList([.. products]);
        products[3] = Of("two", isLimited: true, stock: 1);
        Purchaser.UpdateGemList(products);
        Assert.Equal([true, false, true], told);
    }

    /// <summary>
    /// A known reason decides alone, whatever the store's error number, and a cancellation by the
    /// user has no text. For Unknown the number picks the text, and numbers without one, such as 29
    /// and 99, fall back to the reason's own.
    /// </summary>
    [Theory]
    [InlineData(StoreFailure.PurchasingUnavailable, 33, "PURCHASE_ERROR_0_PURCHASING_UNAVAILABLE")]
    [InlineData(StoreFailure.UserCancelled, 33, null)]
    [InlineData(StoreFailure.DuplicateTransaction, 1, "PURCHASE_ERROR_6_DUPLICATE_TRANSACTION")]
    [InlineData(StoreFailure.Unknown, 2, "SK_ERROR_PAYMENT_CANCELLED")]
    [InlineData(StoreFailure.Unknown, 9, "BILLING_RESPONSE_RESULT_OK")]
    [InlineData(StoreFailure.Unknown, 28, "IABHELPER_INVALID_CONSUMPTION")]
    [InlineData(StoreFailure.Unknown, 29, "PURCHASE_ERROR_7_UNKNOWN")]
    [InlineData(StoreFailure.Unknown, 33, "UNKNOWN")]
    [InlineData(StoreFailure.Unknown, 99, "PURCHASE_ERROR_7_UNKNOWN")]
    public void A_failure_has_its_words(StoreFailure reason, int storeError, string? preset) => Assert.Equal(preset, Purchaser.FailurePreset(reason, storeError));

    private static Product Of(string id, bool isLimited = false, bool isMonthly = false, int stock = 0) =>
        new() { ProductId = id, IsStockLimited = isLimited, IsStockResetMonthly = isMonthly, StockCount = stock };

    /// <summary>Records the store's messages, and confirms nothing by itself.</summary>
    private sealed class Till : IStoreListener
    {
        /// <summary>
        /// Property initializers run before this body, so the lists exist when Open reports old
        /// purchases, and Heard is filled as soon as the constructor returns.
        /// </summary>
        public Till() => Store.Open([Boat, Pass], this);

        public LocalStore Store { get; } = new();
        public List<string> Heard { get; } = [];
        public List<StorePurchase> Paid { get; } = [];

        public void OnStoreOpened() { }
        public void OnStoreFailed(int reason) => Heard.Add($"closed {reason}");
        public void OnPurchaseFailed(string productId, StoreFailure reason) => Heard.Add($"failed {productId} {reason}");

        public bool OnPaid(StorePurchase purchase)
        {
            Heard.Add($"paid {purchase.Product.Id}");
            Paid.Add(purchase);
            // False leaves the purchase pending, so that the tests choose when to confirm it.
            return false;
        }
    }
}
