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

    /// <summary>A model of another kind counts as none.</summary>
    public virtual void SetModel(SceneModel? model)
    {
        Model = model as TModel;
        foreach (var receptor in ModelReceptors ?? [])
            if (receptor != null) ((IModelReceptor<TModel>)receptor).SetModel(Model);
    }

    public void CollectModelReceptors(bool collectInactive) =>
        ModelReceptors = [.. Object.All<IModelReceptor<TModel>>(Reach.Below, collectInactive).Cast<Component>()];

    public void CollectModelReceptorsIfNullOrEmpty(bool collectInactive)
    {
        if (ModelReceptors.GetCount() == 0) CollectModelReceptors(collectInactive);
    }
}

/// <summary>A component that only holds its scene's model.</summary>
public class SceneEvent<TModel> : Component where TModel : SceneModel
{
    [Scene] public TModel? Model { get; set; }
}
