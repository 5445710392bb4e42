using Client.Scripts;

namespace Client.Scenes.Fight;

/// <summary>Something that fades along with its screen.</summary>
public interface ICanvasAlphaSyncer
{
    void SetCanvasAlpha(float value);
    float GetCanvasAlpha();
}

/// <summary>
/// A card that is shown somewhere. It knows its unit and its place, and plays its motions one after another.
/// Made with a plain <c>new</c> it has no picture, but everything else works, so whole fights can run without a screen.
/// </summary>
public sealed partial class CardNodes : TaskNode, ICanvasAlphaSyncer
{
    public UnitContext? Unit { get; private set; }
    public PlayerContext? Player { get; private set; }
    public ZoneId ZoneId { get; set; }
    public CircleId CircleId { get; set; }
    /// <summary>Shown by the camera of the screens, not by the board's.</summary>
    public bool Is2DUI { get; private set; } = true;
    public bool Is3DUI => !Is2DUI;
    /// <summary>The card has a picture.</summary>
    public bool IsDrawn => Object != null;

    public bool Selectable { get; set; } = true;
    public bool Activatable { get; private set; }
    public bool Selected { get; private set; }
    public bool Dragging { get; set; }
    /// <summary>Shown large, as when drawn or checked: nothing may cover it.</summary>
    public bool Revealed { get; set; }

    public int PlayerIndex => Player?.Index ?? -1;
    public bool IsOwners => PlayerIndex == 0;
    public bool IsTurnCard => Player?.IsTurnFighter == true;
    public bool IsManualOperation => Player?.IsManualOperation == true;
    public bool ContainsHands => Player?.ContainsHands(this) == true;
    public bool IsMovable => Unit?.IsMovable == true;
    public bool OnCircle => CircleId != CircleId.None;
    public bool IsSpearhead => FightUtil.IsSpearheadCircle(CircleId);
    public bool IsRearguard => FightUtil.IsRearguardCircle(CircleId);
    public bool IsRearCenter => CircleId == CircleId.R3;
    public bool IsCenterColumn => IsSpearhead || IsRearCenter;
    public bool IsFrontPlaced => FightUtil.IsFrontCircle(CircleId);
    public bool IsRearPlaced => FightUtil.IsRearCircle(CircleId);

    public void Setup(UnitContext unit, Texture? picture = null, Texture? sleeve = null, Material? material = null, CardRarePreset[]? presets = null)
    {
        GameHelper.SetActive(Object, false);
        StopAllTweeners();
        (Unit, Player, ZoneId, CircleId) = (unit, unit.Player, unit.ZoneId, unit.CircleId);
        (UseTotalPower, Selectable, Activatable, Selected) = (false, true, false, false);
        Killed = false;
        if (!IsDrawn) return;
        SetRaycastTarget(true);
        GlowOff();
        SetToneDown(false);
        Dress(picture, sleeve, material, presets ?? []);
        Fsm.Init(SqStateHand);
    }

    public void Reset()
    {
        StopAllTweeners();
        (Unit, Player, ZoneId, CircleId, Form) = (null, null, ZoneId.None, CircleId.None, CardForm.Complete);
        (Dragging, Revealed, UseTotalPower, Selectable, Activatable, Selected) = (false, false, false, false, false, false);
        ResetDeform();
        if (!IsDrawn) return;
        Undress();
        SetRaycastTarget(false);
        SetCanvasAlpha(1);
        SetLight(1);
        GlowOff();
        SetToneDown(false);
        (Transform.AnchorMin, Transform.AnchorMax) = (new(0.5f), new(0.5f));
        (Transform.AnchoredPosition, Transform.LocalScale, Transform.LocalAngles) = (Vector3.Zero, Vector3.One, Vector3.Zero);
        ResetSortingOrder();
        SetLayer(Is2DUI ? GameHelper.UILayer : GameHelper.DefaultLayer);
    }

    /// <param name="layerNo">The drawing layer; a negative one means that of screens.</param>
    public void SetAs2D(int layerNo)
    {
        if (Is2DUI) return;
        Is2DUI = true;
        SetLight(1);
        SetLayer(layerNo < 0 ? GameHelper.UILayer : layerNo);
    }

    public void SetAs3D()
    {
        if (Is3DUI) return;
        Is2DUI = false;
        SetLayer(GameHelper.DefaultLayer);
    }

    public void SetLayer(int layerNo)
    {
        if (IsDrawn) GameHelper.SetLayerToAllGameObjects(Object, layerNo);
    }

    public void SetZone(ZoneId zoneId) => ZoneId = zoneId;
    public void SetCircle(CircleId circleId) => CircleId = circleId;

    public void Select() => Selected = true;
    public void Deselect() => Selected = false;
    public void ToggleSelect() => Selected = !Selected;
    public void Drag() => SetDragging(true);
    public void Drop() => SetDragging(false);
    public void SetSelectable(bool value) => Selectable = value;
}
