using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Plinth.Networking;
using Server.Common;
using Sixfold.Shared.Rooms;

namespace Client.Scenes.Menus;

/// <summary>What happens at the table: decks, readiness, who comes and who goes.</summary>
public sealed partial class LayerFriendFightTop
{
    /// <summary>How many seconds a spectator stays at a table with two empty seats.</summary>
    private const float DispersionSeconds = 60;

    private gv.UserDeck? OwnDeck => gv.Instance?.UserDeckList?.Find(deck => deck.DeckId == _me?.DeckId);

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (MenuStateDelegates.PushStateAssetVersionChangedSequence(s))
        {
            Comm.Abort();
            return StateStackResult.Yield;
        }

        if (!Comm.InRoom)
        {
            s.Push(SqStateConnectToRooms(s));
            return StateStackResult.Yield;
        }

        _alone = IsSpectator && Below == null && Above == null ? _alone + Clock.Delta : 0;
        if (_alone > DispersionSeconds) CoStateRoomExit(s, "FRIENDFIGHT_ROOM_DISMISSED");
        else if (Comm.GetRoomCustomProperty(FightDefines.RoomPropSync, FightSyncId.Default) == FightSyncId.EndOfGame)
            CoStateRoomExit(s, "FRIENDFIGHT_ROOM_DISMISSED_FIGHT_FINISH");
        else if (!IsSpectator && Above != null && _me != null && (RoomFightUtil.GetIsFighting() || _me.Decided && Above.Decided))
            s.Push(SqStateStartFightWithPlayer(s));
        else if (Clicked.Id is not (FightTopButtonId.Ready or FightTopButtonId.Unready or FightTopButtonId.FriendInvite)
            || Clock.SinceStart - _largeSince > MeantForBefore)
            Act(s, Clicked.Id);
        return StateStackResult.Yield;
    }

    /// <summary>Shows the deck's figure on the seat as soon as it's loaded. Nothing waits for it.</summary>
    private void Seat(long skin)
    {
        if (skin == _seatedSkin) return;
        _seatedSkin = skin;
        _seating.Init();
        if (skin == 0)
        {
            _figure?.Clear();
            return;
        }

        _seating.Push(s =>
        {
            s.Pull();
            _figure?.Show(Model!.ObjectPool, skin, "wave");
            return StateStackResult.Yield;
        });
        MenuStateDelegates.PushStateFigureLoader(_seating, [skin], Model!.ObjectPool);
    }

    private void Act(StateStack s, FightTopButtonId button)
    {
        if (button != FightTopButtonId.None) SoundManager.PlayCommon(button == FightTopButtonId.Back ? "cancel" : "decide_small");
        switch (button)
        {
            case FightTopButtonId.RoomIdCopy:
                Device.Clipboard = RoomIdConverter.GetRoomIdToEnvironmentRoomName(Comm.CurrentRoom!.Name);
                MenuStateDelegates.PushStateShowDialog(s, this, "FRIENDFIGHT_ROOM_ID_COPIED");
                break;
            case FightTopButtonId.FriendInvite:
                LayerFightReceptionFriendInvite.Open(s, this, new(Comm.CurrentRoom?.Name ?? "", Model!.SpritePool));
                break;
            case FightTopButtonId.DeckView when OwnDeck is { } deck:
                LayerMenuDeckView.Open(
                    s, this, new(Model!.LoadedLayerMap, Model.MenuHeader, Model.GetItemKit(), new ModelDeck(deck), LayerMenuDeckView.DeckViewMode.Common));
                break;
            case FightTopButtonId.DeckSelect: s.Push(SqStateDeckSelect(s)); break;
            case FightTopButtonId.Ready: SqStateReady(s, true); break;
            case FightTopButtonId.Unready: SqStateReady(s, false); break;
            case FightTopButtonId.ViewSwap: _seat = RoomFightUtil.OtherSeat(_seat); break;
            case FightTopButtonId.Watch: SqStateStartFightWithSpectator(s); break;
            case FightTopButtonId.Back: SqStateExit(s); break;
        }
    }

    private void SqStateReady(StateStack s, bool value)
    {
        if (value && (OwnDeck is not { } deck || !ModelDeck.MayFight(deck)))
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "FRIENDFIGHT_READY_FAILED");
            return;
        }

        _me!.Decided = value;
        CommitMyPlayerData();
    }

    /// <summary>Meanwhile the others see that the player is choosing a deck. After a change the player has to press "ready" again.</summary>
    private IEnumerator SqStateDeckSelect(StateStack s)
    {
        PushStateFadeOut(s, 0.1f, isPullLayer: false);
        yield return null;
        RoomFightUtil.SetIsBuilding(true);
        var answer = MenuStateDelegates.PushStateShowDeckList(s, this, new(DeckMode.FriendFight));
        yield return null;
        RoomFightUtil.SetIsBuilding(false);
        PushStateFadeIn(s, Fade);
        yield return null;
        if (!gv.ExistsDeckId(answer.Choice) || gv.GetDeckAtDeckId(answer.Choice) is not { } deck) yield break;
        if (RoomFightUtil.GetIsFighting())
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "FRIENDFIGHT_DECK_CHANGE_FAILED_FIGHT");
            yield break;
        }

        _me!.Setup(deck);
        CommitMyPlayerData();
    }

    /// <summary>
    /// Frees the cushion of a spectator who has left. Every player who is still there does this; twice does no harm. The service frees the seats.
    /// </summary>
    private void OnPlayerMoved(RoomPlayer player, Presence presence)
    {
        if (presence == Presence.Here || RoomFightUtil.GetIsFighting()) return;
        if (RoomFightUtil.GetFightRole(player) == FightRole.Spectator) RoomFightUtil.RemoveSpectatorUserId(RoomFightUtil.GetUserId(player));
    }
}
