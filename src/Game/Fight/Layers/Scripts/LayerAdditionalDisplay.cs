using Plinth.AssetBundles;
using Plinth.UI;

namespace Client.Scenes.Fight;

/// <summary>
/// Guides through a tutorial, and lets the fighters of a story talk: it runs a script over the fight.
/// The fight reports the points that it passes; one that the script waits for begins a chain of sub-steps. The screen ticks only while one is running.
/// </summary>
public sealed partial class LayerAdditionalDisplay : SceneLayer<ModelFight>
{
    [Scene] private Canvas? _canvas;
    /// <summary>Catches all touches while the script doesn't want any.</summary>
    [Scene] public GraphicCast? GraphicCast;

    public FightContext? Context { get; private set; }
    /// <summary>The script. Without one the fight goes on as usual.</summary>
    public AdditionalDisplayStep? StepInfo { get; set; }
    public bool IsRunning => StartSubStepIndex != Nothing || SubStepIndex != Nothing;
    private CommandManager? CommandManager => Context?.CommandManager;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Context = Model?.Context;
        ClearDisplay();
        SubStepIndex = StartSubStepIndex = Nothing;
        Block(false);
        GameHelper.SetActive(this, true);
        Fsm.Init(SqStateIdle);
    }

    protected override Camera? CameraOf(Canvas canvas) => Model?.MenuCamera;

    public override void Reset()
    {
        World.DestroyNow(StepInfo?.Object);
        StepInfo = null;
        ClearDisplay();
        ReleaseGesture();
        base.Reset();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        UpdateConstraints();
    }

    /// <summary>The state waits until the script is loaded.</summary>
    public void PrepareStepInfo(StateStack s, string assetBundleName, string prefabName) => s.Push(AssetBundleManager.CoTake<SceneObject>(assetBundleName, prefabName, template =>
    {
        if (template?.Get<AdditionalDisplayStep>() != null) StepInfo = World.Copy(template, Transform).Get<AdditionalDisplayStep>();
    }));

    private void Block(bool touches)
    {
        if (GraphicCast != null) GraphicCast.Enabled = touches;
    }
}
