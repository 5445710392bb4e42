namespace Nexa;

public sealed record GetQuestListRequest : HttpRequest<GetQuestListResponse>;

public sealed class GetQuestListResponse : SuccessResponse
{
    public UserQuestListParam[] UserQuestList { get; set; }
    public int AchievedCountFightersQuest { get; set; }
    public int AchievedCountOtherQuest { get; set; }

    public sealed class UserQuestListParam : QuestRow;
}
