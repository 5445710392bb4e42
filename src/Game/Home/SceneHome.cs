namespace Client.Scenes.Menus;

/// <summary>Where every visit begins and ends: the home field for as long as the visit lasts, and over it one tab after the other.</summary>
public sealed class SceneHome : SceneMenuBase
{
    public ModelHome? ModelHome => Model as ModelHome;

    /// <summary>A tab's parcel chooses the tab; any other one is a screen that opens over the tab where home was left, and over what was open there.</summary>
    public override void OnReceiveParcel(Parcel? parcel)
    {
        var (model, contents) = (ModelHome, parcel?.Contents);
        if (model == null) return;
        if (contents is null or MenuScenes || ModelHome.SceneOf(contents) != null) Trail.Current.Forget();
        else parcel = GoBack(model, contents);
        if (parcel == null) return;
        if (contents is MenuScenes scene) model.NextScene = scene;
        if (ModelHome.SceneOf(contents) is not (null or MenuScenes.MyRoom)) model.GoToTab(parcel);
        else model.Parcel = parcel;
        model.DoTransitionAnimation = false;
    }

    public void PushStateFadeOut(StateStack s, float duration, bool isPullLayer)
    {
        if (isPullLayer) s.Push(StatePullLayer);
        MenuStateDelegates.PushStateFadeOut(s, this, duration, false);
    }

    /// <summary>The field never leaves, so this ends with the scene.</summary>
    protected override StateStackResult StateInit(StateStack s)
    {
        if (s.Began) LayerHomeField.Open(s, this);
        else s.Pull();
        return StateStackResult.Yield;
    }

    protected override bool IsSamePlace(SceneLayerBase? before, SceneLayerBase? after) => before is LayerHomeBase && after is LayerHomeBase;

    protected override StateStackResult StateIdle(StateStack s)
    {
        LeaveOnlineRoom();
        return StateStackResult.Yield;
    }

    private static Parcel GoBack(ModelHome model, object screen)
    {
        var trail = Trail.Current;
        trail.Return(screen);
        model.GoToTab(new(ModelHome.ParcelOf(trail.Tab)));
        return new(trail.TakeNext());
    }
}
