namespace Nexa;

public sealed record UpdateTutorialStepRequest(long TutorialStep) : HttpRequest<UpdateTutorialStepResponse>;

public sealed class UpdateTutorialStepResponse : SuccessResponse
{
    public int PresentCount { get; set; }
    public long TutorialStep { get; set; }
    public ItemTradeListParam[] ItemTradeList { get; set; }
    public UserClanInfoListParam[] UserClanInfoList { get; set; }

    public sealed class ItemTradeListParam : ItemTradeRow;
    public sealed class UserClanInfoListParam : ClanInfoRow;
}
