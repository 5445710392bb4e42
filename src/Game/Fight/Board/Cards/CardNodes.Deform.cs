using Client.Scripts;

namespace Client.Scenes.Fight;

/// <summary>How the card's inner node is turned, tilted and scaled. This doesn't affect the card's own place.</summary>
public sealed partial class CardNodes
{
    private const float LiftSeconds = 0.05f, LiftHeight = 30, LiftScale = 1.2f;

    [Scene] private Transform? _deformNode;
    private CardTilt? _tilt;

    public Transform? GetDeformRectTransform() => _deformNode;

    public float DeformScale { get; set { field = value; ApplyDeform(); } } = 1;
    /// <summary>Degrees round the upright axis: 0 shows the face, 180 and -180 the back.</summary>
    public float DeformRotationY { get; set { field = value; ApplyDeform(); } }
    /// <summary>Degrees: 0 standing, -90 rested.</summary>
    public float DeformRotationZ { get; set { field = value; ApplyDeform(); } }
    public Vector3 DeformOffset { get; set { field = value; ApplyDeform(); } }

    public float Tilt { get => DeformRotationZ; set => DeformRotationZ = value; }
    /// <summary>0 shows the face, 1 and -1 the back.</summary>
    public float Flip { get => DeformRotationY / 180; set => DeformRotationY = Math.Clamp(value, -1, 1) * 180; }
    public bool Flipped => Math.Abs(Flip) > 0.5f;

    private void ResetDeform() => (DeformScale, DeformRotationY, DeformRotationZ, DeformOffset) = (1, 0, 0, Vector3.Zero);

    private void ApplyDeform()
    {
        if (_deformNode == null) return;
        _deformNode.LocalScale = new(DeformScale, DeformScale, 1);
        _deformNode.LocalRotation = Turn.FromAngles(new(0, 0, DeformRotationZ)) * Turn.FromAngles(new(0, DeformRotationY, 0));
        _deformNode.AnchoredPosition = new(DeformOffset.X, DeformOffset.Y, 0);
    }

    /// <summary>The selected card sticks out of the hand, and keeps its larger size while it is dragged.</summary>
    private StateStackResult SqStateHand(StateStack s)
    {
        if (_tilt != null) _tilt.Follows = ContainsHands && Selected && !Dragging;
        // A card that was let go early is small while it waits over its circle: see SceneFight.Ahead.
        if (_deformNode == null || !ContainsHands || DeformScale < 1) return StateStackResult.Yield;
        var step = Dt / LiftSeconds;
        var (place, scale) = (_deformNode.AnchoredPosition, _deformNode.LocalScale);
        var grown = Math.Clamp(scale.X + (Selected || Dragging ? step : -step) * (LiftScale - 1), 1, LiftScale);
        _deformNode.AnchoredPosition = place with { Y = Math.Clamp(place.Y + (Selected ? step : -step) * LiftHeight, 0, LiftHeight) };
        _deformNode.LocalScale = new(grown, grown, scale.Z);
        return StateStackResult.Yield;
    }
}
