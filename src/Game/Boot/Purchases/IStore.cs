namespace Client.Scripts.IAP;

public enum StoreProductType { Consumable, NonConsumable, Subscription }

/// <summary>Why a purchase has failed.</summary>
public enum StoreFailure
{
    PurchasingUnavailable, ExistingPurchasePending, ProductUnavailable, SignatureInvalid, UserCancelled, PaymentDeclined, DuplicateTransaction, Unknown,
}

public sealed record StoreProduct(string Id, StoreProductType Type);

/// <param name="Product">The product that was paid for.</param>
/// <param name="TransactionId">Unique for each payment.</param>
/// <param name="Receipt">JSON, with the store's own data as its Payload.</param>
public sealed record StorePurchase(StoreProduct Product, string TransactionId, string Receipt);

/// <summary>
/// Where payments are made: the host's store, or this machine's own. A payment that was never confirmed is delivered again
/// each time the store is opened, so no purchase is lost, whenever the program ends.
/// </summary>
public interface IStore
{
    /// <summary>The store's own number for the last error.</summary>
    int LastError { get; }

    void Open(IReadOnlyCollection<StoreProduct> products, IStoreListener listener);
    /// <summary>Whether a product is for sale; null: the store doesn't know it.</summary>
    bool? IsForSale(string productId);
    void Buy(string productId);
    void Confirm(StorePurchase purchase);
    void Restore(Action restored);
}

public interface IStoreListener
{
    void OnStoreOpened();
    void OnStoreFailed(int reason);
    /// <summary>True when nothing is left to do, and the store may forget the purchase.</summary>
    bool OnPaid(StorePurchase purchase);
    void OnPurchaseFailed(string productId, StoreFailure reason);
}
