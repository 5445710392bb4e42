using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>The pictures of running events, for home's buttons that lead there. Each is fetched once.</summary>
/// <param name="model">Keeps them.</param>
/// <param name="s">Waits for them beside everything else.</param>
public sealed class EventPictures(ModelHome model, StateStack s)
{
    private readonly List<LoadAssetOperation> _loads = [];

    /// <summary>The image stays hidden until its picture is there, or for good when the event brings none.</summary>
    public void Show(RawImage image, string kind, long eventId)
    {
        var id = $"{kind}/btn{eventId},button{eventId}";
        GameHelper.SetActive(image, model.TextureMap.ContainsKey(id));
        if (model.TextureMap.ContainsKey(id)) image.Texture = model.TextureMap[id];
        else if (AssetBundleManager.ContainsInManifest(id.Split(',')[0])) s.Push(CoLoad(image, kind, eventId, id));
    }

    /// <summary>Whoever leaves home before they come gives them back all the same.</summary>
    public void Clear()
    {
        foreach (var load in _loads) AssetBundleManager.ReleaseOperation(load);
        _loads.Clear();
    }

    private IEnumerator CoLoad(RawImage image, string kind, long eventId, string id)
    {
        var load = AssetBundleManager.LoadAllAssetsAsync(id.Split(',')[0]);
        _loads.Add(load);
        while (!load.IsDone && !load.HasError) yield return null;
        var picture = load.IsDone ? load.GetAllAssets()?.OfType<Texture>().FirstOrDefault(texture => id.EndsWith("," + texture.Name, StringComparison.Ordinal)) : null;
        if (picture != null && !model.TextureMap.ContainsKey(id)) model.TextureMap.Add(id, picture);
        _loads.Remove(load);
        AssetBundleManager.ReleaseOperation(load);
        if (picture != null) Show(image, kind, eventId);
    }
}
