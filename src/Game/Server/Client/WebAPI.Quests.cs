using Nexa;

namespace Server.Request;

/// <summary>Quests, grades and emblems.</summary>
public static partial class WebAPI
{
    public static ApiCall<GetQuestListResponse> getQuestList() => Post(new GetQuestListRequest(), parseGvGetQuestListResponse);
    public static ApiCall<ReceiveQuestRewardResponse> receiveQuestReward(long[] questIds) => Post(new ReceiveQuestRewardRequest(questIds), parseGvReceiveQuestRewardResponse);
    public static ApiCall<UpgradeFGResponse> upgradeFG() => Post(new UpgradeFGRequest(), parseGvUpgradeFGResponse);
    public static ApiCall<ReceiveEmblemResponse> receiveEmblem() => Post(new ReceiveEmblemRequest(), parseGvReceiveEmblemResponse);

    public static GetQuestListResponse parseGvGetQuestListResponse(GetQuestListResponse response) => Keep(response, player =>
        player.KeepQuests(response.AchievedCountFightersQuest, response.AchievedCountOtherQuest, response.UserQuestList));

    public static ReceiveQuestRewardResponse parseGvReceiveQuestRewardResponse(ReceiveQuestRewardResponse response) => Keep(response, player =>
    {
        player.Trade(response.ItemTradeList);
        player.KeepClans(response.UserClanInfoList);
        player.updateFg(response.Fg, response.Stamina, response.MaxStamina, response.LastRecoveredTime);
        player.KeepQuests(response.AchievedCountFightersQuest, response.AchievedCountOtherQuest, response.UserQuestList);
    });

    public static UpgradeFGResponse parseGvUpgradeFGResponse(UpgradeFGResponse response) => Keep(response, player =>
    {
        player.Trade(response.ItemTradeList);
        player.KeepClans(response.UserClanInfoList);
        player.updateFg(response.Fg, response.Stamina, response.MaxStamina, response.LastRecoveredTime);
        player.KeepQuests(response.AchievedCountFightersQuest, response.AchievedCountOtherQuest, response.UserQuestList);
    });

    public static ReceiveEmblemResponse parseGvReceiveEmblemResponse(ReceiveEmblemResponse response) => Keep(response, player => player.Trade(response.ItemTradeList));
}
