using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>Points at something on the screen, or from one place to another. Places are relative to its canvas.</summary>
public class TutorialIcon : Component
{
    public enum Type { None, Finger, Exclamation, PadLock, Arrow, ArrowAndMoveFinger, Max }

    private const float MoveSeconds = 2;

    /// <summary>Turned towards the end point; holds the pictures.</summary>
    [Scene] public Transform? IconRoot;
    /// <summary>A picture for each type, beginning with type 1.</summary>
    [Scene] public List<SceneObject> Icons = [];
    /// <summary>Slides from the start to the end, again and again.</summary>
    [Scene] public Transform? MoverRoot;

    private readonly Behavior<Mover> _move = new();

    /// <summary>The closed feature that a padlock represents.</summary>
    [Scene] public TutorialScene ClosedScene = TutorialScene.Max;

    public bool IsClosedScene => ClosedScene != TutorialScene.Max;
    /// <summary>0 shows nothing.</summary>
    public int TypeIndex { get; private set; }
    /// <summary>Where it points, from the centre of its canvas.</summary>
    public (Vector2 From, Vector2 To) Ends { get; private set; }

    public void Set(Type type, Vector2 position) => Set(type, position, position);

    public void Set(Type type, Vector2 from, Vector2 to)
    {
        Reset();
        GameHelper.SetActive(IconRoot, type != Type.None);
        SetActive((int)type, from, to);
    }

    public void SetScale(float scale)
    {
        if (IconRoot != null) IconRoot.LocalScale = new(scale, scale, 1);
    }

    public virtual void Reset()
    {
        _move.End();
        TypeIndex = 0;
        GameHelper.SetActive(MoverRoot, false);
        GameHelper.SetActive(IconRoot, false);
        foreach (var icon in Icons) GameHelper.SetActive(icon, false);
    }

    public void SetActive(int type, Vector2 from, Vector2 to)
    {
        TypeIndex = type;
        if (type == 0) return;
        GameHelper.SetActive(Icons.SafeGetElementAt(type - 1), true);
        UpdatePositions(from, to);
        if (!IsMove(type)) return;
        GameHelper.SetActive(MoverRoot, true);
        StartMove(from, to);
    }

    /// <summary>For when the target has moved.</summary>
    public void UpdatePositions(Vector2 from, Vector2 to)
    {
        Ends = (from, to);
        if (TypeIndex == 0 || IconRoot == null) return;
        var way = to - from;
        IconRoot.AnchoredPosition = new(from, 0);
        IconRoot.LocalAngles = new(0, 0, way == Vector2.Zero ? 0 : MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        if (IsVariableLength(TypeIndex) && Icons.SafeGetElementAt(TypeIndex - 1) is var icon && icon != null)
            icon.Transform.Resize(way.Length(), icon.Transform.Box.Height);
        if (_move.IsRun) (_move.Init!.Position, _move.Dest!.Position) = (from, to);
    }

    public void StartMove(Vector2 from, Vector2 to) => _move.Start(new() { Position = from }, new() { Position = to }, MoveSeconds, Slide);

    /// <summary>Whether the picture is stretched to the end point.</summary>
    protected virtual bool IsVariableLength(int type) => (Type)type is Type.Arrow or Type.ArrowAndMoveFinger;
    protected virtual bool IsMove(int type) => (Type)type == Type.ArrowAndMoveFinger;

    protected override void OnFrame()
    {
        _move.Update();
        if (_move.IsFinish) _move.Start(MoveSeconds);
    }

    private void Slide()
    {
        if (MoverRoot != null) MoverRoot.AnchoredPosition = new(_move.C.Position, 0);
    }

    private sealed class Mover : IBehavior<Mover>
    {
        public Vector2 Position;

        /// <summary>Fast at first, then slowing to a stop.</summary>
        public void Update(Mover s, Mover e, float ratio) => Position = Vector2.Lerp(s.Position, e.Position, MathF.Pow(ratio - 1, 3) + 1);
    }
}
