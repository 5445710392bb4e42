namespace Nexa;

public sealed record UpdateMyRoomRequest(
    long[] MyRoomCharacterIds, long[] FurnitureIds, int[] FurnitureDirs, long[] RugIds, int[] RugDirs, long[] WallIds, long FloorPatternId,
    long WallPatternId) : HttpRequest<UpdateMyRoomResponse>;

public sealed class UpdateMyRoomResponse : SuccessResponse
{
    public UserMyRoomParam? UserMyRoom { get; set; }

    public sealed class UserMyRoomParam : RoomRow;
}
