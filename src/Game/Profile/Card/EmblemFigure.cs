using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>
/// A large picture of the creature on a player's emblem, once it has loaded: whole and cut out, or as a medal. Without one the image stays empty.
/// </summary>
public sealed class EmblemFigure : Component
{
    /// <summary>An emblem's number consists of 80, the card's number and its print.</summary>
    private const long Kind = 10_000_000_000, Prints = 100;

    [Scene] public bool Medal;

    private LoadAssetOperation? _load;
    private long _emblem;

    public void Show(long emblem)
    {
        if (emblem == _emblem) return;
        Forget();
        _emblem = emblem;
        var card = (Medal ? "medal" : "card") + emblem % Kind / Prints;
        if (AssetBundleManager.ContainsInManifest("menus/" + card)) _load = AssetBundleManager.LoadAssetAsync<Atlas>("menus/" + card, card);
    }

    // An image without a sprite is a white box.
    protected override void OnCreate() => Object.Get<Image>()?.Enabled = false;

    protected override void OnFrame()
    {
        if (_load is not { } load || (!load.IsDone && !load.HasError)) return;
        var image = Object.Get<Image>()!;
        image.Sprite = load.IsDone ? load.GetAsset<Atlas>()?.Get(Medal ? "face" : "figure") : null;
        image.Enabled = image.Sprite != null;
        _load = null;
        AssetBundleManager.ReleaseOperation(load);
    }

    protected override void OnDestroyed() => Forget();

    private void Forget()
    {
        if (_load != null) AssetBundleManager.RejectLoadOperation(_load);
        _load = null;
        Object.Get<Image>()?.Enabled = false;
    }
}
