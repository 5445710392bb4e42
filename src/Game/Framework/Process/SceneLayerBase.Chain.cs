namespace Plinth.Process;

/// <summary>The chain of layers. A link to a destroyed layer counts as none.</summary>
public partial class SceneLayerBase
{
    private static readonly List<SceneLayerBase> RemovedLayers = [];

    static SceneLayerBase() => World.Resetting += RemovedLayers.Clear;

    private SceneLayerBase? _next, _prev;

    /// <summary>The layer above.</summary>
    public SceneLayerBase? NextLayer => _next == null ? null : _next;
    /// <summary>The layer below.</summary>
    public SceneLayerBase? PrevLayer => _prev == null ? null : _prev;

    public SceneLayerBase RootLayer
    {
        get
        {
            var layer = this;
            while (layer.PrevLayer != null) layer = layer.PrevLayer;
            return layer;
        }
    }

    /// <summary>The chain's last layer above this one, or itself.</summary>
    protected SceneLayerBase TopLayer
    {
        get
        {
            var layer = this;
            while (layer.NextLayer != null) layer = layer.NextLayer;
            return layer;
        }
    }

    /// <summary>Puts a layer directly above this one. It may come from elsewhere in a chain, or have been pulled in this very frame.</summary>
    public virtual void PushLayer(SceneLayerBase? layer)
    {
        if (layer == null || layer == this) return;
        layer.Unlink();
        if (RemovedLayers.Remove(layer) && layer.ResetOnPulled) layer.Reset();
        layer.OnEnter();
        Link(layer, NextLayer);
        Link(this, layer);
        Arrange();
    }

    /// <summary>Takes this layer out of the chain and returns the one below. It is cleaned up at the end of a layer's tick.</summary>
    public virtual SceneLayerBase? PullLayer()
    {
        var below = PrevLayer;
        Unlink();
        if (!RemovedLayers.Contains(this)) RemovedLayers.Add(this);
        return below;
    }

    /// <summary>Replaces this layer with another one.</summary>
    public virtual void SwapLayer(SceneLayerBase layer) => PullLayer()?.PushLayer(layer);

    /// <summary>Cleans up the layers that were pulled: destroys them, or resets and hides them for their next use.</summary>
    public static void CleanUp()
    {
        for (var i = 0; i < RemovedLayers.Count; i++)
        {
            var layer = RemovedLayers[i];
            if (layer == null) continue;
            if (layer.ShouldDestroy)
            {
                layer.OnLeave();
                World.Destroy(layer.Object);
                continue;
            }

            if (layer.ResetOnPulled) layer.Reset();
            if (layer.HideOnPulled) GameHelper.SetActive(layer, false);
        }

        RemovedLayers.Clear();
    }

    public static void RemoveLayers(params SceneLayerBase?[] layers)
    {
        foreach (var layer in layers) layer?.Remove(true);
        CleanUp();
    }

    /// <summary>Pulls all layers above the root.</summary>
    public void PullAllLayers(bool forceDestroy)
    {
        for (var layer = TopLayer; layer.PrevLayer != null;)
        {
            var below = layer.PrevLayer;
            layer.Remove(forceDestroy);
            layer = below;
        }

        CleanUp();
    }

    public SceneLayerBase? FindLayer(string name) => Chain.FirstOrDefault(l => l.Name == name);
    public TLayer? FindLayer<TLayer>() where TLayer : SceneLayerBase => Chain.OfType<TLayer>().FirstOrDefault();

    /// <summary>All layers from the root upwards.</summary>
    public IEnumerable<SceneLayerBase> Chain
    {
        get
        {
            for (var layer = RootLayer; layer != null; layer = layer.NextLayer) yield return layer;
        }
    }

    /// <summary>This layer and all below it, one per line.</summary>
    public string DumpLayerString()
    {
        var text = "";
        for (var layer = this; layer != null; layer = layer.PrevLayer) text += layer.Name + "\n";
        return text;
    }

    private void Remove(bool destroy)
    {
        if (destroy) ShouldDestroy = true;
        PullLayer();
    }

    private void Unlink()
    {
        var rest = PrevLayer == null ? NextLayer : PrevLayer;
        Link(PrevLayer, NextLayer);
        _next = _prev = null;
        Arrange();
        if (rest != null) rest.Arrange();
    }

    /// <summary>The layer below a destroyed one is the top now.</summary>
    private void FreeBelow()
    {
        var below = PrevLayer;
        if (below == null) return;
        below._next = null;
        below.Arrange();
    }

    private static void Link(SceneLayerBase? below, SceneLayerBase? above)
    {
        if (below != null) below._next = above;
        if (above != null) above._prev = below;
    }
}
