using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>Fingers on the room.</summary>
public sealed partial class LayerMyRoomTop
{
    private const float WheelStep = 0.4f;
    private int _prevGestureCount;
    /// <summary>The distance from the finger to the piece, which stays the same, so that nothing hides the piece and nothing jumps.</summary>
    private Vector3 _grip;

    private bool IsPointerOverUI => Gestures.ContainsKey(0) && RaycastAll(TouchCurrentPos).Count > 0;

    /// <summary>The thing under the finger; none in other players' rooms.</summary>
    private FieldObject? TouchedObject()
    {
        if (!Gestures.ContainsKey(0) || _icons!.IsVisitMode || IsPointerOverUI) return null;
        var hits = Model!.Cast(TouchCurrentPos);
        return hits.Count == 0 ? null : Model.FindTouchedFieldObject(hits[0]);
    }

    private bool IsTouched(FieldObject? thing)
    {
        if (thing is null or Room || !Gestures.ContainsKey(0) || IsPointerOverUI) return false;
        foreach (var hit in Model!.Cast(TouchCurrentPos))
            if (hit.Shape == thing.Collider) return true;
        return false;
    }

    private void Touch(StateStack s)
    {
        CaptureGesture();
        Wheel();
        if (TouchDispatcher.BackButtonTouched) _icons!.OpenTopGroup();
        if (GestureMode != GestureMode.None && !CheckEditObject(s)) OperateView();
    }

    private void Wheel()
    {
        if (Input.Wheel.Y != 0) _view!.UpdateFov(-Input.Wheel.Y * WheelStep);
    }

    /// <summary>Whether the finger takes something.</summary>
    private bool CheckEditObject(StateStack s)
    {
        if (_talk!.IsTargetTalking)
        {
            if (Gestures.Count == 1 && GestureMode == GestureMode.Tap) _talk.SkipTalk();
            return false;
        }

        if (Gestures.Count != 1 || GestureMode is not (GestureMode.Began or GestureMode.Tap or GestureMode.LongTap)) return false;
        var thing = TouchedObject();
        if (GestureMode == GestureMode.Began)
        {
            if (thing is not Character figure) return false;
            s.Push(CoEditCharacter(figure));
            return true;
        }

        if (thing is null or Character)
        {
            if (GestureMode == GestureMode.Tap && !IsPointerOverUI) _icons!.OpenTopGroup();
            return false;
        }

        // A finger that rests first takes the thing along at once. One that pulls without waiting looks around, even on a full floor.
        var isPulled = GestureMode == GestureMode.LongTap;
        SelectObject(thing, isPulled);
        s.Push(CoEdit(s, isPulled));
        return true;
    }

    private void OperateView()
    {
        if (_talk!.IsTargetTalking) return;
        var (a, b) = (Gestures.GetValueOrDefault(0), Gestures.GetValueOrDefault(1));
        if (a?.Mode == GestureMode.Began || b?.Mode == GestureMode.Began || Gestures.Count != _prevGestureCount) _view!.ResetPrev(TouchCurrentPos);
        _prevGestureCount = Gestures.Count;
        if (Gestures.Count == 1 && a?.Mode == GestureMode.Drag) _view!.UpdateView(TouchCurrentPos);
        if (Gestures.Count == 2 && a?.Mode is GestureMode.Drag or GestureMode.Press && b?.Mode is GestureMode.Drag or GestureMode.Press)
            _view!.UpdateFov(Flat(a.TargetP1), Flat(b.TargetP1));
    }

    /// <summary>The finger came down on the piece: from then on they keep their distance.</summary>
    private void Grip()
    {
        var thing = Model!.SelectedObj;
        _grip = thing == null || Gestures.GetValueOrDefault(0) is not { } finger || Under(thing, Flat(finger.P0)) is not { } hit
            ? default
            : thing.Transform.Position - hit.Point;
        if (thing is OnWall) _grip = _grip with { Y = _grip.Y + thing.Size.Y * PlacementInfo.HalfSizeParBlock };
        else _grip.Y = 0;
    }

    private void OperateObject()
    {
        var thing = Model!.SelectedObj;
        if (thing == null || _talk!.IsTargetTalking || Gestures.Count != 1) return;
        if (GestureMode != GestureMode.Drag && !(thing is Character && GestureMode is GestureMode.Press or GestureMode.LongTap)) return;
        if (Under(thing, TouchCurrentPos) is not { } hit) return;
        var (before, wall) = (thing.RootBlockIndex, thing.Direction);
        Model.UpdateSelectedPlacement(hit with { Point = hit.Point + _grip });
        if (thing.RootBlockIndex != before && thing is not Character) Play("move_furniture_myroom");
        // Round the corner the old distance means nothing.
        if (thing is OnWall && thing.Direction != wall) _grip = new(0, _grip.Y, 0);
        _view!.AdjustViewFromSelectedPos(Model.SelectedObjScreenPosition);
    }

    /// <summary>The floor, or the wall, under a finger; the plane continues beyond its edge, so that a piece slides along.</summary>
    private SurfaceHit? Under(FieldObject thing, Vector2 pixel)
    {
        var (camera, room) = (Model!.MainCamera, Model.ObjManager.Room?.Collider);
        if (camera == null || room == null) return null;
        var onWall = thing is OnWall;
        if (onWall && Model.TouchedRoom(pixel) is { Normal.Y: < 0.1f } wall) return wall;
        var normal = onWall ? Vector3.Transform(Vector3.UnitZ, thing.Transform.Rotation) : Vector3.UnitY;
        var (from, way) = camera.Ray(pixel);
        var slope = Vector3.Dot(way, normal);
        if (slope > -0.05f) return null;
        var edge = onWall ? -(PlacementInfo.BlockXZMax + 1) * PlacementInfo.HalfSizeParBlock : 0;
        var distance = (edge - Vector3.Dot(from, normal)) / slope;
        return new(room, from + way * distance, normal, distance);
    }

    private static Vector2 Flat(Vector3 v) => new(v.X, v.Y);
}
