namespace Nexa;

public sealed record ReceiveQuestRewardRequest(long[] QuestIds) : HttpRequest<ReceiveQuestRewardResponse>;

public sealed class ReceiveQuestRewardResponse : SuccessResponse
{
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public UserQuestListParam[] UserQuestList { get; set; }
    public int Fg { get; set; }
    public int Stamina { get; set; }
    public int MaxStamina { get; set; }
    public DateTime LastRecoveredTime { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }
    public int AchievedCountFightersQuest { get; set; }
    public int AchievedCountOtherQuest { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserQuestListParam : QuestRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
}
