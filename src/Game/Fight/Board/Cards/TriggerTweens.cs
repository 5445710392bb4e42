namespace Client.Scenes.Fight;

// Motions of a card that is checked as a trigger.

/// <summary>Leaves the deck sideways and comes back large. Each kind turns it over in its own way.</summary>
public abstract class CardTweenReveal : CardTweener
{
    protected abstract float LeaveSeconds { get; }
    /// <summary>Fully visible on its owner's half of the screen, beside the lead unit's column.</summary>
    protected Vector3 InView => Owner.IsOwner ? new(126, -236, 0) : new(-126, 334, 0);
    protected float ViewTilt => Owner.IsOwner ? -10 : 10;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        if (unit == null || Card == null) return;
        Transform.Position = LibraryTop;
        Card.DeformScale = 1;
        LieDown();
    }

    protected override void Begin() => LieDown();

    protected override IEnumerator Move()
    {
        Sound("card_move");
        var height = WorldToTargetPoint(Transform.Position, Camera3D).Y;
        yield return Phase(LeaveSeconds, Fly(TargetToWorldPoint(new(Director.TargetScreenWidth * Side, height, 0), Camera3D, 1), Vector3.Lerp));
        To2D();
        Transform.Angles = Facing(Camera3D) with { X = 0 };
        Transform.LocalScale = Vector3.One;
        (Card.DeformScale, Card.Revealed) = (1.8f, true);
        yield return Reveal();
    }

    protected abstract IEnumerator Reveal();

    private void LieDown()
    {
        Transform.Angles = Facing(Camera3D) with { X = 90 };
        Card.Flip = 1;
    }
}

public sealed class CardTweenTakeTrigger : CardTweenReveal
{
    protected override float LeaveSeconds => 0.08f;

    protected override IEnumerator Reveal()
    {
        Card.Tilt = Owner.IsOwner ? 40 : -30;
        if (IsHurried) Card.Flip = 0;
        yield return Phase(0.2f, Glide(InView, OutCircXYZ) + TiltTo(ViewTilt, Ease.InOutCirc));
        yield return Pause(0.12f / Card.TimeScale);
        Sound("card_turn");
        yield return Phase(0.24f, FlipTo(0, Ease.InCirc));
    }
}

/// <summary>A trigger that may decide the fight: it turns so slowly that it hurts.</summary>
public sealed class CardTween6HitTakeTrigger : CardTweenReveal
{
    public bool IsHeal;

    protected override float LeaveSeconds => 1 / 7f;

    protected override IEnumerator Reveal()
    {
        Card.Tilt = ViewTilt;
        yield return Phase(0.4f, Glide(InView, OutCircXYZ));
        yield return Pause(0.15f / Card.TimeScale);
        yield return Phase(1.8f, FlipTo(0.9f, Ease.Linear));
        Sound("card_turn");
        yield return Phase(0.12f, FlipTo(0, Ease.Linear));
        yield return Pause(IsHeal ? 0.2f / Owner.TimeScale : 1);
    }
}

/// <summary>From the middle of the screen to the trigger zone.</summary>
public sealed class CardTweenMoveTrigger : CardTweener
{
    protected override IEnumerator Move()
    {
        Card.Revealed = false;
        var place = Board.TriggerZone.Locator;
        if (place == null) yield break;
        var at = WorldToTargetPoint(place.Position, Camera3D) with { Z = 0 };
        Transform.AnchoredPosition = Transform.AnchoredPosition with { Z = 0 };
        yield return Phase(0.1f, Glide(at, Vector3.Lerp) + Swell(1, Ease.Linear) + TiltTo(90 * Side, Ease.Linear));
        Sound("card_move");
        To3D();
        yield return Phase(0.1f, Fly(place.Position, OutCircXYZ) + TurnTo(place.Angles));
        Transform.SetParent(place, keep: true);
        Transform.LocalScale = Vector3.One;
    }
}
