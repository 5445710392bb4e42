namespace Sixfold.Game.Demo.Gallery;

/// <summary>Furniture of folded card with a figure that walks around in it. Whatever is under the finger shines.</summary>
public sealed class SceneGalleryThings : GalleryScene<SceneModel>
{
    private const int Columns = 3;
    private const float Apart = 2.7f, Round = 9;
    private static readonly long[] Things =
    [
        7100300001, 7100400001, 7101000002, 7100100001, 7100200001, 7100500001, 7100600001, 7100800001, 7100900001, 7101000003, 7100800002, 7100100002,
    ];

    private static readonly long[] Walkers = [700010101, 700010201, 700020201, 700010301, 700020801, 700010102];

    [Scene] private Camera? _camera;
    [Scene] private Transform? _places;
    private readonly List<SurfaceHit> _hits = [];
    private Solid? _lit;

    protected override IEnumerator CoShow(StateStack s)
    {
        var bundles = SharedStateDelegates.PushStateAssetLoader(
            s, [.. Things.Select(id => $"furnitures/{id}"), .. Walkers.Select(GameData.MyRoomCharacterIdToModel3DAssetBundleName)]);
        yield return null;
        for (var i = 0; i < Things.Length; i++)
        {
            var thing = World.Copy(bundles[$"furnitures/{Things[i]}"]!.LoadOneAsset<SceneObject>("furniture")!, _places);
            thing.Transform.LocalPosition = new((i % Columns - 1) * Apart, 0, (1.5f - i / Columns) * Apart);
            thing.Transform.LocalAngles = new(0, 180, 0);
        }

        var models = Walkers.Select(id => bundles[GameData.MyRoomCharacterIdToModel3DAssetBundleName(id)]!.LoadOneAsset<SceneObject>("m3d")!);
        var walkers = models.Select(model => World.Copy(model, _places)).ToArray();
        foreach (var walker in walkers) walker.Transform.LocalScale = new(1.4f);
        walkers[0].Transform[0].Object.Get<Animator>()!.Set("hSpeed", 1f);
        TransitionController.SetWaiting(false);
        for (var time = 0f; ; time += Clock.Delta)
        {
            var way = time * MathF.Tau / Round;
            walkers[0].Transform.LocalPosition = new(Apart / 2 * MathF.Sin(way), 0, Apart / 2 * MathF.Cos(way));
            walkers[0].Transform.LocalAngles = new(0, way * 180 / MathF.PI + 90, 0);
            for (var i = 1; i < walkers.Length; i++)
            {
                walkers[i].Transform.LocalPosition = new((i - 3) * 1.5f, 0, -5.8f);
                walkers[i].Transform.LocalAngles = new(0, 180, 0);
            }

            if (time % 5 < Clock.Delta) walkers[1 + (int)(time / 5) % 5].Transform[0].Object.Get<Animator>()!.Trigger(time % 10 < 5 ? "isLaugh" : "isPinch");
            Shine(Input.Hover);
            yield return null;
        }
    }

    private void Shine(Vector2? finger)
    {
        if (_lit != null) _lit.Bright = 0;
        _lit = null;
        if (finger is not { } at) return;
        Shape.Cast(_camera!, at, _hits);
        if (_hits.Count > 0) _lit = _hits[0].Shape.Object.All<Solid>(Reach.Below).FirstOrDefault();
        if (_lit != null) _lit.Bright = 0.25f;
    }
}
