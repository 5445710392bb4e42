namespace Client.Scenes.Fight;

// Motions of cards that are shown to the players.

/// <summary>Into the row of cards that an ability reveals. The last one turns over for all to see.</summary>
public sealed class CardTweenDisplay : CardTweenToPlace
{
    public bool ShouldOpen;

    protected override bool ShowsCard => true;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        Duration = 0.5f;
    }

    public void Setup(UnitContext unit, int index, int count, bool shouldOpen)
    {
        Setup(unit);
        (Index, Count, ShouldOpen) = (index, count, shouldOpen);
    }

    protected override void Begin()
    {
        Card.Flip = 1;
        if (Card.Is2DUI) To3D();
    }

    protected override IEnumerator Move()
    {
        Sound("card_move");
        if (IsHurried && ShouldOpen) Card.Flip = 0;
        var first = Owner.GetDisplayPositionAt(0, Count);
        var up = TargetToWorldPoint(first.position with { Z = 0 }, Camera3D, 1);
        yield return Phase(0.18f, Fly(up, OutCircXYZ) + Swell(first.scale.X, Ease.OutCirc) + TurnTo(Facing(Camera3D)) + TiltTo(0, Ease.InCirc));

        Sound("card_move");
        To2D();
        Transform.Angles = Facing(Camera3D) with { X = 0 };
        var place = Owner.GetDisplayPositionAt(Index, Count);
        var (flip, isLast) = (ShouldOpen ? 0 : 1, Index + 1 == Count);
        if (!isLast) Card.Flip = flip;
        ToFront();
        yield return Phase(Math.Clamp(Duration * Index / Count, 0.01f, Duration), Swell(1, Ease.Linear) + Glide(place.position, OutSineXYAndLeapZ) + ScaleTo(place.scale, Vector3.Lerp));
        if (isLast) yield return Phase(0.05f, FlipTo(flip, Ease.InCirc));
        ToFront();
    }

    private void ToFront() => Transform.Index = int.MaxValue;
}

/// <summary>Straight across the screen.</summary>
public sealed class CardTweenMoveTo : CardTweener
{
    /// <summary>Where the card is when the motion is added.</summary>
    public Vector2 P0;
    public Vector2 P1;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        Duration = 0.2f;
        if (unit != null && Card != null) P0 = new(Transform.AnchoredPosition.X, Transform.AnchoredPosition.Y);
    }

    protected override IEnumerator Move()
    {
        Sound("card_move");
        yield return Phase(Duration, t => Transform.AnchoredPosition = new(LerpMoveTo(P0, P1, t), Transform.AnchoredPosition.Z));
    }
}

/// <summary>Lifted to the middle of its owner's mat.</summary>
public sealed class CardTweenMoveToHub : CardTweener
{
    public bool DoPublish;

    protected override bool ShowsCard => true;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        (Duration, DoPublish) = (0.12f, false);
    }

    protected override IEnumerator Move()
    {
        To3D();
        Sound("card_move");
        var hub = Board.Playmat!.Transform.Position + Vector3.UnitY * (FightDefines.CardSize.Y * 1.3f * 0.01f * 0.5f);
        yield return Phase(Duration, Fly(hub, OutCircXYZ) + ScaleTo(Vector3.One, OutCircXYZ) + Swell(1.3f, Ease.OutCirc) + TurnTo(Facing(Camera2D) + new Vector3(90, 0, 0)) + TiltTo(0, Ease.InCirc));
        if (!DoPublish) yield break;
        yield return Phase(0.15f, FlipTo(0, Ease.InBack));
        yield return Pause(0.12f / Card.TimeScale);
    }
}

public sealed class CardTweenFlip : CardTweener
{
    public bool ShouldOpen;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        (Duration, ShouldOpen) = (0.2f, true);
    }

    protected override IEnumerator Move()
    {
        var flip = ShouldOpen ? 0 : 1;
        if (MathF.Abs(Card.Flip - flip) < 1e-4f) yield break;
        Sound("card_turn");
        // At constant speed: a card that is already half turned takes half the time.
        while (Card.Flip != flip)
        {
            var step = Duration > 0 ? Dt / Duration : 1;
            Card.Flip = Card.Flip < flip ? MathF.Min(flip, Card.Flip + step) : MathF.Max(flip, Card.Flip - step);
            yield return null;
        }
    }
}
