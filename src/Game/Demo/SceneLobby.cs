using Sixfold.Game.Demo.Gallery;

namespace Sixfold.Game.Demo;

public enum SceneLobbyButtonId { None, Again, Desk, Sounds }

/// <summary>The smallest scene that receives a parcel, passes one on and opens screens above itself. Scripts use it to test starts and resets.</summary>
public sealed class SceneLobby : SceneFrame<SceneModel>, IParcelRecipient
{
    private readonly Clicked<SceneLobbyButtonId> _clicked = new();
    [Scene] private Label? _greetingLabel;
    private int _visit;

    protected override void OnStart()
    {
        base.OnStart();
        // The parcel arrives after the first tick.
        Fsm.Push(SqStateIdle);
    }

    public void OnReceiveParcel(Parcel? parcel)
    {
        _visit = (parcel?.Open<int>() ?? 0) + 1;
        _greetingLabel!.Text = _visit == 1 ? "Welcome" : $"Welcome back, visit {_visit}";
        TransitionController.SetWaiting(false);
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);

    private StateStackResult SqStateIdle(StateStack s)
    {
        switch (_clicked.Id)
        {
            case SceneLobbyButtonId.Again: SharedStateDelegates.PushStateTransition(s, "Lobby", parcel: new(_visit), waiting: true); break;
            case SceneLobbyButtonId.Desk: Open<LayerLobbyDesk>(s, "Lobby_Desk"); break;
            case SceneLobbyButtonId.Sounds: Open<LayerGallerySound>(s, "Gallery_Sound"); break;
        }

        _clicked.Clear();
        return StateStackResult.Yield;
    }
}
