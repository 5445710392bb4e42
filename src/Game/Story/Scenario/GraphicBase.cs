namespace Scenario;

/// <summary>Draws something in a story. There is a class for each type of file.</summary>
public abstract class GraphicBase : Component
{
    public GraphicObject Owner { get; private set; }

    public virtual void Init(GraphicObject owner)
    {
        Owner = owner;
        AddGraphicComponentOnInit();
    }

    /// <summary>Whether another file needs a new graphic.</summary>
    public virtual bool CheckFailedCrossFade(GraphicSetting graphic) => true;
    public virtual void ChangeResourceOnDraw(GraphicSetting graphic, float fadeTime) { }
    /// <summary>Further arguments of the command that drew it, such as a face.</summary>
    public virtual void SetCommandArg(ScenarioCommand command) { }
    public virtual void OnEffectColorsChange(EffectColor color) { }
    protected virtual void AddGraphicComponentOnInit() { }
    public virtual Material? Material { get; set; }
}

/// <summary>The light on a figure or thing.</summary>
public sealed class EffectColor : Component
{
    private Color _customColor = Color.White;

    public Color CustomColor
    {
        get => _customColor;
        set
        {
            _customColor = value;
            Object.Get<GraphicObject>()?.Target?.OnEffectColorsChange(this);
        }
    }

    public Color MulColor => CustomColor;
}

/// <summary>Something that was drawn under a name.</summary>
public sealed class GraphicObject : Component
{
    public GraphicBase? Target { get; private set; }
    public EffectColor? EffectColor => Object.Get<EffectColor>();
    public GraphicSetting? Setting { get; private set; }

    public void Draw(GraphicSetting graphic, ScenarioEngine engine, float fadeTime)
    {
        if (Setting == graphic) return;
        if (Target == null || Target.CheckFailedCrossFade(graphic))
        {
            World.Destroy(Target);
            Target = (GraphicBase)Object.Add(StageGraphics.Types[graphic.FileType]);
            Target.Init(this);
        }

        (Setting, Engine) = (graphic, engine);
        Target.ChangeResourceOnDraw(graphic, fadeTime);
    }

    public ScenarioEngine Engine { get; private set; }
}
