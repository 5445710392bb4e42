namespace Client.Scenes.Fight;

// Motions of cards that stay where they are.

public sealed class CardTweenRest : CardTweener
{
    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        Duration = 0.24f;
    }

    protected override IEnumerator Move()
    {
        Sound("card_stand");
        yield return Phase(Duration, TiltTo(-90, Ease.InOutBack));
    }
}

public sealed class CardTweenStand : CardTweener
{
    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        Duration = 0.2f;
    }

    protected override IEnumerator Move()
    {
        Sound("card_stand");
        yield return Phase(Duration, TiltTo(0, Ease.Linear));
    }
}

/// <summary>Picked up, and pulsing until it is stopped.</summary>
public sealed class CardTweenRising : CardTweener
{
    protected override IEnumerator Move()
    {
        Sound("card_turn");
        for (var beat = 0f; ; beat = (beat + 1.25f * Dt) % 2)
        {
            Card.DeformScale = Ease1(Ease.InOutSine, 1, 1.08f, beat > 1 ? 2 - beat : beat);
            yield return null;
        }
    }
}

/// <summary>Rises from its circle towards the hand.</summary>
public sealed class CardTweenCircleRiseUp : CardTweener
{
    protected override IEnumerator Move()
    {
        Card.Tilt = 0;
        To2D();
        Card.SetForm(CardForm.Complete, apply: true);
        Transform.LocalScale = Vector3.One;
        yield return Phase(0.25f, ScaleTo(Owner.GetHandsPositionAt(0, 1).scale, InCircXYZ) + Fade(0.8f, 1, Ease.InCirc));
    }
}

/// <summary>The first lead unit shows its face.</summary>
public sealed class CardTweenTurnOver : CardTweener
{
    protected override IEnumerator Move()
    {
        Sound("card_move");
        var flip = Unit!.IsFaceDown ? 1 : 0;
        if (Card.Flip == flip) yield break;
        yield return Phase(1 / 12f, Fly(Transform.Position with { Y = 1 }, Vector3.Lerp));
        Sound("card_turn");
        yield return Phase(0.125f, FlipTo(flip, Ease.Linear));
        Sound("card_move");
        yield return Phase(1 / 12f, Fly(Transform.Position with { Y = 0 }, Vector3.Lerp));
    }
}

/// <summary>Trembles, less and less, in real time whatever the fight's speed.</summary>
public sealed class CardTweenShake : CardTweener
{
    /// <summary>Pixels.</summary>
    public Vector3 Limit;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        (Duration, Limit) = (0.35f, new(50, 80, 0));
    }

    protected override IEnumerator Move()
    {
        static float Near(float limit) => limit == 0 ? 0 : Chance.Show.Float(-limit, limit);
        yield return Phase(Duration * Card.TimeScale, t =>
        {
            var limit = Limit * (1 - t);
            Transform.LocalPosition = new(Near(limit.X), Near(limit.Y), Near(limit.Z));
        });
    }
}

/// <summary>A blow lands: the card is thrown back from the attacker, crumpled, and springs back.</summary>
public sealed class CardTweenDent : CardTweener
{
    private const float HitSeconds = 0.05f, HoldSeconds = 0.1f, ReturnSeconds = 0.4f, Length = 46, Lean = 24;

    /// <summary>Where the blow came from.</summary>
    public Vector3 From;

    protected override IEnumerator Move()
    {
        var away = Card.Transform.Position - From;
        var way = away.X == 0 && away.Z == 0 ? Vector3.Zero : Vector3.Normalize(new(away.X, away.Z, 0));
        Card.Crumple();
        yield return Phase(HitSeconds, t => Push(way, Tween.At(Ease.OutCubic, t)));
        yield return Phase(HoldSeconds, _ => Push(way, 1));
        yield return Phase(ReturnSeconds, t => Push(way, 1 - Tween.At(Ease.OutBack, t)));
    }

    private void Push(Vector3 way, float far) =>
        (Transform.LocalPosition, Transform.LocalAngles) = (way * Length * far, new(-way.Y * Lean * far, way.X * Lean * far, way.X * 8 * far));
}
