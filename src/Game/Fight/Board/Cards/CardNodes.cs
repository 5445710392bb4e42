namespace Client.Scenes.Fight;

public enum CardGlowType
{
    Yellow = 0, SkyBlue = 1, DodgerBlue = 2, Ability = 0, Normal = 1, Mulligan = 2,
}

/// <summary>
/// A card that is shown somewhere. It knows which unit it shows and where it lies, and plays its motions one after the other.
/// </summary>
public sealed partial class CardNodes : TaskNode
{
    public UnitContext? Unit { get; private set; }
    public PlayerContext? Player { get; private set; }
    public ZoneId ZoneId { get; set; }
    public CircleId CircleId { get; set; }
    public CardForm Form { get; private set; }
    public bool Is2DUI { get; private set; } = true;
    public bool Is3DUI => !Is2DUI;

    public bool Selectable { get; set; } = true;
    public bool Activatable { get; private set; }
    public bool Selected { get; private set; }
    public float DeformScale = 1;
    /// <summary>Degrees: 0 standing, -90 rested.</summary>
    public float Tilt;
    /// <summary>0 shows the face, 1 and -1 the back.</summary>
    public float Flip { get; set => field = Math.Clamp(value, -1, 1); }
    public bool Flipped => Math.Abs(Flip) > 0.5f;
    public float DeformRotationZ { get => Tilt; set => Tilt = value; }
    public float TimeScale => Player?.TimeScale ?? 1;

    public bool OnCircle => CircleId != CircleId.None;

    public void Setup(UnitContext unit)
    {
        Reset();
        (Unit, Player, ZoneId, CircleId) = (unit, unit.Player, unit.ZoneId, unit.CircleId);
        Killed = false;
    }

    public void Reset()
    {
        StopAllTweeners();
        (Unit, Player, ZoneId, CircleId, Form) = (null, null, ZoneId.None, CircleId.None, CardForm.Complete);
        (Selectable, Activatable, Selected, DeformScale, Tilt, Flip) = (true, false, false, 1, 0, 0);
    }

    public void Apply() => NotBuilt.Answer();

    public void SetForm(CardForm form, bool apply)
    {
        Form = form;
        if (apply) Apply();
    }

    public void SetZone(ZoneId zoneId) => ZoneId = zoneId;
    public void SetCircle(CircleId circleId) => CircleId = circleId;
    public void SetAs2D(int layerNo) => Is2DUI = true;
    public void SetAs3D() => Is2DUI = false;

    public void Select() => Selected = true;
    public void Deselect() => Selected = false;
    public void SetSelectable(bool value) => Selectable = value;
    public void SetActivatable(bool value) => Activatable = value;

    /// <summary>Has it an ability that its owner may use now?</summary>
    public void SetActivatable(FightContext context)
    {
        if (UnitContext.IsValid(Unit)) SetActivatable(Unit.IsOwnerUnit && context.TurnProgress == TurnProgressId.MainPhase_Playable && !context.InInvokeAbility && context.AbilityManager?.HasActivatableAbility(Unit) == true);
    }

    public void GlowOn(CardGlowType type) => NotBuilt.Answer();
    public void GlowOff() => NotBuilt.Answer();
    public void SetToneDown(bool value) => NotBuilt.Answer();
    public void SetCanvasAlpha(float value) => NotBuilt.Answer();
    public void SetRaycastTarget(bool value) => NotBuilt.Answer();
    public void ResetSortingOrder() => NotBuilt.Answer();
}
