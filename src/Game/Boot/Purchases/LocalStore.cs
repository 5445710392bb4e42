using System.Security.Cryptography;
using System.Text.Json;

namespace Client.Scripts.IAP;

/// <summary>
/// The store of a machine without one: it takes the play money that the otter draws, and any amount of it.
/// A payment is in its file before the game learns of it, and is removed when it's confirmed. The file belongs to the machine, not to a player.
/// </summary>
public sealed class LocalStore : IStore
{
    private const int Unknown = 33;

    private readonly string _file = Path.Combine(Loop.Host.DataFolder, "purchases.json");
    private readonly Dictionary<string, StoreProduct> _products = [];
    private IStoreListener? _listener;

    public int LastError => Unknown;

    public void Open(IReadOnlyCollection<StoreProduct> products, IStoreListener listener)
    {
        _listener = listener;
        foreach (var product in products) _products[product.Id] = product;
        listener.OnStoreOpened();
        foreach (var purchase in Unconfirmed()) Deliver(purchase);
    }

    public bool? IsForSale(string productId) => _products.ContainsKey(productId) ? true : null;

    public void Buy(string productId)
    {
        var unconfirmed = Unconfirmed();
        if (unconfirmed.Exists(purchase => purchase.Product.Id == productId))
        {
            _listener!.OnPurchaseFailed(productId, StoreFailure.ExistingPurchasePending);
            return;
        }

        var paid = new StorePurchase(_products[productId], RandomNumberGenerator.GetHexString(32), JsonSerializer.Serialize(new { Payload = productId }));
        if (FileHelper.TryWrite("Nothing was paid", () => Write([.. unconfirmed, paid]))) Deliver(paid);
        else _listener!.OnPurchaseFailed(productId, StoreFailure.PaymentDeclined);
    }

    public void Confirm(StorePurchase purchase) =>
        FileHelper.TryWrite("A payment will be told once more", () => Write(Unconfirmed().FindAll(other => other.TransactionId != purchase.TransactionId)));

    /// <summary>Does nothing: unconfirmed payments have already been delivered.</summary>
    public void Restore(Action restored) => restored();

    private void Deliver(StorePurchase purchase)
    {
        if (_listener!.OnPaid(purchase)) Confirm(purchase);
    }

    private List<StorePurchase> Unconfirmed()
    {
        try
        {
            return File.Exists(_file) ? JsonSerializer.Deserialize<List<StorePurchase>>(File.ReadAllBytes(_file)) ?? [] : [];
        }
        catch (JsonException e)
        {
            Log.Warn($"{_file} is damaged and begins anew: {e.Message}");
            return [];
        }
    }

    private void Write(List<StorePurchase> purchases) => Sixfold.Engine.Files.Write(_file, JsonSerializer.SerializeToUtf8Bytes(purchases));
}
