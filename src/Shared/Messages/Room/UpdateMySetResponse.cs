namespace Nexa;

public sealed class UpdateMySetResponse : SuccessResponse
{
    /// <summary>Whole, also when it was deleted.</summary>
    public UserMySetParam? UserMySet { get; set; }
    public bool IsDelete { get; set; }

    public sealed class UserMySetParam : RoomSetRow;
}
