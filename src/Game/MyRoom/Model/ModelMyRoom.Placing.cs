namespace Client.Scenes.Menus;

/// <summary>Taking, holding, putting down. Where an argument may be left out, the selected thing is meant.</summary>
public partial class ModelMyRoom
{
    private readonly List<FieldObject> _overlappingObjs = [];

    /// <summary>Furniture of the same layer is in the way. Figures never are: they step aside.</summary>
    public bool IsEnablePlacement => _overlappingObjs.TrueForAll(o => o is Character);
    public bool IsEnablePlacementSelected => SelectedObj?.EnablePlacement == true;

    public void UpdateObjEnablePlacement(FieldObject? thing = null)
    {
        _overlappingObjs.Clear();
        if (thing == null) thing = SelectedObj;
        if (thing == null) return;
        if (!thing.Protruding)
        {
            SetOverlappingObjs(thing);
            thing.SetOverlapping(!IsEnablePlacement);
        }

        thing.UpdateEnablePlacement();
    }

    /// <summary>Selects a thing; null lets go.</summary>
    public void SelectObject(FieldObject? thing)
    {
        if (thing == null) SelectedObj?.Emphasize(false);
        SelectedObj = thing;
        thing?.Emphasize(true);
        thing?.Select();
        ObjManager.Room?.SetGrid(thing is null or Room ? Room.Parts.Max : thing.PlacementType == PlacementType.Wall ? Room.Parts.Wall : Room.Parts.Floor);
    }

    /// <summary>The selected thing was turned.</summary>
    public void UpdateSelectedPlacement()
    {
        SelectedObj?.UpdateDirection();
        SelectedObj?.SetPlacementPlaneTransform();
    }

    /// <summary>The selected thing was pulled.</summary>
    public void UpdateSelectedPlacement(in SurfaceHit hit)
    {
        SelectedObj?.UpdatePlacementBlock(hit);
        SelectedObj?.SetPlacementPlaneTransform();
    }

    public void DecidePlacement(TalkManager? talk, FieldObject? thing = null)
    {
        if (thing == null) thing = SelectedObj;
        if (thing == null) return;
        FieldObject[] pushed = [.. _overlappingObjs.Distinct()];
        foreach (var other in pushed) ClearPlacedBlocks(other, false);
        UpdateObjPlacement(thing);
        foreach (var other in pushed)
        {
            UpdateEnablePlacementBlockIndex(other);
            UpdateObjPlacement(other);
            if (other.Object.Get<Speaker>() is Speaker speaker) talk?.RemoveGroup(speaker.Id);
        }
    }

    public void UpdateObjPlacement(FieldObject thing)
    {
        if (!thing.EnablePlacement) return;
        ClearPlacedBlocks(thing, false);
        SetPlacedBlocks(thing, true);
        thing.Decide();
    }

    /// <summary>Cancels an edit: a thing that came with it is removed, any other returns to where it stood.</summary>
    public void CancelPlacement(FieldObject? thing = null)
    {
        if (thing == null) thing = SelectedObj;
        if (thing == null) return;
        if (thing.IsNewBuild && thing is not Room) DeleteFieldObject(thing);
        else thing.Return();
    }

    public void DeleteFieldObject(FieldObject? thing = null)
    {
        if (thing == null) thing = SelectedObj;
        if (thing == null) return;
        ClearPlacedBlocks(thing, true);
        if (thing is not Room) ObjManager.Delete(thing);
        FieldObjectFactory.Delete(this, thing);
    }

    /// <summary>Moves a figure to a free cell beside it, otherwise to any free one. False: it stays.</summary>
    public bool UpdateEnablePlacementBlockIndex(FieldObject thing)
    {
        var cell = GetBlankFloorBlockIndexRandomFromAround(thing.RootBlockIndex);
        if (cell < 0) cell = GetBlankFloorBlockIndexRandom();
        if (cell < 0) return false;
        thing.UpdatePlacementId(cell);
        UpdateObjEnablePlacement(thing);
        return true;
    }

    private void SetOverlappingObjs(FieldObject thing)
    {
        foreach (var i in thing.BlockIndexes)
        {
            var other = At(thing.PlacementType, i);
            if (other != null && other != thing) _overlappingObjs.Add(other);
        }
    }
}
