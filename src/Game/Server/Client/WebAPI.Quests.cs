using Nexa;

namespace Server.Request;

/// <summary>Quests, grades and emblems.</summary>
public static partial class WebAPI
{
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
        player.TakeFirstDecks(response.ReleaseClanId);
    });
}
