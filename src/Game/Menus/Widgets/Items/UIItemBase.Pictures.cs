using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>Where the pictures come from: an atlas, or a bundle that is loaded first.</summary>
public abstract partial class UIItemBase
{
    /// <summary>Takes a sprite out of the view's own atlas, unless the kit has it already.</summary>
    protected void AddSprite(Atlas? atlas, string key) => Kit?.SpritePool?.GetSpriteFromAtlas(key, atlas);

    /// <param name="image">Shows the sprite.</param>
    /// <param name="key">The sprite's name.</param>
    /// <param name="atlas">Searched first, before the registered atlases.</param>
    protected void ShowSprite(Image? image, string key, Atlas? atlas = null)
    {
        if (atlas != null) AddSprite(atlas, key);
        if (image == null) return;
        var sprite = Kit?.SpritePool?.GetSprite(key);
        image.OverrideSprite = sprite != null ? sprite : Kit?.SpritePool?.GetSprite(GameData.ItemIdToSpriteName(0));
        GameHelper.SetActive(image, true);
        Completed = true;
    }

    protected void ShowTexture(RawImage? image, string bundleName, string assetName)
    {
        if (Kit?.TextureMap is not { } map) return;
        if (map.ContainsKey(assetName)) Put(map[assetName]);
        else Fsm.Push(CoStateLoadTexture_(Fsm, bundleName, assetName, Put));

        void Put(Texture? texture)
        {
            if (image == null) return;
            image.Texture = texture;
            GameHelper.SetActive(image, true);
            Completed = true;
        }
    }

    protected void ShowCard(MenuCard? card, long id)
    {
        card?.Setup(id, Kit?.IllustKit);
        GameHelper.SetActive(card, true);
    }

    /// <summary>Shows a copy of a template below <paramref name="root"/>.</summary>
    /// <param name="root">Appears together with the copy.</param>
    /// <param name="key">The template's name in the pool.</param>
    /// <param name="bundleName">The bundle that it comes from.</param>
    /// <param name="assetName">Its name in the bundle.</param>
    /// <param name="made">Receives the copy.</param>
    protected void ShowTemplate(Transform? root, string key, string bundleName, string assetName, Action<SceneObject> made)
    {
        var pool = Kit?.ObjectPool;
        if (pool == null) return;
        if (pool.ContainsPrefab(key)) Put();
        else Fsm.Push(CoStateLoadPrefab(Fsm, bundleName, assetName, key, _ => Put()));

        void Put()
        {
            var copy = root == null ? null : pool.NewObject(key);
            if (copy == null) return;
            GameHelper.SetParentAndResetSRT(copy.Transform, root);
            GameHelper.SetActive(copy, true);
            GameHelper.SetActive(root, true);
            made(copy);
            Completed = true;
        }
    }

    /// <summary>Loads a picture. If that fails, nothing is reported: the view stays empty.</summary>
    protected IEnumerator CoStateLoadTexture_(StateStack s, string bundleName, string assetName, Action<Texture?>? callback) =>
        CoLoad<Texture>(bundleName, assetName, texture =>
        {
            Kit?.TextureMap?.Add(assetName, texture);
            callback?.Invoke(texture);
        });

    protected IEnumerator CoStateLoadPrefab(StateStack s, string bundleName, string assetName, Action<SceneObject?>? callback) =>
        CoStateLoadPrefab(s, bundleName, assetName, assetName, callback);

    protected IEnumerator CoStateLoadPrefab(StateStack s, string bundleName, string assetName, string objectPoolKey, Action<SceneObject?>? callback) =>
        CoLoad<SceneObject>(bundleName, assetName, template =>
        {
            var pool = Kit?.ObjectPool;
            if (pool != null && !pool.ContainsPrefab(objectPoolKey)) pool.AddPrefab(template, objectPoolKey);
            callback?.Invoke(template);
        });

    private IEnumerator CoLoad<T>(string bundleName, string assetName, Action<T> loaded) where T : EngineObject
    {
        var op = Operation = AssetBundleManager.LoadAssetAsync<T>(bundleName, assetName);
        while (!op.IsDone && !op.HasError) yield return null;
        if (Operation != op) yield break;
        var asset = op.IsDone ? op.GetAsset<T>() : null;
        Operation = null;
        if (op.IsDone) AssetBundleManager.ReleaseOperation(op);
        else AssetBundleManager.RejectLoadOperation(op);
        if (asset != null) loaded(asset);
    }
}
