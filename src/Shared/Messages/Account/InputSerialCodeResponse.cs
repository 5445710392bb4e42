namespace Nexa;

public sealed class InputSerialCodeResponse : SuccessResponse
{
    public RewardItemListParam[] RewardItemList { get; set; }

    public sealed class RewardItemListParam : RewardRow;
}
