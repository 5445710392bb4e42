namespace Client.Scenes.Fight;

/// <summary>Points at which both clients wait for each other.</summary>
public sealed partial class SceneFight
{
    /// <param name="s">Where it runs.</param>
    /// <param name="value">The asking level's record: gets an error, and belongs to <paramref name="exit"/> in the meantime.</param>
    /// <param name="id">The barrier.</param>
    /// <param name="exit">True ends the waiting.</param>
    /// <param name="setIndicator">Shows that the program is busy.</param>
    public IEnumerator CoStateSyncing(StateStack s, StateValue value, FightSyncId id, Func<StateValue, bool>? exit, bool setIndicator)
    {
        NotBuilt.Answer();
        yield break;
    }
}
