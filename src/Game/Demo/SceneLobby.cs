namespace Sixfold.Game.Demo;

/// <summary>The smallest scene that takes a parcel, hands one on and opens screens above itself. Scripts try starts and resets on it.</summary>
public sealed class SceneLobby : SceneFrame<SceneModel>, IParcelRecipient
{
    [Scene] private Label? _greetingLabel;
    private int _visit;
    private string _clicked = "";

    protected override void OnStart()
    {
        base.OnStart();
        // The parcel comes after the first tick.
        Fsm.Push(SqStateIdle);
    }

    public void OnReceiveParcel(Parcel? parcel)
    {
        _visit = (parcel?.Open<int>() ?? 0) + 1;
        _greetingLabel!.Text = _visit == 1 ? "Welcome" : $"Welcome back, visit {_visit}";
        TransitionController.SetWaiting(false);
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked = name;

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (_clicked == "Again") SharedStateDelegates.PushStateTransition(s, "Lobby", parcel: new(_visit), waiting: true);
        if (_clicked == "Desk") SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(s, "scenes/lobby", "Lobby_Desk", OpenScreen);
        if (_clicked == "Sounds") SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(s, "scenes/gallery", "Gallery_Sound", OpenScreen);
        _clicked = "";
        return StateStackResult.Yield;
    }

    /// <summary>From the next frame on only the screen ticks; this scene goes on where it stands when the screen pulls itself.</summary>
    private void OpenScreen(object? screen)
    {
        var layer = (SceneLayerBase)screen!;
        GameHelper.SetActive(layer, true);
        layer.Initialize(null);
        PushLayer(layer);
    }
}
