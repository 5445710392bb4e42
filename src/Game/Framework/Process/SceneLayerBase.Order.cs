namespace Plinth.Process;

/// <summary>
/// Which layer covers which. A layer is drawn above the one below it, whichever was loaded first, and touches end at it.
/// Scene frames don't count: their canvases keep their bands, and bars stay in use under an open screen.
/// </summary>
public partial class SceneLayerBase
{
    /// <summary>The step from one layer to the next: canvases inside a layer are at most 9 apart.</summary>
    private const int Step = 10;

    /// <summary>Where this layer catches no touches, the layers below it can still be used.</summary>
    [Scene] public bool SharesTouches;

    private void Arrange()
    {
        SceneLayerBase[] layers = [.. Chain.Where(layer => layer is not SceneFrameBase)];
        var (floor, lift) = (int.MinValue, 0);
        foreach (var layer in layers) layer.Rise(ref floor, ref lift);
        for (var i = 0; i < layers.Length; i++) layers[i].Cover(layers.Skip(i + 1).Any(layers[i].IsCoveredBy));
    }

    /// <summary>
    /// Lifts a layer above those below, and at least as far as they are lifted: what is between a screen and its dialogs, such
    /// as bars, keeps its place when a screen opens over a dialog.
    /// </summary>
    private void Rise(ref int floor, ref int lift)
    {
        Canvas[] canvases = [.. Object.All<Canvas>(Reach.Below, true).Where(IsOutermost)];
        if (canvases.Length == 0) return;
        var own = canvases.Min(canvas => canvas.DrawnOrder - canvas.Lift);
        lift = Math.Max(lift, Math.Max(own, floor) - own);
        foreach (var canvas in canvases) canvas.Lift = lift;
        floor = own + lift + Step;
    }

    /// <summary>The canvas has an order of its own, and none above it in this layer has one.</summary>
    private bool IsOutermost(Canvas canvas)
    {
        if (!canvas.OverrideOrder && canvas.Root != canvas) return false;
        for (var t = canvas.Transform; t != Transform;)
        {
            t = t.Parent!;
            if (t.Object.Get<Canvas>() is Canvas outer && (outer.OverrideOrder || outer.Root == outer)) return false;
        }

        return true;
    }

    private bool IsCoveredBy(SceneLayerBase above) => !above.SharesTouches && !above.Object.All<SceneLayerBase>(Reach.Above, true).Contains(this);

    private void Cover(bool covered)
    {
        var group = Object.Get<Group>();
        if (group == null && covered) group = Object.Add<Group>();
        if (group != null) group.Covered = covered;
    }
}
