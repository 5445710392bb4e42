namespace Scenario;

/// <summary>A place for one figure or thing at a time, with a canvas of its own.</summary>
public sealed class GraphicLayer : Component
{
    public Canvas Canvas { get; private set; }
    public FigureStand Stand { get; private set; }
    /// <summary>What the layer shows, named after the character there.</summary>
    public GraphicObject? DefaultObject { get; private set; }
    public IEnumerable<GraphicObject> CurrentObjects => DefaultObject != null ? [DefaultObject] : [];

    protected override void OnCreate() => Canvas = Object.GetOrAdd<Canvas>();

    public GraphicObject Add(string label)
    {
        var stand = new SceneObject("Stand", Transform);
        Stand = stand.Add<FigureStand>();
        var thing = new SceneObject(label, Stand.Hinge);
        thing.Add<EffectColor>();
        return DefaultObject = thing.Add<GraphicObject>();
    }
}
