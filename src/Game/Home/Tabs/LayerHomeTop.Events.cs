using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>The events that run now, each with its own picture if it has one.</summary>
public sealed partial class LayerHomeTop
{
    private static readonly (string Kind, Func<long> Held)[] Events =
    [
        ("clanevent", EventHelper.GetCurrentHoldClanEventId),
        ("seasonevent", EventHelper.GetCurrentHoldSeasonEventId),
        ("elementalevent", EventHelper.GetCurrentHoldElementalEventId),
    ];

    // In that order.
    [Scene] private Button[] _eventButtons = [];
    [Scene] private RawImage[] _eventButtonImages = [];
    [Scene] private SceneObject[] _eventButtonLockIconObjects = [];
    [Scene] private Color _grayoutColor = new(0.44f, 0.44f, 0.44f, 1);

    /// <summary>On their way. Whoever leaves home before they come gives them back all the same.</summary>
    private readonly List<LoadAssetOperation> _pictures = [];

    /// <summary>Buttons stand at once with the kind's general picture, which stays when the event brings none of its own.</summary>
    private void ShowEvents()
    {
        var isOpen = TutorialConditions.IsSceneOpend(TutorialScene.EventBanner);
        for (var i = 0; i < _eventButtons.Length; i++)
        {
            // Who has just come in sees one thing at a time.
            var id = Server.Common.gv.Instance?.My?.Fg > 0 ? Events[i].Held() : 0;
            GameHelper.SetActive(_eventButtons[i], id != 0);
            GameHelper.SetActive(_eventButtonLockIconObjects[i], !isOpen);
            _eventButtonImages[i].Color = isOpen ? Color.White : _grayoutColor;
            if (id != 0) ShowEventPicture(_eventButtonImages[i], $"{Events[i].Kind}/btn{id},button{id}");
        }
    }

    private void ShowEventPicture(RawImage image, string id)
    {
        GameHelper.SetActive(image, Model!.TextureMap.ContainsKey(id));
        if (Model.TextureMap.ContainsKey(id)) image.Texture = Model.TextureMap[id];
        else if (AssetBundleManager.ContainsInManifest(id.Split(',')[0])) GetSubSm(0).Push(CoLoad(image, id));
    }

    private IEnumerator CoLoad(RawImage image, string id)
    {
        var load = AssetBundleManager.LoadAllAssetsAsync(id.Split(',')[0]);
        _pictures.Add(load);
        while (!load.IsDone && !load.HasError) yield return null;
        var picture = load.IsDone ? load.GetAllAssets()?.OfType<Texture>().FirstOrDefault(texture => id.EndsWith("," + texture.Name, StringComparison.Ordinal)) : null;
        if (picture != null && !Model!.TextureMap.ContainsKey(id)) Model.TextureMap.Add(id, picture);
        _pictures.Remove(load);
        AssetBundleManager.ReleaseOperation(load);
        if (picture != null) ShowEventPicture(image, id);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var load in _pictures) AssetBundleManager.ReleaseOperation(load);
        _pictures.Clear();
    }
}
