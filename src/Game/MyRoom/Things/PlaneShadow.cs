namespace Client.Scenes.Menus;

/// <summary>A soft shadow under a thing: it stays on the floor while the thing is lifted, and grows paler then.</summary>
public sealed class PlaneShadow : Component
{
    private const float Paler = 0.45f;

    [Scene] private Solid? _soft;
    private FieldObject? _parent;

    public void Initialize(FieldObject parent)
    {
        _parent = parent;
        GameHelper.SetParentAndResetSRT(Transform, parent.Transform);
        Transform.LocalScale = new(parent.Size.X, 1, parent.Size.Z);
        GameHelper.SetActive(this, true);
    }

    protected override void OnLate()
    {
        if (_parent == null || _soft == null) return;
        var lifted = _parent.Transform.Position.Y;
        Transform.LocalPosition = new(0, -lifted, 0);
        _soft.Color = Color.White.WithAlpha(lifted > 0 ? Paler : 1);
    }
}
