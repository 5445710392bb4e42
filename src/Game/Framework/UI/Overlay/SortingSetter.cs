namespace Plinth.UI;

/// <summary>Gives graphics outside canvases their place in the drawing order.</summary>
public sealed class SortingSetter : Component
{
    /// <summary>An empty name leaves the layer as it is, a negative order leaves the order.</summary>
    [Scene] public string LayerName = "";
    [Scene] public int OrderInLayer;
    [Scene] public bool InChildren = true;
    /// <summary>The graphics of this object, and below it, unless a layout names others.</summary>
    [Scene] public Graphic[] Renderers = [];

    protected override void OnStart() => Apply();

    public void SetLayerAndOrderInLayer(string layerName, int orderInLayer)
    {
        (LayerName, OrderInLayer) = (layerName, orderInLayer);
        Apply();
    }

    public void Apply()
    {
        if (Renderers.Length == 0) Renderers = [.. Object.All<Graphic>(InChildren ? Reach.Below : Reach.Own, true)];
        foreach (var r in Renderers)
        {
            if (LayerName != "") r.SortingLayer = LayerName;
            if (OrderInLayer >= 0) r.SortingOrder = OrderInLayer;
        }
    }
}
