using Client.Scenes.Adventure;
using Client.Scenes.FightResult;
using Nexa;
using Server.Common;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests for stories and fights.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateRequestCheckNewStoryApi(StateStack s) => Push(s, WebAPI.checkNewStory, _ => ModelAdventure.ResetInterruptedData());
    public static void PushStateRequestStartStoryApi(StateStack s, long id) => Push(s, () => WebAPI.startStory(id), _ => ModelAdventure.ResetInterruptedData());

    public static void PushStateRequestStartFightApi(
        StateStack s, FightType type, long id, long deckId, bool isQuickFight = false, int fightCount = 1,
        long opponentFriendId = 0, long opponentClanId = 0, long id2 = 0) =>
        Push(s, () => WebAPI.startFight((int)type, id, id2, deckId, opponentFriendId, opponentClanId, isQuickFight, fightCount));

    /// <summary>Starts a fight against a friend.</summary>
    public static void PushStateRequestStartFightApi(StateStack s, long deckId, long opponentFriendId, long opponentClanId) =>
        Push(s, ApiRules.StartFriendFight, () => WebAPI.startFight(
            (int)FightType.Friend, opponentFriendId, 0, deckId, opponentFriendId, opponentClanId, false, 0));

    public static void PushStateRequestResultFightApi(StateStack s, ResultFightRequestApiData fightData) => Push(s, () =>
    {
        // After an interruption the server may have closed the fight already, and no longer name it: asked by the fight's own id, it repeats its answer.
        if (string.IsNullOrEmpty(gv.Instance?.FightSessionId)) gv.Instance?.FightSessionId = fightData.fightSessionId;
        return WebAPI.resultFight(
            fightData.getShpIds, fightData.clearMissionIds, fightData.times, fightData.attackPowers, fightData.attackPowersNoBoost,
            fightData.driveCheckTriggers, fightData.damageCheckTriggers, fightData.damage, fightData.turnCount, fightData.isRetire);
    });

    public static void PushStateRequestSendInviteRoomFight(StateStack s, long friendId, string roomId) =>
        Push(s, () => WebAPI.sendInviteRoomFight(friendId, roomId));
    public static void PushStateRequestDeleteInviteRoomFight(StateStack s, long friendId) => Push(s, () => WebAPI.deleteInviteRoomFight(friendId));
}
