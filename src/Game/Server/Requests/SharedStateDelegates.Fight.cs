using Client.Scenes.Adventure;
using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Nexa;
using Server.Common;
using Server.Request;

namespace Plinth.Process;

/// <summary>Requests of stories and fights.</summary>
public sealed partial class SharedStateDelegates
{
    public static void PushStateRequestCheckNewStoryApi(StateStack s) => Push(s, ApiRules.CheckNewStory, WebAPI.checkNewStory, _ => ModelAdventure.ResetInterruptedData());
    public static void PushStateRequestStartStoryApi(StateStack s, long id) => Push(s, ApiRules.StartStory, () => WebAPI.startStory(id), _ => ModelAdventure.ResetInterruptedData());

    public static void PushStateRequestStartFightApi(StateStack s, FightType type, long id, long deckId, bool isQuickFight, int fightCount, long opponentFriendId, long opponentClanId, long id2) =>
        Push(s, ApiRules.StartFight, () => WebAPI.startFight((int)type, id, id2, deckId, opponentFriendId, opponentClanId, isQuickFight, fightCount));

    /// <summary>Against a friend.</summary>
    public static void PushStateRequestStartFightApi(StateStack s, long deckId, long opponentFriendId, long opponentClanId) =>
        Push(s, ApiRules.StartFriendFight, () => WebAPI.startFight((int)FightType.Friend, opponentFriendId, 0, deckId, opponentFriendId, opponentClanId, false, 0));

    public static void PushStateRequestResultFightApi(StateStack s, ResultFightRequestApiData fightData) => Push(s, ApiRules.ResultFight, () =>
    {
        // After a break the server has perhaps closed the fight already and names it no more: by its own name it gives the same answer again.
        if (string.IsNullOrEmpty(gv.Instance?.FightSessionId)) gv.Instance?.FightSessionId = fightData.fightSessionId;
        return WebAPI.resultFight(
            fightData.getShpIds, fightData.clearMissionIds, fightData.times, fightData.attackPowers, fightData.attackPowersNoBoost,
            fightData.driveCheckTriggers, fightData.damageCheckTriggers, fightData.damage, fightData.turnCount, fightData.isRetire);
    });

    public static void PushStateRequestCheckFightDisconnectApi(StateStack s, bool isInvalidMatch) => Push(s, ApiRules.CheckFightDisconnect, () => WebAPI.checkFightDisconnect(isInvalidMatch));
    public static void PushStateRequestSendInviteRoomFight(StateStack s, long friendId, string roomId) => Push(s, ApiRules.SendInviteRoomFight, () => WebAPI.sendInviteRoomFight(friendId, roomId));
    public static void PushStateRequestDeleteInviteRoomFight(StateStack s, long friendId) => Push(s, ApiRules.DeleteInviteRoomFight, () => WebAPI.deleteInviteRoomFight(friendId));
    public static void PushStateRequestGetFightableFriendListApi(StateStack s, string roomId) => Push(s, ApiRules.GetFightableFriendList, () => WebAPI.getFightableFriendList(roomId));
}
