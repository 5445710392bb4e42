namespace Plinth.UI;

/// <summary>The full-screen cover while scenes change: one colour that fades in, or an opening cut by a mask. It catches all touches.</summary>
public sealed class TransitionFade : Component, ITransition
{
    public enum Mode
    {
        Invalid = -1,
        Alpha,
        CutOut,
    }

    [Scene] private Mode _mode;
    [Scene] private Texture? _overlayTexture;
    [Scene] private Material? _cutOutMaterial;
    private RawImage? _image;
    private Color _color;
    private float _ratio;

    protected override void OnCreate()
    {
        _image = Object.GetOrAdd<RawImage>();
        _image.Touchable = true;
        _color = _image.Color;
        if (_cutOutMaterial != null) _cutOutMaterial = _cutOutMaterial.Copy();
        UpdateMaterial();
    }

    public void SetMode(Mode mode)
    {
        if (mode != Mode.Invalid) _mode = mode;
    }

    public float GetRatio() => _ratio;
    public void SetRatio(float ratio) => _ratio = ratio;

    public Color SetColor(Color color)
    {
        var old = _color;
        _color = color;
        return old;
    }

    public void SetOverlayTexture(Texture? texture) => _overlayTexture = texture;

    public void UpdateMaterial()
    {
        if (_image == null) return;
        var cut = _mode == Mode.CutOut && _cutOutMaterial != null;
        _image.Enabled = _ratio > 0;
        _image.Material = cut ? _cutOutMaterial : null;
        _image.Color = cut ? _color : _color.WithAlpha(_color.A * _ratio);
        if (!cut) return;
        _cutOutMaterial!["_MaskTex"] = _overlayTexture;
        _cutOutMaterial["_Ratio"] = _ratio;
    }
}
