using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Locked_Input_Serial_Code, Not_Exist_Serial_Code, Already_Used_Serial_Code, Limit_Over_Serial_Code, Over_Count_Serial_Code)]
public sealed record InputSerialCodeRequest(string? SerialCode) : HttpRequest<InputSerialCodeResponse>;

public sealed class InputSerialCodeResponse : SuccessResponse
{
    public RewardItemListParam[] RewardItemList { get; set; }

    public sealed class RewardItemListParam : RewardRow;
}
