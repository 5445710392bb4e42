using Sixfold.Game.Demo.Gallery;

namespace Sixfold.Game.Demo;

public enum LayerLobbyDeskButtonId { None, Reset, Sounds, Back }

/// <summary>The smallest screen that opens above a scene and asks the player something.</summary>
public sealed class LayerLobbyDesk : SceneLayer<SceneModel>
{
    private readonly Clicked<LayerLobbyDeskButtonId> _clicked = new();

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(SqStateIdle);
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked.Take(name);

    private StateStackResult SqStateIdle(StateStack s)
    {
        switch (_clicked.Id)
        {
            case LayerLobbyDeskButtonId.Reset: SystemUI.Ask(s, "LOBBY_RESET", answer => Reset(s, answer)); break;
            case LayerLobbyDeskButtonId.Sounds: Open<LayerGallerySound>(s, "Gallery_Sound"); break;
            case LayerLobbyDeskButtonId.Back: PullLayer(); break;
        }

        _clicked.Clear();
        return StateStackResult.Yield;
    }

    private static void Reset(StateStack s, int answer)
    {
        if (answer == 1) SharedStateDelegates.PushStateSoftwareReset(s, ResetReason.BackToTitle);
    }
}
