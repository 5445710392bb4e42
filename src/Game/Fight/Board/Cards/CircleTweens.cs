namespace Client.Scenes.Fight;

// Motions onto circles and between them.

/// <summary>Swings over its circle, loses its frame and is laid down.</summary>
public sealed class CardTweenCall : CardTweener
{
    public ModelFight? Model;
    /// <summary>False if it comes from another circle.</summary>
    public bool ShouldChangeForm;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        (Model, ShouldChangeForm) = (null, true);
    }

    protected override IEnumerator Move()
    {
        var slot = Slot;
        if (slot == null) yield break;
        if (ShouldChangeForm) Card.SetForm(CardForm.Complete, apply: true);
        (Card.Flip, Card.Tilt) = (0, Unit!.IsResting ? -90 : 0);
        To3D();
        yield return null;

        var above = slot.Position + Vector3.UnitY * 1.5f;
        var way = above - Transform.Position;
        var far = Math.Clamp(0.125f * new Vector2(way.X, way.Z).Length(), 0, 1);
        yield return Phase(Ease1(Ease.OutCubic, 0.15f, 0.28f, far), Fly(above, OutBackXYLerpZ) + ScaleTo(slot.LocalScale, OutBackXYLerpZ) + Swell(1, Ease.InCirc) + TurnTo(slot.Angles, part: 0.5f));
        if (ShouldChangeForm) yield return CoReform(Card, Model);
        yield return Phase(0.12f, Fly(slot.Position, InCircXYZ) + TurnTo(slot.Angles));
        Sound("card_put");
        Settle(slot);
    }

    /// <summary>The frame falls away, the picture stays.</summary>
    internal static IEnumerator CoReform(CardNodes card, ModelFight? model)
    {
        card.SetForm(CardForm.Simple, apply: true);
        if (model?.Context.WillExecActing != true) yield break;
        var effect = VFXHelper.NewVFX<VFXCardObject>(model, "reform");
        if (effect != null)
        {
            effect.Setup(model, card);
            GameHelper.SetActive(effect, true);
        }

        yield return Pause(0.05f);
    }
}

/// <summary>Called by an ability: vanishes where it was and appears out of the air above its circle.</summary>
public sealed class CardTweenSuperiorCall : CardTweener
{
    public ModelFight? Model;

    protected override IEnumerator Move()
    {
        Card.SetForm(CardForm.Complete, apply: true);
        To3D();
        var slot = Slot;
        if (slot == null) yield break;
        var above = slot.Position + Vector3.UnitY * 1.5f;
        var way = Towards(Vector3.Zero, above - Transform.Position, 1);
        Sound("card_move");
        yield return Phase(0.18f, Fly(Transform.Position + way, InCircXYZ) + Fade(0, Ease.InCirc));

        (Card.Flip, Card.Tilt) = (0, Unit!.IsResting ? -90 : 0);
        Transform.Position = above - way;
        yield return Phase(0.28f, Fly(above, OutBackXYLerpZ) + ScaleTo(slot.LocalScale, OutBackXYLerpZ) + Swell(1, Ease.OutBack) + Fade(1, Ease.OutCirc) + TurnTo(slot.Angles, part: 0.5f));
        yield return CardTweenCall.CoReform(Card, Model);
        yield return Phase(0.12f, Fly(slot.Position, InCircXYZ) + TurnTo(slot.Angles));
        Settle(slot);
        Sound("card_put");
    }
}

/// <summary>Vanishes over its circle, an enemy's still face down: a picture will show its arrival.</summary>
public sealed class CardTweenAwait : CardTweener
{
    protected override IEnumerator Move()
    {
        var slot = Slot;
        if (slot == null) yield break;
        To3D();
        yield return null;

        yield return Phase(0.3f, Fly(slot.Position + Vector3.UnitY * 1.5f, OutBackXYLerpZ) + ScaleTo(slot.LocalScale, OutBackXYLerpZ) + Swell(1, Ease.InCirc) + Fade(0, Ease.InCirc) + TurnTo(slot.Angles));
        Card.SetForm(CardForm.Simple, apply: true);
        (Card.Flip, Card.Tilt) = (0, Unit!.IsResting ? -90 : 0);
        Settle(slot);
    }
}

/// <summary>From circle to circle, flat on the mat.</summary>
public sealed class CardTweenSlide : CardTweener
{
    protected override IEnumerator Move()
    {
        if (Card.Is2DUI) To3D();
        Sound("card_move");
        var slot = Slot;
        if (slot == null) yield break;
        Transform.SetParent(slot, keep: true);
        yield return Phase(0.3f, Fly(slot.Position, OutBackXYLerpZ) + TurnLocalTo(Transform.LocalAngles with { X = 0 }) + Fade(1, Ease.InOutCirc));
        Transform.LocalScale = Vector3.One;
        Card.SetForm(CardForm.Simple, apply: true);
    }
}

/// <summary>A short hop onto the unit's circle.</summary>
public sealed class CardTweenRide : CardTweener
{
    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        Duration = 0.2f;
    }

    protected override IEnumerator Move()
    {
        var slot = Slot;
        if (slot == null) yield break;
        (Card.Flip, Card.Tilt) = (0, Unit!.IsResting ? -90 : 0);
        To3D();
        Transform.SetParent(slot, keep: true);
        Transform.LocalScale = Vector3.One;
        var above = slot.Position + Vector3.UnitY * 1.2f;
        var far = Vector3.Distance(Transform.Position, above);
        if (far > 0.5f)
            yield return Phase(1 / float.Lerp(3.5f, 2, Math.Clamp(far / 200, 0, 1)), Fly(above, OutBackXYLerpZ) + Swell(1, Ease.InCirc) + TurnTo(slot.Angles));
        yield return Phase(Duration, Fly(slot.Position, Vector3.Lerp) + TurnTo(slot.Angles));
        Sound("card_put");
    }
}
