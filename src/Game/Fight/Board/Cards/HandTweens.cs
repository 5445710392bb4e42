namespace Client.Scenes.Fight;

// Motions into hands and within them.

/// <summary>Comes off the deck, is shown large in the middle and goes into the hand, or past a full one onto the drop pile.</summary>
public sealed class CardTweenDraw : CardTweenToPlace
{
    public int DrawCount = 1;
    public bool ShouldOpen;
    /// <summary>The hand is full: the card goes to the drop zone.</summary>
    public bool IsHandOver;
    /// <summary>Called when a card of the highest rarity turns face up.</summary>
    public Action? CbDrawRRR;
    public float HubScale = 1.95f;

    protected override bool ShowsCard => true;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        (ShouldOpen, IsHandOver, CbDrawRRR) = (unit?.Player?.ShouldOpenHand ?? false, false, null);
    }

    public void Setup(UnitContext unit, int index, int count)
    {
        Setup(unit);
        (Index, Count) = (index, count);
    }

    protected override void Begin()
    {
        To3D();
        if (Card.ZoneId == ZoneId.Library && !Owner.ContainsDisplaying(Card)) Owner.PutCardAsTopOfLibrary(Card);
    }

    protected override IEnumerator Move()
    {
        var isOpen = ShouldOpen || IsHandOver;
        var drawn = Math.Max(1, DrawCount);
        var middle = TargetToWorldPoint(WorldToTargetPoint(Board.Root2D!.Position, Camera2D), Camera3D, HubScale);
        Sound("card_draw");
        yield return Phase(0.12f, Fly(middle, OutCircXYZ) + TurnTo(Camera3D.Transform.Angles - Camera2D.Transform.Angles));

        To2D();
        Transform.LocalScale = Vector3.One;
        (Card.DeformScale, Card.Revealed) = (HubScale, true);
        if (isOpen)
        {
            Sound("card_turn");
            yield return Phase(0.12f, FlipTo(0, Ease.InBack));
            if (Unit!.Rarity == 4) CbDrawRRR?.Invoke();
            yield return Pause(MathF.Max(0.08f, 0.22f / drawn) / Card.TimeScale);
        }
        else
        {
            yield return Pause(0.08f / Card.TimeScale);
        }

        yield return IsHandOver ? CoPastHand(drawn) : CoIntoHand();
        Card.Revealed = false;
    }

    private IEnumerator CoIntoHand()
    {
        var place = Owner.GetHandsPositionAt(Index, Count);
        Card.Tilt = 0;
        Sound("card_move");
        yield return Phase(0.1f, Glide(place.position, OutCircXYZ) + ScaleTo(place.scale, Vector3.Lerp) + Swell(1, Ease.Linear) + TiltTo(place.angle.Z, Ease.InCirc));
    }

    private IEnumerator CoPastHand(int dropped)
    {
        Sound("card_drop");
        Card.SetGlayscale(true);
        yield return Phase(MathF.Max(0.18f, 0.35f / dropped), Fade(0, Ease.InCirc) + Swell(Card.DeformScale * 1.2f, Ease.InCirc));
        Card.SetGlayscale(false);
        To3D();
        Straighten();
        Transform.Position = DropTop + Vector3.UnitY * 1.5f;
        yield return Phase(0.08f, Fly(DropTop, InCircXYZ) + Fade(0, 1, Ease.Linear) + TurnTo(Board.DropZone.Locator!.Angles));
    }
}

/// <summary>From the deck straight into a hand.</summary>
public sealed class CardTweenDeal : CardTweenToPlace
{
    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        if (unit == null || Card == null) return;
        To3D();
        Transform.Position = LibraryTop;
        LieDown();
    }

    public void Setup(UnitContext unit, int index, int count)
    {
        Setup(unit);
        (Index, Count) = (index, count);
    }

    protected override void Begin() => LieDown();

    protected override IEnumerator Move()
    {
        To2D();
        Transform.Angles = Facing(Camera3D) with { X = 0 };
        var place = Owner.GetHandsPositionAt(Index, Count);
        var from = Transform.AnchoredPosition;
        var far = MathF.Pow(Vector3.Distance(from, place.position) / 500, 2);
        Sound("card_draw");
        var open = Owner.ShouldOpenHand;
        if (open) Sound("card_turn");
        yield return Phase(float.Lerp(0.14f, 0.2f, Math.Clamp(far, 0, 1)),
            (t => Transform.AnchoredPosition = new(Ease1(Ease.OutQuint, from.X, place.position.X, t), Ease1(Ease.OutSine, from.Y, place.position.Y, t), 0))
            + ScaleTo(place.scale, OutCircXYZ) + TiltTo(place.angle.Z, Ease.Linear) + FlipTo(open ? 0 : 1, Ease.Linear) + Fade(0.45f, 1, Ease.InCirc));
    }

    private void LieDown()
    {
        Transform.Angles = Facing(Camera3D) with { X = 90 };
        (Card.Flip, Card.Tilt) = (1, 0);
    }
}

/// <summary>Moves to its place after the hand has changed.</summary>
public sealed class CardTweenHand : CardTweenToPlace
{
    private Vector3 _from, _scale;
    private float _swollen, _tilt;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        Duration = 1 / 6f;
    }

    protected override void Begin() => (_from, _scale, _swollen, _tilt) = (Transform.AnchoredPosition, Transform.LocalScale, Card.DeformScale, Card.Tilt);

    protected override IEnumerator Move()
    {
        var place = Owner.GetHandsPositionAt(Index, Count);
        // A card that is being dragged stays with the finger.
        if (Card.Dragging) yield break;
        Transform.Angles = Facing(Camera2D);
        var to = place.position with { Z = 0 };
        if (_from with { Z = 0 } == to && _scale == place.scale && _swollen == 1 && _tilt == place.angle.Z) yield break;
        if (Delay == 0 || Count == 1) Sound("card_move");
        yield return Phase(Duration > 0 ? Duration : 1 / 6f, t =>
        {
            if (Card.Dragging) return;
            Transform.AnchoredPosition = Vector3.Lerp(_from with { Z = 0 }, to, t);
            Transform.LocalScale = Vector3.Lerp(_scale, place.scale, t);
            (Card.Tilt, Card.DeformScale) = (float.Lerp(_tilt, place.angle.Z, t), float.Lerp(_swollen, 1, t));
        });
    }
}
