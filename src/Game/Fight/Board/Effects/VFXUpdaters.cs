namespace Client.Scenes.Fight;

/// <summary>Something that an effect also does in each of its frames.</summary>
public abstract class VFXUpdaterBase : Component
{
    public VFXObjectBase? VFXObject { get; private set; }
    public void Setup(VFXObjectBase effect) => VFXObject = effect;
    public virtual int OnUpdate(float dt) => 0;
}

/// <summary>Carries something from one card to the other, tip first, in a curve over the board. The timeline sets how far it has got.</summary>
public sealed class FlightUpdater : VFXUpdaterBase
{
    [Scene] public Transform? From, To, Flyer;
    [Scene] public float Way, Height = 1;

    public override int OnUpdate(float dt)
    {
        if (From == null || To == null || Flyer == null) return 0;
        var (from, to) = (From.Position, To.Position);
        var place = Vector3.Lerp(from, to, Way);
        Flyer.Angles = new(0, MathF.Atan2(to.X - from.X, to.Z - from.Z) * 180 / MathF.PI, 0);
        Flyer.Position = place with { Y = place.Y + Height * MathF.Sin(Math.Clamp(Way, 0, 1) * MathF.PI) };
        return 0;
    }
}

/// <summary>Fades cards with the effect's timeline.</summary>
public sealed class CardAlphaUpdater : VFXUpdaterBase
{
    [Scene] public float Alpha = 1;
    [Scene] public bool IsChangeSource;
    [Scene] public bool IsChangeTargets = true;

    public override int OnUpdate(float dt)
    {
        if (VFXObject == null) return 0;
        if (IsChangeSource) VFXObject.SourceCard?.SetCanvasAlpha(Alpha);
        if (IsChangeTargets) foreach (var card in VFXObject.TargetCards) card?.SetCanvasAlpha(Alpha);
        return 0;
    }
}
