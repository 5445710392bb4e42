using Client.Scenes.Fight;
using Plinth.Networking;

namespace Client.Scenes.Menus;

/// <summary>The search: into another player's room, or into a new one to wait there.</summary>
public sealed partial class LayerFightReceptionAutoMatch
{
    /// <summary>Two players who start at the same moment find nobody, and each opens a room. After this many seconds alone a player searches again.</summary>
    private const float AloneLeast = 3, AloneMost = 6;
    /// <summary>How many seconds the opponent is shown before the fight.</summary>
    private const float FoundSeconds = 0.5f;
    /// <summary>How many seconds without a connection the search survives.</summary>
    private const float Patience = 6;
    /// <summary>How many seconds to wait for a player who is there but doesn't answer: otherwise the search would never end.</summary>
    private const float AnswerSeconds = 5;
    private const string ConnectionFailed = "FIGHTRECEPTION_ROOMS-NETWORK_CONNECTION_FAILED";

    private SettingData.Player? _opponent;
    private bool _isReady;

    /// <summary>Beginners meet the computer at once.</summary>
    private static bool MeetsComputer => IsMatchInfo(FightMode.RankMatching, RankGroup.E);

    private IEnumerator StateAutoMatching_(StateStack s)
    {
        if (MeetsComputer)
        {
            MayCancel(false);
            yield return StateStartFightWithCpu_(s);
            yield break;
        }

        _isSearching = true;
        var patience = Chance.Show.Float(AloneLeast, AloneMost);
        var heard = 0f;
        while (_searched < MathingWaitTime)
        {
            yield return StateJoinRoom_(s);
            if (!Comm.InRoom)
            {
                yield return SharedCoroutines.WaitForRealSeconds(0.1f);
                if (_searched - heard < Patience) continue;
                yield return StateDisconnectError_(s);
                yield break;
            }

            yield return StateWaitingRoom_(_searched + patience);
            // In a tournament beginners meet players from more ranks, some of whom don't search for beginners: so these have to keep searching.
            patience = GameData.SelectedFightMode == FightMode.ShopTournament ? Chance.Show.Float(AloneLeast, AloneMost) : MathingWaitTime;
            if (_opponent != null) yield return CoShowOpponent(s, () => Comm.PlayerCount == MaxPlayer);
            if (_opponent != null)
            {
                yield return StateStartFightWithPlayer_(s);
                yield break;
            }

            heard = _searched;
            if (Comm.InRoom && _searched < MathingWaitTime) yield return CoAsk(() => Comm.LeaveRoom(false, false));
        }

        Comm.Abort();
        // A tournament only lasts for a while: a lack of opponents shouldn't end anybody's evening on its ladder.
        if (GameData.SelectedFightMode == FightMode.ShopTournament || IsMatchInfo(FightMode.RankMatching, RankGroup.B))
        {
            yield return StateStartFightWithCpu_(s);
            yield break;
        }

        _isSearching = false;
        MenuStateDelegates.PushStateShowDialog(s, this, "FIGHTRECEPTION_NOBODY_FOUND");
        yield return null;
        AutoMatchCancel(s);
    }

    private IEnumerator StateJoinRoom_(StateStack s)
    {
        if (!Comm.Connected)
        {
            SharedStateDelegates.PushStateConnectToRooms(s, removeProperties: false, autoJoinLobby: false);
            yield return null;
        }

        GetReady(false);
        var lobby = new TypedLobby { Name = LobbyName };
        foreach (var range in Ranges())
            for (var trial = 1; trial <= MaxRetrySearchWinRate && !Comm.InRoom && Comm.Connected; trial++)
                yield return CoAsk(() => Comm.JoinRoom(MaxPlayer, lobby, Filter(Director.EnvironmentIndex, GetMySubRank(), GetMyWinRate(), range, trial)));
        if (!Comm.InRoom && Comm.Connected) yield return StateCreateRoom_(lobby);
        SettingData.RoomName = Comm.CurrentRoom?.Name ?? "";
    }

    /// <summary>Opens a room, which others find by its properties.</summary>
    private static IEnumerator StateCreateRoom_(TypedLobby lobby) =>
        CoAsk(() => Comm.CreateRoom("", new()
        {
            MaxPlayers = MaxPlayer,
            Properties =
            {
                [AutoMatchKeyName] = GetMySubRank(), [WinRateKeyName] = GetMyWinRate(), [RoomPhaseKeyName] = 0,
                [EnvironmentKeyName] = Director.EnvironmentIndex, [IsExistBattleVersionKeyName] = true,
            },
            LobbyProperties = [AutoMatchKeyName, WinRateKeyName, RoomPhaseKeyName, EnvironmentKeyName, IsExistBattleVersionKeyName],
        }, lobby));

    private static IEnumerator CoAsk(Func<bool> ask)
    {
        ask();
        while (Comm.IsDuringRequest) yield return null;
    }

    /// <summary>Waits until both players are ready and have shown their decks. If one leaves before that, the room is open again.</summary>
    private IEnumerator StateWaitingRoom_(float until)
    {
        _opponent = null;
        var silent = 0f;
        while (Comm.InRoom && _opponent == null && (_isReady ? silent < AnswerSeconds : _searched < Math.Min(until, MathingWaitTime)))
        {
            if ((Comm.PlayerCount == MaxPlayer) != _isReady) GetReady(!_isReady);
            silent = _isReady ? silent + Clock.Delta : 0;
            if (_isReady && Comm.IsPlayerSynchronized(ReadyKeyName, 1) && Comm.GetRoomCustomProperty(RoomPhaseKeyName, 0) == 1)
            {
                _opponent = GetOpponentPlayer();
                if (_opponent == null) yield break;
            }
            else
            {
                yield return null;
            }
        }
    }

    /// <summary>Sets whether the player is ready. The deck is sent first, so that it's known as soon as the player counts as ready.</summary>
    private void GetReady(bool value)
    {
        _isReady = value;
        if (value) Comm.SetPlayerCustomProperty(SettingsKeyName, SettingData.P1!.ToBytes());
        Comm.SetPlayerCustomProperty(ReadyKeyName, value ? 1 : 0);
        if (Comm.InRoom) Comm.SetRoomCustomProperty(RoomPhaseKeyName, value ? 1 : 0, masterOnly: false);
    }

    /// <summary>The opponent; null if their cards aren't known here, or if it's the local player.</summary>
    private SettingData.Player? GetOpponentPlayer()
    {
        var other = Comm.OtherPlayers.FirstOrDefault();
        var bytes = Comm.GetPlayerCustomProperty<byte[]?>(other, SettingsKeyName, null);
        return bytes != null && RoomFightUtil.ReadPlayer(bytes) is { } player && player.UserId != SettingData.P1!.UserId ? player : null;
    }

    /// <summary>The paper slides away, and the opponent steps into the light. If they leave now, the search continues.</summary>
    private IEnumerator CoShowOpponent(StateStack s, Func<bool> isThere)
    {
        _isSearching = false;
        MayCancel(false);
        SceneFight.LoadAhead(SettingData.P1!, _opponent!);
        var kit = Model!.GetItemKit();
        MenuStateDelegates.PushStateFigureLoader(s, [Doubles.SkinBeside(_opponent!.SkinId, SettingData.P1!.SkinId)], kit.ObjectPool!);
        yield return null;
        GameHelper.SetActive(_searching, false);
        GameHelper.SetActive(_found, true);
        _foundLabel?.Text = GameData.GetLocalizedText("MATCHING_FOUND", _opponent.UserName);
        _door?.Open(kit, _opponent, SettingData.P1!);
        for (var left = FoundSeconds; left > 0 && isThere(); left -= Clock.Delta) yield return null;
        if (isThere()) yield break;
        _opponent = null;
        _isSearching = true;
        GameHelper.SetActive(_searching, true);
        GameHelper.SetActive(_found, false);
        _door?.Close();
        MayCancel(true);
    }

    private IEnumerator StateDisconnectError_(StateStack s)
    {
        _isSearching = false;
        Comm.Abort();
        MenuStateDelegates.PushStateShowDialog(s, this, ConnectionFailed);
        yield return null;
        AutoMatchCancel(s);
    }
}
