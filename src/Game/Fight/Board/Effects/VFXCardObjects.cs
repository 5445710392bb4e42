namespace Client.Scenes.Fight;

/// <summary>An effect on one card.</summary>
public class VFXCardObject : VFXObjectBase
{
    [Scene] public Transform? TargetLocator3D, TargetLocator2D;
    [Scene] public bool ShouldRotateY180WhenTargetP2;
    [Scene] public VFXSetuperBase[] Setuper = [];
    public bool WillUseSetuppers => Setuper.Length > 0;

    public virtual void Setup(ModelFight model, CardNodes? target)
    {
        (SourceCard, TargetCards) = (target, [target]);
        Setup(model);
        Put(TargetLocator3D, target);
        if (TargetLocator3D != null && ShouldRotateY180WhenTargetP2) TargetLocator3D.LocalAngles = new(0, target?.Player?.IsOwner == false ? 180 : 0, 0);
        SetTargetLocator2D(target);
        foreach (var setuper in Setuper) setuper.SetUp(model, null, [target]);
    }

    /// <summary>Places what the screens' camera draws over the card, as large as the card appears.</summary>
    public void SetTargetLocator2D(CardNodes? target)
    {
        if (TargetLocator2D == null || target?.IsDrawn != true || target.Player is not { Camera3D: var board, Camera2D: var screen } || board == null || screen == null) return;
        TargetLocator2D.AnchoredPosition = target.Is2DUI
            ? target.Transform.AnchoredPosition
            : FightUtil.WorldToTargetPoint(target.Transform.Position, board, clamp: false) with { Z = 0 };
        if (target.Is2DUI) TargetLocator2D.Angles = target.Transform.Angles;
        else TargetLocator2D.Rotation = screen.Transform.Rotation;
        var scale = FightUtil.MagnitudeDistanceToScale(Vector3.Distance(board.Transform.Position, target.Transform.Position), board) * 1.7f;
        TargetLocator2D.LocalScale = new(scale, scale, 1);
    }
}

/// <summary>By how much a card's power has changed; the number follows the card.</summary>
public sealed class VFXPowerBuffObject : VFXCardObject
{
    [Scene] public Label[] ValueLabels = [];
    private int _power;

    /// <summary>Two numbers in one place would be unreadable: the later one includes the earlier one.</summary>
    public void Setup(ModelFight model, CardNodes card, int power)
    {
        foreach (var earlier in World.FindAll<VFXPowerBuffObject>().Where(other => other != this && other.TargetCard == card)) power += earlier.GiveAway();
        var circle = card.Player?.GetCircleController(card.CircleId)?.Transform;
        if (circle != null) (Transform.Position, Transform.LocalScale, Transform.LocalAngles) = (circle.Position, Vector3.One, Vector3.Zero);
        Setup(model, card);
        foreach (var canvas in UICanvases)
        {
            (canvas.Transform.LocalScale, canvas.Transform.LocalAngles) = (Vector3.One, Vector3.Zero);
            Put(canvas.Transform, card.Player?.UIContext?.Root2D?.Position);
        }

        _power = power;
        foreach (var label in ValueLabels) label.Text = $"{power:+0;-0;#}";
    }

    private int GiveAway()
    {
        foreach (var label in ValueLabels) label.Text = "";
        (var power, _power) = (_power, 0);
        return power;
    }

    public override int OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (Model != null) SetTargetLocator2D(TargetCard);
        return 0;
    }
}

/// <summary>Stays on the card wherever it moves, in its side's colours.</summary>
public sealed class VFXReformObject : VFXCardObject
{
    [Scene] public Emitter[] CardBase = [], Particle = [];
    /// <summary>By player.</summary>
    [Scene] public Color[] CardBaseColor = [], ParticleColor = [];

    public override void Setup(ModelFight model, CardNodes? target)
    {
        base.Setup(model, target);
        if (target?.IsDrawn != true) return;
        GameHelper.SetParentAndResetSRT(Transform, target.Transform);
        Transform.LocalAngles = new(0, 0, target.DeformRotationZ);
        if (WillUseSetuppers) return;
        Tint(CardBase, CardBaseColor, target.PlayerIndex);
        Tint(Particle, ParticleColor, target.PlayerIndex);
    }

    private static void Tint(Emitter[] emitters, Color[] colors, int player)
    {
        if (player < colors.Length) foreach (var emitter in emitters) emitter.StartColor = colors[player];
    }
}
