namespace Scenario;

/// <summary>Which figures are in the light.</summary>
[Flags]
public enum LightingMask
{
    None = 0,
    Talking = 1,
    NewCharacerInPage = 2,
    NoChanageIfTextOnly = 4,
    /// <summary>A text without a speaker lights all figures.</summary>
    AllLightIfTextOnly = 8,
    /// <summary>A speaker who isn't on the stage lights all figures.</summary>
    AllLightIfNotLayer = 16,
}

/// <summary>Leaves figures that don't speak in the shadow.</summary>
public sealed class AdvCustomCharacterGrayOutController : Component
{
    private bool _isChanged;
    private string[] _pageBeginLayer = [];

    [Scene] public LightingMask Mask = LightingMask.Talking | LightingMask.AllLightIfTextOnly | LightingMask.AllLightIfNotLayer;
    [Scene] public Color MainColor = Color.White;
    [Scene] public Color SubColor = new(0.5f, 0.5f, 0.5f);
    [Scene] public float FadeTime = 0.2f;

    public ScenarioEngine Engine { get; private set; }

    private IEnumerable<GraphicLayer> Layers => Engine.Graphics.CharacterLayers;

    protected override void OnCreate()
    {
        Engine = Object.All<ScenarioEngine>(Reach.Above, true)[0];
        Engine.Page.OnBeginPage += OnBeginPage;
        Engine.Page.OnChangeText += OnChangeText;
    }

    private void OnBeginPage()
    {
        _pageBeginLayer = [.. Layers.Select(NameOf)];
        if (Mask != 0 || !_isChanged) return;
        _isChanged = false;
        foreach (var layer in Layers) Light(layer, MainColor);
    }

    private void OnChangeText()
    {
        if (Mask == 0) return;
        _isChanged = true;
        var speakers = Engine.Page.Speakers;
        if (speakers.Length == 0 && Mask.HasFlag(LightingMask.NoChanageIfTextOnly)) return;
        var all = speakers.Length == 0
            ? Mask.HasFlag(LightingMask.AllLightIfTextOnly)
            : Mask.HasFlag(LightingMask.AllLightIfNotLayer) && !Layers.Any(layer => speakers.Contains(NameOf(layer)));
        foreach (var layer in Layers) Light(layer, all || IsLit(layer, speakers) ? MainColor : SubColor);
    }

    private bool IsLit(GraphicLayer layer, string[] speakers) =>
        (Mask.HasFlag(LightingMask.Talking) && speakers.Contains(NameOf(layer)))
        || (Mask.HasFlag(LightingMask.NewCharacerInPage) && !_pageBeginLayer.Contains(NameOf(layer)));

    private void Light(GraphicLayer layer, Color color)
    {
        foreach (var light in layer.CurrentObjects.Select(o => o.EffectColor).OfType<EffectColor>())
        {
            var from = light.CustomColor;
            Tween.Run(light, 0, 1, FadeTime, Ease.Linear, way => light.CustomColor = Color.Mix(from, color, way));
        }
    }

    internal static string NameOf(GraphicLayer layer) => layer.DefaultObject?.Name ?? "";
}

/// <summary>Brings the speaker to the front, and keeps cut-ins above all figures.</summary>
public sealed class AdvCustomCharacterLayerController : Component
{
    private const string CutIn = "カットイン";

    [Scene] public string FrontSortingLayerName = "Layer4";
    [Scene] public string BackSortingLayerName = "Default";
    [Scene] public string CutInSortingLayerName = "Layer1";

    public ScenarioEngine Engine { get; private set; }

    protected override void OnCreate()
    {
        Engine = Object.All<ScenarioEngine>(Reach.Above, true)[0];
        Engine.Page.OnChangeText += OnChangeText;
    }

    private void OnChangeText()
    {
        Engine.Graphics.Listen(Engine.Page.Speakers);
        foreach (var layer in Engine.Graphics.CharacterLayers)
        {
            if (layer.Name.StartsWith(CutIn, StringComparison.Ordinal)) layer.Canvas.SortingLayer = CutInSortingLayerName;
            else if (layer.DefaultObject != null)
                layer.Canvas.SortingLayer = Engine.Page.Speakers.Contains(AdvCustomCharacterGrayOutController.NameOf(layer))
                    ? FrontSortingLayerName
                    : BackSortingLayerName;
        }
    }
}
