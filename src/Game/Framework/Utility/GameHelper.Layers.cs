namespace Plinth.Utility;

/// <summary>The drawing layers that cameras choose by.</summary>
public static partial class GameHelper
{
    public const int DefaultLayer = Layers.Default, UILayer = Layers.Ui, RenderLayer = Layers.Render;
    public const int Layer1 = Layers.Layer1, Layer2 = Layers.Layer2, Layer3 = Layers.Layer3, Layer4 = Layers.Layer4;

    /// <summary>-1 for an unknown name.</summary>
    public static int LayerNo(string layerName) => Layers.Get(layerName);
    public static uint LayerMask(string layerName) => LayerMask(LayerNo(layerName));
    public static uint LayerMask(int layer) => 1u << layer;
}
