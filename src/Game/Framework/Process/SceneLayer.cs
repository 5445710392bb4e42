namespace Plinth.Process;

public interface IModelReceptor
{
    void SetModel(SceneModel? model);
}

public interface IModelReceptor<in TModel> where TModel : SceneModel
{
    void SetModel(TModel? model);
}

/// <summary>A layer that works on its scene's model and hands it to the components below it.</summary>
public class SceneLayer<TModel> : SceneLayerBase where TModel : SceneModel
{
    public TModel? Model;
    [Scene] public Component[]? ModelReceptors;

    public virtual void SetModel(SceneModel? model) => NotBuilt.Answer();
    public void CollectModelReceptors(bool collectInactive) => NotBuilt.Answer();
    public void CollectModelReceptorsIfNullOrEmpty(bool collectInactive) => NotBuilt.Answer();
}

/// <summary>A component that only holds its scene's model.</summary>
public class SceneEvent<TModel> : Component where TModel : SceneModel
{
    [Scene] public TModel? Model { get; set; }
}
