namespace Client.Scenes.Fight;

/// <summary>Brings clients that lost step together again.</summary>
public sealed partial class SceneFight
{
    /// <summary>This client asks for the fight as it now is.</summary>
    public IEnumerator CoStateSyncAsGuest(StateStack s, bool reboot) => Online();
    /// <summary>This client answers another one.</summary>
    public IEnumerator CoStateSyncAsHost(StateStack s) => Online();
    public IEnumerator CoStateSyncAsSpectator(StateStack s) => Online();

    private static IEnumerator Online()
    {
        NotBuilt.Answer();
        yield break;
    }
}
