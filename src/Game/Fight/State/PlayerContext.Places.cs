using Plinth.UI;

namespace Client.Scenes.Fight;

/// <summary>Where card objects lie on the board and on the screen. Nothing here changes the fight.</summary>
public sealed partial class PlayerContext
{
    public Camera? Camera3D => Model?.MainCamera;
    public Camera? Camera2D => Model?.UICamera;
    public CameraController? CameraControl => Model?.CameraControl;

    /// <summary>Puts a card where its unit's zone keeps it.</summary>
    public void SyncCardTransform(CardNodes? card)
    {
        if (!UnitContext.IsValid(card?.Unit)) return;
        var unit = card.Unit;
        switch (unit.ZoneId)
        {
            case ZoneId.Hand:
                LayFlat(card, GetHandsPositionAt(HandCards.IndexOf(card), HandCardCount), ShouldOpenHand && !unit.IsFaceDown);
                break;
            case ZoneId.Library when ContainsDisplaying(unit):
                LayFlat(card, GetDisplayPositionAt(DisplayingCards.IndexOf(card), DisplayingUnitCount), !IsCpu && IsOwner
                    || ShouldShowHand && DebugHelper.IsDebugBuild);
                break;
            case ZoneId.Library when card.ZoneId != ZoneId.Library:
                Model?.DelCard(card);
                break;
            default:
                PlaceOf(unit)?.SyncCardTransform(card);
                break;
        }
    }

    /// <summary>From the screen's camera to the board's: the card stays under the same pixel.</summary>
    public void SetCardTo3D(CardNodes card) => Carry(card, UIContext?.Root3D, Camera3D, card.Is3DUI, card.SetAs3D, () =>
    {
        var place = FightUtil.TargetToWorldPoint(FightUtil.WorldToTargetPoint(card.Transform.Position, Camera2D!, clamp: false), Camera3D!, card.DeformScale);
        card.DeformScale = 1;
        return place;
    });

    public void SetCardTo2D(CardNodes card) => Carry(card, UIContext?.Root2D, Camera2D, card.Is2DUI, () => card.SetAs2D(-1), () =>
        UIContext!.Root2D!.ToWorld(FightUtil.WorldToTargetPoint(card.Transform.Position, Camera3D!, clamp: false) with { Z = 0 }));

    /// <summary>Over the lead unit, where its soul comes out.</summary>
    public void PutCardOnSpearheadCircle(CardNodes card) => PutOver(card, GetCircleController(CircleId.S)?.CardSlot, CircleController.LeadScale);

    public void PutCardAsTopOfLibrary(CardNodes card)
    {
        PutOver(card, Library?.Transform, 1);
        card.Flip = 1;
        if (card.IsDrawn && Library != null) card.Transform.Position += Vector3.UnitY * Library.CurrentHeight;
    }

    public void PutCardToBindZone(CardNodes card)
    {
        SetCardTo3D(card);
        if (card.IsDrawn) card.Transform.AnchoredPosition = IsOwner ? new(-800, -250, 0) : new(800, 250, 0);
        (card.DeformScale, card.Tilt, card.Flip) = (1, 0, card.Unit?.BindedWithFaceDown == true ? 1 : 0);
    }

    public void PutCardToRemovalZone(CardNodes card) => RemovalZone?.SyncCardTransform(card);

    private ITransformSyncer? PlaceOf(UnitContext unit) => unit.ZoneId switch
    {
        ZoneId.Library => Library,
        ZoneId.Field => GetCircleController(unit.CircleId),
        ZoneId.Damage => DamageZone,
        ZoneId.Trigger => TriggerZone,
        ZoneId.Drop => DropZone,
        _ => null,
    };

    private void LayFlat(CardNodes card, SRT place, bool isOpen)
    {
        SetCardTo2D(card);
        if (card.IsDrawn)
            (card.Transform.AnchoredPosition, card.Transform.LocalScale, card.Transform.LocalAngles) = (place.position, place.scale, Vector3.Zero);
        (card.DeformScale, card.Tilt, card.Flip) = (1, place.angle.Z, isOpen ? 0 : 1);
    }

    /// <param name="card">Moves from one camera's view to the other's.</param>
    /// <param name="root">Its new parent.</param>
    /// <param name="camera">The one that it faces from now on.</param>
    /// <param name="isThere">The card is in this view already, and only needs the right parent.</param>
    /// <param name="turn">Informs the card.</param>
    /// <param name="toPlace">Where in the world the new camera sees what the old one saw.</param>
    private static void Carry(CardNodes card, Transform? root, Camera? camera, bool isThere, Action turn, Func<Vector3> toPlace)
    {
        turn();
        if (!card.IsDrawn || root == null) return;
        if (isThere || camera == null)
        {
            card.Transform.SetParent(root, keep: true);
            return;
        }

        var place = toPlace();
        card.Transform.SetParent(root, keep: true);
        (card.Transform.Position, card.Transform.Rotation) = (place, Turn.Towards(camera.Forward, Vector3.UnitY));
    }

    private void PutOver(CardNodes card, Transform? place, float scale)
    {
        if (!card.IsDrawn || place == null) return;
        card.Transform.Position = place.Position;
        card.Transform.SetParent(UIContext!.Root3D, keep: true);
        (card.Transform.LocalAngles, card.Transform.LocalScale) = (Vector3.Zero, new(scale, scale, 1));
    }
}
