using Client.Scenes.Fight.AI;

namespace Client.Scenes.Fight;

/// <summary>
/// The scene "Fight": owns one fight, and plays it on three stacks. Every procedure reads the fight's progress afresh
/// and continues from there, so a fight can be saved, restored and taken over at any moment: nothing else may be remembered between ticks.
/// </summary>
public sealed partial class SceneFight : SceneFrame<ModelFight>, IParcelRecipient
{
    public FightContext Context => Model!.Context;
    public CommandManager CommandManager => Context.CommandManager!;
    public AbilityManager AbilityManager => Context.AbilityManager!;
    public AIManager AIManager { get; } = new();
    /// <summary>Everything is loaded, and the opponent is there. Until then nobody can win or run out of time.</summary>
    public bool LoadingFinished;

    /// <summary>Start, turns and end.</summary>
    public StateStack MainState => Hfsm[0];
    /// <summary>What a player may look at while the other one acts.</summary>
    public StateStack WaitState => Hfsm[1];
    /// <summary>The way into the room.</summary>
    public StateStack CommState => Hfsm[2];

    public override bool OnEnter()
    {
        if (!base.OnEnter()) return false;
        Hfsm = [new(16), new(4), new(4)];
        SceneHelper.UnloadInactiveScenes();
        if (!SharedStateDelegates.PushStateTransitionToBootUp(MainState, Name)) InitializeInternal();
        return true;
    }

    public void OnReceiveParcel(Parcel? parcel)
    {
        if (parcel != null) Model!.SetParcel(parcel);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        TargetFps = Clock.TargetFps = 60;
        Model = FightWiring.Join(Model);
        Model.SetFocusLayer(null);
    }

    protected override void OnDestroyed()
    {
        ReleaseGesture();
        StopListening();
        // A fight that is restarted never reached its exit.
        ReleaseCardPictures();
        base.OnDestroyed();
    }
}
