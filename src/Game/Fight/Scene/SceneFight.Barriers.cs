using Plinth.Networking;

namespace Client.Scenes.Fight;

/// <summary>Points that both players must have reached before either goes on. Each tells the room how far it is.</summary>
public sealed partial class SceneFight
{
    /// <summary>Told by a ranked fight against a computer that began too long ago: the opponent counts as the winner by now.</summary>
    private const int ComputerWins = 1;

    /// <param name="s">Where it runs.</param>
    /// <param name="value">The asking level's record: gets an error, and belongs to <paramref name="exit"/> in the meantime.</param>
    /// <param name="id">The barrier.</param>
    /// <param name="exit">True ends the waiting.</param>
    /// <param name="setIndicator">Shows that the program is busy.</param>
    public IEnumerator CoStateSyncing(StateStack s, StateValue value, FightSyncId id, Func<StateValue, bool>? exit, bool setIndicator)
    {
        (value.Error, value.Timer) = (0, 0);
        if (Context.IsSinglePlayer && Context.IsRankFight && id == FightSyncId.EndOfLoading && BeganTooLongAgo()) value.Error = ComputerWins;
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

            if (ReachedBy(rooms.Player) != id) rooms.SetPlayerCustomProperty(FightDefines.PlayerPropSync, id);
            yield return null;
            if (exit?.Invoke(value) == true || HasSyncedWithSyncId(id)) break;
            if (id == FightSyncId.EndOfMulligan && Model.GetResyncState() is { PlayerRole: FightRole.Player })
            {
                s.Init(SqStateStartAsPlayer);
                s.Push(CoStateSyncAsHost(s));
                break;
            }
        }

        if (FightUtil.GetRoomSyncId(Context, FightSyncId.Default) < id) FightUtil.SetRoomSyncId(Context, id);
        SystemUI.SetWaitingEnabled(false);
        if (setIndicator) SystemUI.SetProcessingIndicatorActive(false);
    }

    /// <summary>Who is past a later barrier has passed this one.</summary>
    public bool HasSyncedWithSyncId(FightSyncId id) => Context.IsSinglePlayer || Model!.CommManager.OtherPlayers.Append(Model.CommManager.Player!).Count(player => IsPlaying(player) && ReachedBy(player) >= id) >= 2;

    private bool IsPlaying(RoomPlayer player) => Model!.CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropRole, FightRole.None) == FightRole.Player;
    private FightSyncId ReachedBy(RoomPlayer? player) => Model!.CommManager.GetPlayerCustomProperty(player, FightDefines.PlayerPropSync, FightSyncId.Default);

    private bool BeganTooLongAgo() => (GameData.GetSyncedServerTicks() - Context.Settings!.StartTime.Ticks) / TimeSpan.TicksPerMinute >= GameData.GetFightCPUWinMinutes();
}
