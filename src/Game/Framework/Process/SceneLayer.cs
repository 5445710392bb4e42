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

    protected override SceneModel? OwnModel => Model == null ? null : Model;

    /// <param name="argv">The model first. The rest is for the screen.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CollectModelReceptorsIfNullOrEmpty(collectInactive: true);
        var given = argv?.FirstOrDefault();
        SetModel(given as SceneModel);
        if (Model == null) Log.Error($"The screen '{Name}' needs the model {typeof(TModel).Name} and got {given?.GetType().Name ?? "none"}");
        foreach (var canvas in Object.All<Canvas>(Reach.Below, hidden: true)) canvas.Camera = CameraOf(canvas);
    }

    /// <summary>The camera that draws a canvas of this screen. A canvas without one would cover everything else.</summary>
    protected virtual Camera? CameraOf(Canvas canvas) => Model?.UICamera;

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
