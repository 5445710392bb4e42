using static Nexa.ErrorCode;

namespace Nexa;

[Refuses(Limit_Over_MySet_Count)]
public sealed record UpdateMySetRequest(
    long MySetId, int Index, string? SetName, long[] MyRoomCharacterIds, long[] FurnitureIds, int[] FurnitureDirs, long[] RugIds, int[] RugDirs,
    long[] WallIds, long FloorPatternId, long WallPatternId, bool IsDelete) : HttpRequest<UpdateMySetResponse>;

public sealed class UpdateMySetResponse : SuccessResponse
{
    /// <summary>The whole set, even if it was deleted.</summary>
    public UserMySetParam? UserMySet { get; set; }
    public bool IsDelete { get; set; }

    public sealed class UserMySetParam : RoomSetRow;
}
