namespace Client.Scenes.Menus;

/// <summary>The coloured plane that shows whether a thing may stand where it is held.</summary>
public abstract partial class FieldObject
{
    private static readonly Color EnablePlacementColor = new(0.45f, 1, 0.5f, 0.62f), DisablePlacementColor = new(1, 0.32f, 0.3f, 0.7f);
    private Solid? _placementPlane;

    public bool EnablePlacement { get; private set; } = true;
    /// <summary>Cells below the thing belong to other furniture.</summary>
    public bool Overlapping { get; private set; }

    public void SetPlacementPlane(Solid? plane)
    {
        ClearPlacementPanel();
        _placementPlane = plane;
        if (plane == null) return;
        SetPlacementPlaneTransform();
        plane.Color = EnablePlacement ? EnablePlacementColor : DisablePlacementColor;
        GameHelper.SetActive(plane, true);
    }

    public void ClearPlacementPanel()
    {
        GameHelper.SetActive(_placementPlane, false);
        _placementPlane = null;
    }

    public void SetOverlapping(bool overlapping) => Overlapping = overlapping;

    public void UpdateEnablePlacement()
    {
        var fits = !Overlapping && !Protruding;
        if (fits == EnablePlacement) return;
        EnablePlacement = fits;
        if (_placementPlane != null) _placementPlane.Color = fits ? EnablePlacementColor : DisablePlacementColor;
    }

    public virtual void SetPlacementPlaneTransform()
    {
        if (_placementPlane == null) return;
        var place = PositionFromRootPlacementId;
        Lay(place with { Y = PlacementInfo.SelectedPositionOffset * 0.1f }, Transform.LocalAngles, new(Size.X, 1, Size.Z));
    }

    protected void Lay(Vector3 place, Vector3 angles, Vector3 cells)
    {
        if (_placementPlane == null) return;
        var t = _placementPlane.Transform;
        (t.Position, t.LocalAngles, t.LocalScale) = (place, angles, cells);
    }
}
