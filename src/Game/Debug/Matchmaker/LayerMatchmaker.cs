using Client.Scenes.DebugMenu;

namespace Client.Scenes.Matchmaker;

/// <summary>The buttons of all the matchmaker's screens.</summary>
public enum MatchmakerButtonId
{
    None, Exit, Back, Settings, CreateRoom, JoinRoom, Decide, Cancel, OtherSettings, DeckSelect, Preemptive, DamageDefalut, DamageAnimeSpecial,
    Submit, Refresh,
}

/// <summary>What the matchmaker's screens share: their buttons, and the way out.</summary>
public abstract class LayerMatchmaker : LayerWorkshop<ModelMatchmaker, MatchmakerButtonId>
{
    protected void Leave(int exitCode = -1)
    {
        PullLayer();
        ExitCode = exitCode;
    }

    protected static StateStackResult SqStateExit(StateStack s)
    {
        if (s.Began) SharedStateDelegates.PushStateTransition(s, Director.PrevScene is "" or SharedStateDelegates.BootUp ? "DebugMenu" : Director.PrevScene, 0);
        return StateStackResult.Yield;
    }
}
