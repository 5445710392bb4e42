using Plinth.Networking;

namespace Client.Scenes.Fight;

/// <summary>Points that both players must have reached before either goes on. Each tells the room how far it is.</summary>
public sealed partial class SceneFight
{
    /// <summary>Told by a ranked fight against a computer that began too long ago: the opponent counts as the winner by now.</summary>
    private const int ComputerWins = 1;

    private const double ReachSeconds = 1;

    /// <summary>The last barrier behind this client. The room hears of it until it knows.</summary>
    private FightSyncId _reached;
    private double _toldAt;

    /// <param name="s">Where it runs.</param>
    /// <param name="value">The asking level's record: gets an error, and belongs to <paramref name="exitFunc"/> in the meantime.</param>
    /// <param name="syncId">The barrier.</param>
    /// <param name="exitFunc">True ends the waiting.</param>
    /// <param name="setIndicator">Shows that the program is busy.</param>
    public IEnumerator CoStateSyncing(StateStack s, StateValue value, FightSyncId syncId, Func<StateValue, bool>? exitFunc, bool setIndicator)
    {
        (value.Error, value.Timer) = (0, 0);
        if (syncId == FightSyncId.EndOfLoading && HasComputerWon(Context.Settings!)) value.Error = ComputerWins;
        if (Context.IsSinglePlayer || Context.IsSpectatorRole) yield break;
        SystemUI.SetWaitingEnabled(true);
        if (setIndicator) SystemUI.SetProcessingIndicatorActive(true);
        while (true)
        {
            var rooms = Model!.CommManager;
            if (!rooms.InRoom)
            {
                yield return null;
                if (Context.ErrorCode == FightErrorCode.JoinRoomFailure)
                {
                    value.Error = (int)Context.ErrorCode;
                    break;
                }
            }

            if (ReachedBy(rooms.Player) != syncId) rooms.SetPlayerCustomProperty(FightDefines.PlayerPropSync, syncId);
            yield return null;
            if (exitFunc?.Invoke(value) == true || HasSyncedWithSyncId(syncId)) break;
            // An opponent who was started again comes here only when he is answered.
            if (syncId >= FightSyncId.EndOfMulligan && Model.GetResyncState() is { PlayerRole: FightRole.Player }) yield return CoStateSyncAsHost(s);
        }

        Reach(syncId);
        SystemUI.SetWaitingEnabled(false);
        if (setIndicator) SystemUI.SetProcessingIndicatorActive(false);
    }

    private void Reach(FightSyncId id)
    {
        (_reached, _toldAt) = (id, Clock.SinceStart);
        // The verdict comes first: who finds the fight ended looks for it.
        if (id == FightSyncId.EndOfGame && Context.IsPlayerRole && Context.HasJudged)
            Model!.CommManager.SetRoomCustomProperty(ModelFight.VerdictKey(Context.P1), Context.IsWinner ? 1 : 0, masterOnly: false);
        FightUtil.SetRoomSyncId(Context, id);
    }

    private bool HasToldVerdict =>
        FightUtil.GetRoomSyncId(Context, FightSyncId.Default) == FightSyncId.EndOfGame && Model!.VerdictOf(Context.P1) >= 0;

    /// <summary>Who is past a later barrier has passed this one.</summary>
    public bool HasSyncedWithSyncId(FightSyncId checkId) =>
        Context.IsSinglePlayer
        || Model!.CommManager.OtherPlayers.Append(Model.CommManager.Player!).Count(player => IsPlaying(player) && ReachedBy(player) >= checkId) >= 2;

    private bool IsPlaying(RoomPlayer player) =>
        Model!.CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropRole, FightRole.None) == FightRole.Player;
    private FightSyncId ReachedBy(RoomPlayer? player) => Model!.CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropSync, FightSyncId.Default);

    /// <summary>In a ranked fight that began too long ago.</summary>
    public static bool HasComputerWon(SettingData fight) =>
        fight is { IsSinglePlayer: true, FightType: FightType.Rank }
        && (Director.CurrentTime - fight.StartTime).TotalMinutes >= GameData.GetFightCPUWinMinutes();
}
