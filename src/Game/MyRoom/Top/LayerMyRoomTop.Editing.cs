using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>A piece in the hand: from the room, from the warehouse, or from the shop to be tried.</summary>
public sealed partial class LayerMyRoomTop
{
    private enum Moved { Nothing, Piece, View }

    /// <summary>What moves with the finger.</summary>
    private Moved _moves;
    /// <summary>The view follows a thing that was let go near its edge.</summary>
    private bool _brings;

    /// <param name="thing">The thing to hold; null lets go of the held one.</param>
    /// <param name="isPulled">The view stays still until the finger lets go, or the thing would land elsewhere.</param>
    public void SelectObject(FieldObject? thing, bool isPulled = false)
    {
        Model!.SelectObject(thing);
        if (thing == null)
        {
            _view!.Approach(null);
            return;
        }

        Play("select_myroom");
        if (thing is not Room)
        {
            thing.SetPlacementPlane(_placementPlane);
            if (!isPulled) _view!.Approach(thing.Transform.Position);
        }
    }

    /// <summary>Takes a copy out of the warehouse. The next one unfolds beside the last.</summary>
    private bool BuildSelectedObjectFromArchive(StateStack s, FieldObject? last = null)
    {
        if (Model!.ResFromLayer.GetContent<PossessionContainer.Content>() is not { CanPlace: true } content) return false;
        if (Model.IsMaxCountOfPlacedBlocks(content.Data))
        {
            ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_SET_LIMIT");
            return false;
        }

        Model.SelectObject(null);
        // For a row of chairs the view stays where it is.
        if (last == null) _view!.ResetView();
        var thing = Model.BuildNewFieldObject(content.Id, _objectRoot!, last);
        if (thing == null) return false;
        thing.Unfold(0);
        SelectObject(thing);
        return true;
    }

    /// <param name="s">The screen's stack.</param>
    /// <param name="isPulled">The finger that chose the piece takes it along at once.</param>
    private IEnumerator CoEdit(StateStack s, bool isPulled = false)
    {
        if (isPulled)
        {
            yield return CoPull();
            _view!.Approach(Model!.SelectedObj!.Transform.Position);
        }

        for (var thing = Model!.SelectedObj; thing != null; thing = Model.SelectedObj)
        {
            CaptureGesture();
            _talk!.RemoveGroup();
            _icons!.OpenPlacementGroup(
                thing, thing.IsNewBuild ? (Model.ResFromLayer.GetContent<PossessionContainer.Content>()?.UnplaceCount ?? 0) - 1 : -1, !thing.IsNewBuild);
            _moves = Moved.Nothing;
            if (thing is not Room) Containers.LoadThumbnailsAssets(s, [thing.Data]);
            Model.UpdateObjEnablePlacement();
            yield return null;
            yield return CoHandle(chosen => chosen is ButtonId.Store or ButtonId.PlacementCancel || (chosen == ButtonId.PlacementDecide && Decide()));
            // A pattern is on the wall now: a second roll of it changes nothing.
            if (_clicked.Id == ButtonId.PlacementDecide && thing is not Room && BuildSelectedObjectFromArchive(s, thing))
            {
                yield return null;
                continue;
            }

            if (_clicked.Id != ButtonId.PlacementDecide) PlayButtonSE(_clicked.Id);
            if (_clicked.Id == ButtonId.PlacementCancel) Model.CancelPlacement();
            if (_clicked.Id == ButtonId.Store)
            {
                _icons.FlyToArchive(thing);
                Model.DeleteFieldObject();
            }

            // From an empty warehouse there is nothing more to fetch.
            if (Containers.Possession.Contents.Any(owned => owned is { CanPlace: true, Data.IsCharacter: false })) Model.ResFromLayer.SetReTransition();
            PutDown();
            Save();
        }
    }

    /// <summary>Puts a thing from the shop into the room to try it, which is free: it can be moved and turned like any other before the player pays.</summary>
    private IEnumerator CoTryPlace(StateStack s)
    {
        CaptureGesture();
        _talk!.RemoveGroup();
        _icons!.OpenPlacementGroup(Model!.SelectedObj!, -1, false);
        _moves = Moved.Nothing;
        var answer = Model.ResFromLayer;
        // Kept here, since the dialog's answer takes its place: a player who said no may ask again.
        var product = answer.GetContent<ShopContainer.Content>()!;
        for (var placed = false; !placed;)
        {
            Model.UpdateObjEnablePlacement();
            yield return null;
            yield return CoHandle(chosen => chosen == ButtonId.PlacementCancel || (chosen == ButtonId.PlacementDecide && Fits()));
            if (_clicked.Id == ButtonId.PlacementCancel)
            {
                PlayButtonSE(_clicked.Id);
                Model.CancelPlacement();
                answer.SetReTransition();
                break;
            }

            LayerMyRoomShopProductDialog.Open(s, this, product, isTried: true);
            yield return null;
            var bought = answer.GetCurrentType() == ResponseFromLayer.Type.EndBuyFieldObject
                && answer.GetContent<LayerMyRoomShopProductDialog.Result>()?.IsBuy == true;
            placed = bought && Decide();
            if (bought) Save();
        }

        PutDown();
    }

    /// <summary>Handles a held thing until a button ends it: turning, carrying and looking are the same for all.</summary>
    private IEnumerator CoHandle(Func<ButtonId, bool> ends)
    {
        for (CaptureGesture(); _moves != Moved.Nothing || !ends(_clicked.Id); CaptureGesture())
        {
            if (_moves == Moved.Nothing) Handle();
            else Move();
            Model!.UpdateObjEnablePlacement();
            yield return null;
        }
    }

    private void Move()
    {
        _brings = _moves == Moved.Piece;
        if (GestureMode is GestureMode.None or GestureMode.Release or GestureMode.Tap or GestureMode.Flick or GestureMode.Swipe) _moves = Moved.Nothing;
        else if (_brings) OperateObject();
        else OperateView();
    }

    private void Handle()
    {
        // A piece that was dropped at the edge is brought into full view.
        _brings = _brings && _view!.AdjustViewFromSelectedPos(Model!.SelectedObjScreenPosition);
        if (_clicked.Id == ButtonId.PlacementRotate)
        {
            PlayButtonSE(_clicked.Id);
            Model!.UpdateSelectedPlacement();
        }
        else if (_clicked.Id == ButtonId.ChangeView)
        {
            PlayButtonSE(_clicked.Id);
            ChangeView();
        }
        else if (GestureMode == GestureMode.Began && !IsPointerOverUI)
        {
            OperateView();
            var touched = IsTouched(Model!.SelectedObj);
            if (touched) Grip();
            _moves = touched ? Moved.Piece : Moved.View;
        }

        Wheel();
    }

    /// <summary>Puts the held thing down. False: it doesn't fit, and shows it.</summary>
    private bool Decide()
    {
        if (!Fits()) return false;
        PlayButtonSE(ButtonId.PlacementDecide);
        if (Model!.SelectedObj is var put && put != null && put is not Room) _icons!.Puff(put.Transform.Position);
        Model.DecidePlacement(_talk);
        Save();
        return true;
    }

    private bool Fits()
    {
        if (Model!.IsEnablePlacementSelected) return true;
        Play("refuse_myroom");
        Model.SelectedObj?.Refuse();
        return false;
    }

    private void PutDown()
    {
        _icons!.ClosePlacementGroup();
        SelectObject(null);
        HideNearWall();
    }

    /// <summary>A finger came down on a figure: a tap makes it talk, anything longer picks it up.</summary>
    private IEnumerator CoEditCharacter(Character figure)
    {
        static bool IsClear(GestureMode mode) =>
            mode is GestureMode.Tap or GestureMode.Release or GestureMode.Drag or GestureMode.LongTap or GestureMode.None;
        // A quick finger has left the figure before it is clear that this is no tap.
        for (CaptureGesture(); !IsClear(GestureMode); CaptureGesture()) yield return null;
        if (GestureMode is GestureMode.Drag or GestureMode.LongTap)
        {
            yield return CoCarry(figure);
        }
        else if (GestureMode != GestureMode.None)
        {
            _talk!.EndTalk();
            Play("select_myroom");
            StartTalk(figure);
        }

        _icons!.OpenTopGroup();
    }

    private IEnumerator CoCarry(Character figure)
    {
        Model!.SelectObject(figure);
        Play("select_myroom");
        if (figure.Speaker != null) _talk!.RemoveGroup(figure.Speaker.Id);
        yield return CoPull();
        if (Model.IsEnablePlacementSelected || Model.UpdateEnablePlacementBlockIndex(figure)) Model.DecidePlacement(_talk, figure);
        else Model.CancelPlacement(figure);
        Model.SelectObject(null);
    }

    /// <summary>Pulls the thing until the finger lets go.</summary>
    private IEnumerator CoPull()
    {
        _icons!.CloseTopGroup();
        Grip();
        yield return null;
        for (CaptureGesture(); GestureMode is GestureMode.Press or GestureMode.Drag or GestureMode.LongTap; CaptureGesture())
        {
            OperateObject();
            Model!.UpdateObjEnablePlacement();
            yield return null;
        }

        Model!.UpdateObjEnablePlacement();
    }
}
