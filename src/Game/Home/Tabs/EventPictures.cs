using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>The pictures of running events, for home's buttons that lead there. Each is fetched once.</summary>
/// <param name="model">The model that keeps the pictures.</param>
/// <param name="s">The stack that waits for them in the background.</param>
public sealed class EventPictures(ModelHome model, StateStack s)
{
    /// <summary>Shows an event's picture. The image stays hidden until it has loaded, or for good if the event has none.</summary>
    /// <param name="image">The widget that shows the picture.</param>
    /// <param name="id">Bundle and name.</param>
    public void Show(RawImage image, string id)
    {
        GameHelper.SetActive(image, model.TextureMap.ContainsKey(id));
        if (model.TextureMap.ContainsKey(id)) image.Texture = model.TextureMap[id];
        else s.Push(CoShow(image, id));
    }

    /// <summary>Fetches a picture, if the event has one.</summary>
    public static IEnumerator CoFetch(ModelHome model, string id)
    {
        var bundle = id.Split(',')[0];
        if (model.TextureMap.ContainsKey(id) || !AssetBundleManager.ContainsInManifest(bundle)) yield break;
        yield return AssetBundleManager.CoTakeAll(bundle, assets =>
        {
            var picture = assets.OfType<Texture>().FirstOrDefault(texture => id.EndsWith("," + texture.Name, StringComparison.Ordinal));
            if (picture != null && !model.TextureMap.ContainsKey(id)) model.TextureMap.Add(id, picture);
        });
    }

    private IEnumerator CoShow(RawImage image, string id)
    {
        yield return CoFetch(model, id);
        if (model.TextureMap.ContainsKey(id)) Show(image, id);
    }
}
