namespace Client.Scenes.Menus;

/// <summary>The room's data, and the loaders that bring what it shows. Nothing is loaded twice; what can't be loaded is left out.</summary>
public sealed class MyRoomContainers
{
    private ModelMyRoom? _model;

    public PlacementContainer Placement { get; } = new();
    public PossessionContainer Possession { get; } = new();
    public ShopContainer Shop { get; } = new();
    public UserInfoContainer UserInfo { get; } = new();

    public void Prepare(ModelMyRoom model) => _model = model;

    public void Clear()
    {
        Placement.ClearContents();
        Possession.ClearContents();
        Shop.ClearContents();
        UserInfo.Contents.Clear();
        _model = null;
    }

    public void LoadPlacementAssets(StateStack s) => Load(s, Placement.Contents);
    public void LoadMySetPlacementAssets(StateStack s) => Load(s, Placement.MySetContents.SelectMany(set => set.Contents));
    public void LoadOtherPlacementAssets(StateStack s) => Load(s, Placement.OtherContents?.Contents ?? []);
    public void LoadFieldObjectAsset(StateStack s, FieldObjectData data) => Load(s, [data]);

    /// <summary>Loads pictures for a list of shop or warehouse.</summary>
    public void LoadThumbnailsAssets(StateStack s, IEnumerable<FieldObjectData> things)
    {
        var pictures = _model!.TextureMap;
        MenuStateDelegates.PushStateBundleLoader<Texture>(s, things.Select(t => "thumbnail/" + t.ThumbnailName), static bundle => bundle["thumbnail/".Length..],
            bundle => pictures.ContainsKey(bundle["thumbnail/".Length..]), (bundle, picture) => pictures.Add(bundle["thumbnail/".Length..], picture));
    }

    /// <summary>Loads what things show. The first papers always come with it.</summary>
    private void Load(StateStack s, IEnumerable<FieldObjectData> wanted)
    {
        var model = _model!;
        FieldObjectData[] things =
            [.. wanted, FieldObjectFactory.CreateData(FieldObjectFactory.DefaultFloor), FieldObjectFactory.CreateData(FieldObjectFactory.DefaultWall)];
        IEnumerable<string> Of(Func<FieldObjectData, bool> which) => things.Where(which).Select(t => t.AssetBundleName);
        void Things(string asset, Func<FieldObjectData, bool> which) =>
            MenuStateDelegates.PushStateBundleLoader<SceneObject>(
                s, Of(which), _ => asset, model.ContainsPrefab, (bundle, template) => model.AddPrefab(template, bundle));
        Things("furniture", t => t.IsFurniture);
        Things("m3d", t => t.IsCharacter);
        MenuStateDelegates.PushStateBundleLoader<Material>(
            s, Of(t => t.IsMaterial), static _ => "surface", model.MaterialPool.ContainsKey, model.MaterialPool.Add);
    }
}
