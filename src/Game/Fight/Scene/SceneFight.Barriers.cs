using Plinth.Networking;

namespace Client.Scenes.Fight;

/// <summary>Points that both players must reach before either goes on. Each client reports its progress to the room.</summary>
public sealed partial class SceneFight
{
    /// <summary>The error of a ranked fight against a computer that began too long ago: the opponent already counts as the winner.</summary>
    private const int ComputerWins = 1;

    private const double ReachSeconds = 1;

    /// <summary>The last barrier that this client has passed. It is reported until the room knows it.</summary>
    private FightSyncId _reached;
    private double _toldAt;

    /// <param name="s">Where it runs.</param>
    /// <param name="value">The asking level's record: receives the error; until then <paramref name="exitFunc"/> may use it.</param>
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
            // An opponent whose client was restarted gets here only after an answer.
            if (syncId >= FightSyncId.EndOfMulligan && Model.GetResyncState() is { PlayerRole: FightRole.Player }) yield return CoStateSyncAsHost(s);
        }

        Reach(syncId);
        SystemUI.SetWaitingEnabled(false);
        if (setIndicator) SystemUI.SetProcessingIndicatorActive(false);
    }

    private void Reach(FightSyncId id)
    {
        (_reached, _toldAt) = (id, Clock.SinceStart);
        // The verdict comes first: a client that finds the fight ended looks for it.
        if (id == FightSyncId.EndOfGame && Context.IsPlayerRole && Context.HasJudged)
            Model!.CommManager.SetRoomCustomProperty(ModelFight.VerdictKey(Context.P1), Context.IsWinner ? 1 : 0, masterOnly: false);
        FightUtil.SetRoomSyncId(Context, id);
    }

    private bool HasToldVerdict =>
        FightUtil.GetRoomSyncId(Context, FightSyncId.Default) == FightSyncId.EndOfGame && Model!.VerdictOf(Context.P1) >= 0;

    /// <summary>A player who has reached a later barrier has passed this one, too.</summary>
    public bool HasSyncedWithSyncId(FightSyncId checkId) =>
        Context.IsSinglePlayer
        || Model!.CommManager.OtherPlayers.Append(Model.CommManager.Player!).Count(player => IsPlaying(player) && ReachedBy(player) >= checkId) >= 2;

    private bool IsPlaying(RoomPlayer player) =>
        Model!.CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropRole, FightRole.None) == FightRole.Player;
    private FightSyncId ReachedBy(RoomPlayer? player) => Model!.CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropSync, FightSyncId.Default);

    /// <summary>True for a ranked fight against a computer that began too long ago.</summary>
    public static bool HasComputerWon(SettingData fight) =>
        fight is { IsSinglePlayer: true, FightType: FightType.Rank }
        && (Director.CurrentTime - fight.StartTime).TotalMinutes >= GameData.GetFightCPUWinMinutes();
}
