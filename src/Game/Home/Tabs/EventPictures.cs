using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>The pictures of running events, for home's buttons that lead there. Each is fetched once.</summary>
/// <param name="model">The model that keeps the pictures.</param>
/// <param name="s">The stack that waits for them beside everything else.</param>
public sealed class EventPictures(ModelHome model, StateStack s)
{
    /// <summary>Shows an event's picture. The image stays hidden until that is there, or for good when the event brings none.</summary>
    /// <param name="image">Where the picture hangs.</param>
    /// <param name="id">Bundle and name.</param>
    public void Show(RawImage image, string id)
    {
        GameHelper.SetActive(image, model.TextureMap.ContainsKey(id));
        if (model.TextureMap.ContainsKey(id)) image.Texture = model.TextureMap[id];
        else if (AssetBundleManager.ContainsInManifest(id.Split(',')[0])) s.Push(CoLoad(image, id));
    }

    private IEnumerator CoLoad(RawImage image, string id) => AssetBundleManager.CoTakeAll(id.Split(',')[0], assets =>
    {
        var picture = assets.OfType<Texture>().FirstOrDefault(texture => id.EndsWith("," + texture.Name, StringComparison.Ordinal));
        if (picture == null) return;
        if (!model.TextureMap.ContainsKey(id)) model.TextureMap.Add(id, picture);
        Show(image, id);
    });
}
