namespace Client.Scenes.Fight;

// Motions of what players suffer and pay: damage and soul.

/// <summary>Slides into its place in the damage row from the side.</summary>
public sealed class CardTweenSendToDamage : CardTweener
{
    /// <summary>The damage slot.</summary>
    public int LocatorIndex;
    public bool FaceDown, IsLibrary;

    protected override IEnumerator Move()
    {
        To3D();
        Sound("card_move");
        var place = Board.DamageZone.LocatorAt(LocatorIndex);
        if (place == null) yield break;
        if (IsLibrary) Transform.Position += Vector3.UnitY * Board.Library.GetHeightFromTop(0);
        yield return Phase(0.2f, Fly(Towards(Transform.Position, place.Position, 1), InCircXYZ) + TurnTo(new(90, 0, 0)) + Fade(0, Ease.InCirc) + Swell(1, Ease.Linear) + TiltTo(90 * Side, Ease.Linear));

        Settle(place);
        (Card.Tilt, Card.Flip) = (90 * Side, FaceDown ? 1 : 0);
        Transform.LocalPosition = new(200 * Side, 0, 0);
        var from = Transform.LocalPosition;
        yield return Phase(0.3f, Fade(0, 1, Ease.OutQuint) + (t => Transform.LocalPosition = OutBackXYLerpZ(from, Vector3.Zero, t)));
        Sound("card_put");
    }
}

/// <summary>Sinks into the lead unit's circle.</summary>
public sealed class CardTweenSoulCharge : CardTweener
{
    protected override IEnumerator Move()
    {
        To3D();
        Sound("card_move");
        Card.SetRaycastTarget(false);
        var slot = SlotOf(CircleId.S);
        if (slot == null) yield break;
        yield return Phase(0.18f, Fly(slot.Position, OutCircXYZ) + Fade(0, Ease.InCirc) + Swell(1.5f, Ease.InCirc) + TurnTo(slot.Angles));
        Transform.SetParent(slot, keep: true);
    }
}

/// <summary>Bursts out of the lead unit's circle and falls onto the drop pile.</summary>
public sealed class CardTweenSoulBlast : CardTweenToPlace
{
    protected override bool ShowsCard => true;

    protected override void Begin()
    {
        var slot = SlotOf(CircleId.S);
        if (slot != null) Transform.Position = slot.Position;
    }

    protected override IEnumerator Move()
    {
        To3D();
        var (sin, cos) = MathF.SinCos(MathF.PI * ((Count == 1 ? 0.3f : Index / (Count - 1f) * 0.6f) + (Owner.IsOwner ? 1.2f : 2.2f)));
        var centre = Transform.Position + Vector3.UnitY * 0.01f;
        Transform.Position = centre + 0.1f * new Vector3(cos, 0, sin);
        Card.DeformScale = 1.5f;
        yield return Phase(0.3f, Fly(centre + Vector3.UnitY * 4 + 3.5f * new Vector3(cos, 0.2f * sin, sin), OutCircXYZ) + Fade(0.6f, 1, Ease.OutCirc) + Swell(1, Ease.InOutSine));
        // Long enough to see which card pays.
        yield return Pause(0.3f / Card.TimeScale);
        yield return Phase(0.2f, Fade(0, Ease.InCirc) + Swell(0.7f, Ease.InOutSine) + Spin(new(-60 * sin, 0, 180 * cos), InCircXYZ));

        if (Count > 1) yield return Pause(Index * 0.08f);
        var turned = Transform.LocalAngles;
        Settle(Board.DropZone.Locator!);
        Transform.LocalAngles = turned;
        Transform.Position = DropTop + Vector3.UnitY * 3;
        Card.DeformScale = 1;
        if (Index + 1 != Count) Card.Tilt = Chance.Show.Float(-15, 15);
        yield return Phase(0.2f, Fly(DropTop, OutCircXYZ) + Fade(0.2f, 1, Ease.OutCirc) + Spin(Vector3.Zero, OutCircXYZ));
        Sound("card_put");
    }

    /// <summary>Each angle by itself, even if it is the long way round.</summary>
    private Action<float> Spin(Vector3 to, Path path)
    {
        var from = Transform.LocalAngles;
        return t => Transform.LocalAngles = path(from, to, t);
    }
}

/// <summary>Damage cards rise together, turn over and go back to their places.</summary>
public sealed class CardTweenCounterCorB : CardTweenToPlace
{
    private const float BetweenRows = 4.75f;

    public ModelFight? Model;

    protected override bool ShowsCard => true;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        Model = null;
    }

    protected override IEnumerator Move()
    {
        var place = Board.DamageZone.LocatorAt(Owner.DamagedUnits.IndexOf(Unit!));
        var home = Transform.Position;
        To3D();
        var up = new Vector3(Math.Clamp(home.X, -1, 1) * (3 - FightDefines.CardSize.X * 0.7f * Index * 0.01f), 1.2f, Math.Clamp(home.Z, -1, 1) * BetweenRows);
        var isBlast = Unit!.IsFaceDown;
        var swollen = Card.DeformScale * 1.25f;
        Sound("card_move");
        Card.Drag();
        yield return Phase(0.12f, Fly(up, OutCircXYZ) + Swell(swollen, Ease.OutCirc) + Fade(0.6f, 1, Ease.OutCirc));

        var (all, own) = (Count * 0.1f, 0.1f * Index);
        yield return Pause(own / Owner.TimeScale);
        yield return Pause(0.1f / Owner.TimeScale);
        Glint(isBlast, swollen);
        Sound("card_turn");
        yield return Phase(0.4f, FlipTo(isBlast ? 1 : 0, Ease.InOutCirc) + (t => Transform.Position = up + Vector3.UnitY * (t < 0.5f ? 1.5f * t : 0)));
        yield return Pause(all - own);
        yield return Pause(0.1f / Card.TimeScale);

        Sound("card_move");
        Card.Drop();
        yield return Phase(0.08f, Fly(home, OutCircXYZ) + Swell(1, Ease.OutCirc) + Fade(0.8f, 0.6f, Ease.OutCirc));
        if (place != null) Transform.SetParent(place, keep: true);
        Card.SetCanvasAlpha(1);
    }

    private void Glint(bool isBlast, float swollen)
    {
        var glint = Model == null ? null : VFXHelper.FireGlint(Model, isBlast ? "counter_blast" : "counter_charge", 0.1f);
        if (glint == null) return;
        GameHelper.SetParentAndResetSRT(glint.Transform, Card.GetDeformRectTransform());
        (glint.Transform.LocalAngles, glint.Transform.LocalScale) = (new(isBlast ? 90 : -90, 0, 0), new(100 * swollen));
    }
}
