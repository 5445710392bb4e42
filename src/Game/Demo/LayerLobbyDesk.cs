using Client.DataModel;

namespace Sixfold.Game.Demo;

/// <summary>The smallest screen that opens above a scene and asks the player something.</summary>
public sealed class LayerLobbyDesk : SceneLayer<SceneModel>
{
    private string _clicked = "";

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Fsm.Init(SqStateIdle);
    }

    [SceneCall] private void OnClickedButton(string name) => _clicked = name;

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (_clicked == "Reset") s.Push(SqStateAsk);
        if (_clicked == "Back") PullLayer();
        _clicked = "";
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateAsk(StateStack s)
    {
        if (s.Began) s.Extra = SystemUI.Dialog("LOBBY_RESET");
        // None when there is no such preset.
        var asked = s.Extra as LayerNotice.Handle;
        if (asked?.Closed == false) return StateStackResult.Yield;
        s.Pull();
        if (asked?.CloseReasonId == 1) SharedStateDelegates.PushStateSoftwareReset(s, ResetReason.BackToTitle);
        return StateStackResult.Yield;
    }
}
