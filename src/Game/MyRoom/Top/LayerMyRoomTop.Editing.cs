using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>A piece in the hand: from the room, from the warehouse, or from the shop to be tried.</summary>
public sealed partial class LayerMyRoomTop
{
    private const int Begin = 0, Wait = 1, Carry = 2, Look = 3, Buy = 4, End = 100;
    /// <summary>The view follows what was let go near its edge.</summary>
    private bool _brings;

    public void SelectObject(FieldObject? thing)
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
            _view!.Approach(thing.Transform.Position);
        }
    }

    /// <summary>The next copy of what one took from the warehouse unfolds beside the last one.</summary>
    private bool BuildSelectedObjectFromArchive(StateStack s, FieldObject? last = null)
    {
        if (Model!.ResFromLayer.GetContent<PossessionContainer.Content>() is not { CanPlace: true } content) return false;
        if (Model.IsMaxCountOfPlacedBlocks(content.Data))
        {
            ModelMyRoom.PushStateShowDialog(s, this, "MYROOM_SET_LIMIT");
            return false;
        }

        Model.SelectObject(null);
        // A row of chairs needs no walking back.
        if (last == null) _view!.ResetView();
        var thing = Model.BuildNewFieldObject(content.Id, _objectRoot!, last);
        if (thing == null) return false;
        thing.Unfold(0);
        SelectObject(thing);
        return true;
    }

    private StateStackResult StateEdit_(StateStack s)
    {
        CaptureGesture();
        var thing = Model!.SelectedObj;
        switch (s.Phase)
        {
            case Begin when thing == null: s.Phase = End; break;
            case Begin:
                _talk!.RemoveGroup();
                _icons!.OpenPlacementGroup(thing, thing.IsNewBuild ? (Model.ResFromLayer.GetContent<PossessionContainer.Content>()?.UnplaceCount ?? 0) - 1 : -1, !thing.IsNewBuild);
                Grip();
                s.Phase = s.Check ? Carry : Wait;
                if (thing is not Room) Containers.LoadThumbnailsAssets(s, [thing.Data]);
                break;
            case Wait when _clicked.Id == ButtonId.Store:
                PlayButtonSE(_clicked.Id);
                if (thing != null) _icons!.FlyToArchive(thing);
                Model.DeleteFieldObject();
                Finish(s);
                break;
            case Wait when _clicked.Id == ButtonId.PlacementDecide && Decide():
                // A pattern is on the wall now: a second roll of it changes nothing.
                if (thing is not Room && BuildSelectedObjectFromArchive(s, thing)) s.SetPhase(Begin, true);
                else Finish(s);
                break;
            case Wait when _clicked.Id == ButtonId.PlacementCancel:
                PlayButtonSE(_clicked.Id);
                Model.CancelPlacement();
                Finish(s);
                break;
            case End: s.Pull(); break;
            default: Handle(s); break;
        }

        Model.UpdateObjEnablePlacement();
        return StateStackResult.Yield;
    }

    /// <summary>A try is free: the piece can be moved and turned like any other before one pays.</summary>
    private StateStackResult StateTryPlace_(StateStack s)
    {
        CaptureGesture();
        var answer = Model!.ResFromLayer;
        switch (s.Phase)
        {
            case Begin:
                _talk!.RemoveGroup();
                _icons!.OpenPlacementGroup(Model.SelectedObj!, -1, false);
                // The dialog's answer takes its place, and who said no may ask again.
                s.Extra = answer.GetContent<ShopContainer.Content>();
                s.Phase = Wait;
                break;
            case Wait when _clicked.Id == ButtonId.PlacementDecide:
                if (!Model.IsEnablePlacementSelected)
                {
                    Refuse();
                    break;
                }

                s.Phase = Buy;
                LayerMyRoomShopProductDialog.Open(s, this, (ShopContainer.Content)s.Extra!, isTried: true);
                break;
            case Buy:
                var bought = answer.GetCurrentType() == ResponseFromLayer.Type.EndBuyFieldObject && answer.GetContent<LayerMyRoomShopProductDialog.Result>()?.IsBuy == true;
                s.Phase = bought && Decide() ? End : Wait;
                if (bought) Save();
                break;
            case Wait when _clicked.Id == ButtonId.PlacementCancel:
                PlayButtonSE(_clicked.Id);
                Model.CancelPlacement();
                answer.SetReTransition();
                s.Phase = End;
                break;
            case End:
                PutDown();
                s.Pull();
                break;
            default: Handle(s); break;
        }

        Model.UpdateObjEnablePlacement();
        return StateStackResult.Yield;
    }

    /// <summary>What is the same whatever one holds: turning, carrying, looking.</summary>
    private void Handle(StateStack s)
    {
        if (s.Phase is Carry or Look)
        {
            _brings = s.Phase == Carry;
            if (GestureMode is GestureMode.None or GestureMode.Release or GestureMode.Tap or GestureMode.Flick or GestureMode.Swipe) s.Phase = Wait;
            else if (s.Phase == Carry) OperateObject();
            else OperateView();
            return;
        }

        // Who dropped it at the edge still sees it whole.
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
            s.Phase = touched ? Carry : Look;
        }

        Wheel();
    }

    /// <summary>False: it doesn't fit, and says so.</summary>
    private bool Decide()
    {
        if (!Model!.IsEnablePlacementSelected)
        {
            Refuse();
            return false;
        }

        PlayButtonSE(ButtonId.PlacementDecide);
        if (Model.SelectedObj is var put && put != null && put is not Room) _icons!.Puff(put.Transform.Position);
        Model.DecidePlacement(_talk);
        Save();
        return true;
    }

    private void Refuse()
    {
        Play("refuse_myroom");
        Model!.SelectedObj?.Refuse();
    }

    private void Finish(StateStack s)
    {
        Model!.ResFromLayer.SetReTransition();
        PutDown();
        Save();
        s.Phase = End;
    }

    private void PutDown()
    {
        _icons!.ClosePlacementGroup();
        SelectObject(null);
        HideNearWall();
    }

    /// <summary>A finger came down on somebody: a tap makes him talk, more picks him up.</summary>
    private StateStackResult StateEditCharacter_(StateStack s)
    {
        CaptureGesture();
        var figure = s.Phase == Begin ? TouchedObject() as Character : null;
        switch (s.Phase)
        {
            case Begin when figure == null:
                s.Phase = End;
                break;
            case Begin when GestureMode is GestureMode.Tap or GestureMode.None or GestureMode.Release:
                s.Phase = End;
                _talk!.EndTalk();
                Play("select_myroom");
                StartTalk(figure);
                break;
            case Begin when GestureMode is GestureMode.Drag or GestureMode.LongTap:
                s.Phase = Carry;
                _icons!.CloseTopGroup();
                Model!.SelectObject(figure);
                Play("select_myroom");
                if (figure.Speaker != null) _talk!.RemoveGroup(figure.Speaker.Id);
                Grip();
                break;
            case Carry when GestureMode is GestureMode.Press or GestureMode.Drag or GestureMode.LongTap:
                OperateObject();
                Model!.UpdateObjEnablePlacement();
                break;
            case Carry:
                s.Phase = End;
                var held = Model!.SelectedObj!;
                Model.UpdateObjEnablePlacement();
                if (Model.IsEnablePlacementSelected || Model.UpdateEnablePlacementBlockIndex(held)) Model.DecidePlacement(_talk, held);
                else Model.CancelPlacement(held);
                Model.SelectObject(null);
                break;
            case End:
                _icons!.OpenTopGroup();
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }
}
