namespace Client.Scenes.BootUp;

/// <summary>
/// The scene that every start and every reset goes through. Whoever enters another scene first is sent here
/// and comes back to it with the same parcel.
/// </summary>
public sealed class SceneBootUp : SceneFrame<SceneModel>, IParcelRecipient
{
    /// <summary>Where a start without a destination leads.</summary>
    private const string FirstScene = "Lobby";

    private Parcel? _parcel;

    static SceneBootUp() => World.Resetting += () => NextScene = "";

    /// <summary>Where to go when the game has booted.</summary>
    public static string NextScene { get; set; } = "";

    protected override void OnStart()
    {
        base.OnStart();
        Director.Reboot();
        Fsm.Init(SqStateWaitForParcel);
    }

    /// <summary>It arrives one tick after the start; a boot without a scene change before it gets none.</summary>
    public void OnReceiveParcel(Parcel? parcel) => _parcel = parcel;

    private StateStackResult SqStateWaitForParcel(StateStack s)
    {
        s.Swap(SqStateLeave);
        SharedStateDelegates.PushStateWaitForFrames(s, 1);
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateLeave(StateStack s)
    {
        Director.BootUpFinished = true;
        var next = NextScene == "" ? FirstScene : NextScene;
        NextScene = "";
        SharedStateDelegates.PushStateTransitionWithParcel(s, next, _parcel);
        return StateStackResult.Yield;
    }
}
