using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>A figure of the room alone. The first finger turns the camera round it; no other one does.</summary>
public sealed class Layer3DViewer : SceneLayerBase
{
    private const float DegreesPerPixel = 0.2f, Steepest = 45, Away = 2;

    [Scene] public Camera? MainCamera;
    [Scene] public Transform? ObjectRoot;
    /// <summary>Who is shown when nobody is named.</summary>
    [Scene] public long CharacterSkinId;

    private readonly Dictionary<int, Gesture> _gestures = [];
    private Vector3 _last, _euler;
    private SceneLayerBase? _below;
    private Camera?[] _hidden = [];
    private SceneObject? _figure;
    private bool _finish;

    /// <param name="argv">The screen and the two cameras that are hidden meanwhile, and the figure's number. The workshop gives none of them.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _below = argv?.FirstOrDefault() as SceneLayerBase;
        _hidden = [.. (argv ?? []).OfType<Camera>()];
        CharacterSkinId = argv?.ElementAtOrDefault(3) as long? ?? CharacterSkinId;
        ShowOthers(false);
        (_finish, _figure) = (false, null);
        GameHelper.SetActive(this, true);
        Fsm.Init(StateIdle_);
        Fsm.Push(StatePrepare_);
    }

    [SceneCall] private void ClickFinish() => _finish = true;

    private StateStackResult StatePrepare_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            s.Push(CoStateLoadCharacterAssets_(s, GameData.MyRoomCharacterIdToModel3DAssetBundleName(CharacterSkinId)));
            return StateStackResult.Yield;
        }

        if (_figure != null) GameHelper.SetParentAndResetSRT(_figure.Transform, ObjectRoot);
        s.Pull();
        return StateStackResult.Yield;
    }

    private IEnumerator CoStateLoadCharacterAssets_(StateStack s, string bundle)
    {
        var loaded = SharedStateDelegates.PushStateAssetLoader(s, [bundle]);
        yield return null;
        var template = loaded[bundle]?.LoadOneAsset<SceneObject>("m3d");
        if (template != null) _figure = World.Copy(template);
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        while (TouchDispatcher.CaptureGesture() is { } gesture) _gestures.TryAdd(gesture.Id, gesture);
        var first = _gestures.GetValueOrDefault(0);
        if (first?.Mode == GestureMode.Began) _last = first.NativeP1;
        else if (first?.Mode == GestureMode.Drag) Turn(first.NativeP1);
        else if (_finish) Close();
        foreach (var (id, gesture) in _gestures.Where(g => !g.Value.Enabled).ToArray()) Release(id, gesture);
        return StateStackResult.Yield;
    }

    private void Turn(Vector3 finger)
    {
        var by = (finger - _last) * DegreesPerPixel;
        _last = finger;
        _euler = new(Math.Clamp(_euler.X + by.Y, -Steepest, Steepest), _euler.Y + by.X, 0);
        if (MainCamera == null) return;
        var (pitch, yaw) = (_euler.X * MathF.PI / 180, _euler.Y * MathF.PI / 180);
        MainCamera.Transform.LocalPosition = Vector3.Transform(new(0, 0, Away), Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0));
        MainCamera.Transform.LookAt(Vector3.Zero);
    }

    private void Close()
    {
        World.Destroy(_figure);
        foreach (var (id, gesture) in _gestures.ToArray()) Release(id, gesture);
        ShowOthers(true);
        PullLayer();
    }

    private void Release(int id, Gesture gesture)
    {
        TouchDispatcher.ReleaseGesture(gesture);
        _gestures.Remove(id);
    }

    private void ShowOthers(bool shown)
    {
        GameHelper.SetActive(_below, shown);
        foreach (var camera in _hidden) GameHelper.SetActive(camera, shown);
    }
}
