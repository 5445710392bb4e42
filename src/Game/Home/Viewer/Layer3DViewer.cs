using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>A single figure of the room. The first finger turns the camera around it; other fingers are ignored.</summary>
public sealed class Layer3DViewer : SceneLayerBase
{
    private const float DegreesPerPixel = 0.2f, Steepest = 45, Away = 2;

    [Scene] public Camera? MainCamera;
    [Scene] public Transform? ObjectRoot;
    /// <summary>The figure that is shown if none is given.</summary>
    [Scene] public long CharacterSkinId;

    private readonly Dictionary<int, Gesture> _gestures = [];
    private Vector3 _last, _euler;
    private SceneLayerBase? _below;
    private Camera?[] _hidden = [];
    private SceneObject? _figure;
    private bool _finish;

    /// <param name="argv">The screen and the two cameras that are hidden meanwhile, and the figure's number. The workshop passes none of them.</param>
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
        Fsm.Push(CoShow(Fsm));
    }

    [SceneCall] private void ClickFinish() => _finish = true;

    private IEnumerator CoShow(StateStack s)
    {
        var bundle = GameData.MyRoomCharacterIdToModel3DAssetBundleName(CharacterSkinId);
        var loaded = SharedStateDelegates.PushStateAssetLoader(s, [bundle]);
        yield return null;
        var template = loaded[bundle]?.LoadOneAsset<SceneObject>("m3d");
        if (template == null) yield break;
        _figure = World.Copy(template);
        GameHelper.SetParentAndResetSRT(_figure.Transform, ObjectRoot);
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        TouchDispatcher.Capture(_gestures);
        var first = _gestures.GetValueOrDefault(0);
        if (first?.Mode == GestureMode.Began) _last = first.NativeP1;
        else if (first?.Mode == GestureMode.Drag) Turn(first.NativeP1);
        else if (_finish) Close();
        TouchDispatcher.Release(_gestures);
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
        TouchDispatcher.Release(_gestures, all: true);
        ShowOthers(true);
        PullLayer();
    }

    private void ShowOthers(bool shown)
    {
        GameHelper.SetActive(_below, shown);
        foreach (var camera in _hidden) GameHelper.SetActive(camera, shown);
    }
}
