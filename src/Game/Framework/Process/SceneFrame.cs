namespace Plinth.Process;

/// <summary>The root layer of a scene. The director ticks it once a frame.</summary>
public class SceneFrameBase : SceneLayerBase
{
    [Scene] public float TimeScale = 1;
    [Scene] public int TargetFps = 30;
    [Scene] public bool MultiTouch;
    [Scene] public int LetterBoxType;

    /// <summary>The top of the chain: the one that ticks.</summary>
    public SceneLayerBase TickLayer => NotBuilt.Answer<SceneLayerBase>(this);

    /// <summary>The director's tick. It hides the layer's, which a layer that dives down here calls.</summary>
    public new virtual void Tick() => NotBuilt.Answer();
}

/// <summary>A frame with its scene's data and resources.</summary>
public class SceneFrame<TModel> : SceneFrameBase where TModel : SceneModel
{
    [Scene] public TModel? Model;
}
