using Nexa;

namespace Server.Request;

/// <summary>Rooms.</summary>
public static partial class WebAPI
{
    public static GetMyRoomResponse parseGvGetMyRoomResponse(GetMyRoomResponse response) =>
        Keep(response, player => player.updateMyRoomGoodCount(response.GoodCount));
    public static SyncMyRoomResponse parseGvSyncMyRoomResponse(SyncMyRoomResponse response) =>
        Keep(response, player => player.updateMyRoomGoodCount(response.GoodCount));
}
