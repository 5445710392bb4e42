namespace Sixfold.LocalServer.Api;

/// <summary>The player's room, and those of others.</summary>
internal static class Room
{
    public static GetMyRoomResponse GetMyRoom(Call c)
    {
        var own = c.Doc<OwnRoom>();
        return new()
        {
            UserMyRoom = own.Now?.Row<GetMyRoomResponse.UserMyRoomParam>(),
            UserMySetList = [.. own.Saved.Select(set => set.Row<GetMyRoomResponse.UserMySetListParam>())],
            IsReceive = own.PresentOn == GameDay.Of(c.Now),
            AvailableDate = NextPresent(c, own),
            GoodCount = MyRooms.Likes(c),
        };
    }

    public static SyncMyRoomResponse SyncMyRoom(Call c)
    {
        var own = c.Doc<OwnRoom>();
        return new() { IsReceive = own.PresentOn == GameDay.Of(c.Now), AvailableDate = NextPresent(c, own), GoodCount = MyRooms.Likes(c) };
    }

    public static UpdateMyRoomResponse UpdateMyRoom(
        Call c, long[] MyRoomCharacterIds, long[] FurnitureIds, int[] FurnitureDirs, long[] RugIds, int[] RugDirs,
        long[] WallIds, long FloorPatternId, long WallPatternId)
    {
        var own = c.Doc<OwnRoom>();
        own.Now = MyRooms.Kept(c, Layout(MyRoomCharacterIds, FurnitureIds, FurnitureDirs, RugIds, RugDirs, WallIds, FloorPatternId, WallPatternId));
        own.IsChanged = true;
        return new() { UserMyRoom = own.Now.Row<UpdateMyRoomResponse.UserMyRoomParam>() };
    }

    /// <summary>Saves a layout; number 0 makes a new one. The answer to a deletion contains the deleted layout once more.</summary>
    public static UpdateMySetResponse UpdateMySet(
        Call c, long MySetId, int Index, string SetName, long[] MyRoomCharacterIds, long[] FurnitureIds, int[] FurnitureDirs, long[] RugIds, int[] RugDirs,
        long[] WallIds, long FloorPatternId, long WallPatternId, bool IsDelete)
    {
        var own = c.Doc<OwnRoom>();
        var set = own.Saved.Find(saved => saved.Id == MySetId);
        if (set == null)
        {
            if (own.Saved.Count >= OwnRoom.MostSaved) throw c.Refuse(ErrorCode.Limit_Over_MySet_Count);
            set = new() { Id = ++own.LastSaved };
            if (!IsDelete) own.Saved.Add(set);
        }

        (set.Index, set.Name) = (Index, SetName);
        set.Layout = MyRooms.Kept(c, Layout(MyRoomCharacterIds, FurnitureIds, FurnitureDirs, RugIds, RugDirs, WallIds, FloorPatternId, WallPatternId));
        if (IsDelete) own.Saved.Remove(set);
        return new() { UserMySet = set.Row<UpdateMySetResponse.UserMySetParam>(), IsDelete = IsDelete };
    }

    public static VisitMyRoomResponse VisitMyRoom(Call c, long FriendId)
    {
        if (MyRooms.Of(c, FriendId) is not { } room || c.Person(FriendId) is not { } owner) throw c.Refuse(ErrorCode.User_Not_Found);
        c.Doc<OwnRoom>().LastVisited = FriendId;
        return new() { UserMyRoom = room.Row<VisitMyRoomResponse.UserMyRoomParam>(), FriendData = owner.As<VisitMyRoomResponse.FriendDataParam>() };
    }

    /// <summary>Leads on to the house after the last one visited: none comes again before all the others, and those side by side differ most.</summary>
    public static VisitMyRoomRandomResponse VisitMyRoomRandom(Call c)
    {
        long[] street = [.. c.Server.Neighbours.All.Select(one => one.FriendId).Where(id => MyRooms.Of(c, id) != null)];
        if (street.Length == 0) throw c.Refuse(ErrorCode.Not_Find_Random_Visit);
        var last = Array.IndexOf(street, c.Doc<OwnRoom>().LastVisited);
        var visited = VisitMyRoom(c, street[last < 0 ? c.Chance.Next(street.Length) : (last + 1) % street.Length]);
        return new()
        {
            UserMyRoom = visited.UserMyRoom!.As<VisitMyRoomRandomResponse.UserMyRoomParam>(),
            FriendData = visited.FriendData!.As<VisitMyRoomRandomResponse.FriendDataParam>(),
        };
    }

    /// <summary>Likes a room. Each visitor has one like: a second one only returns the count.</summary>
    public static PostMyRoomGoodResponse PostMyRoomGood(Call c, long FriendId)
    {
        if (c.Person(FriendId) == null) throw c.Refuse(ErrorCode.User_Not_Found);
        if (c.Doc<OwnRoom>().Liked.Add(FriendId) && c.Find(FriendId) is { } other) other.Doc<OwnRoom>().Likes++;
        return new() { FriendId = FriendId, GoodCount = MyRooms.LikesOf(c, FriendId) };
    }

    public static ReceiveMyRoomPresentResponse ReceiveMyRoomPresent(Call c)
    {
        var (own, presents) = (c.Doc<OwnRoom>(), c.Master.Get<MyRoomCharacterPresentItemTable>().Records);
        if (own.PresentOn == GameDay.Of(c.Now) || presents.Count == 0) throw c.Refuse(ErrorCode.Not_Receive_Present);
        own.PresentOn = GameDay.Of(c.Now);
        var present = c.Chance.Draw(presents, row => row.Weight);
        c.Give(present.ItemId, present.Count);
        return new() { IsReceive = true, AvailableDate = NextPresent(c, own) };
    }

    private static DateTime NextPresent(Call c, OwnRoom own) => GameDay.Begin(c.Now).AddDays(own.PresentOn == GameDay.Of(c.Now) ? 1 : 0);

    private static RoomLayout Layout(
        long[] figures, long[] furniture, int[] ways, long[] rugs, int[] rugWays, long[] walls, long floor, long wallpaper) =>
        new()
        {
            Figures = figures,
            Furniture = furniture,
            FurnitureDirs = ways,
            Rugs = rugs,
            RugDirs = rugWays,
            Walls = walls,
            Floor = floor,
            Wallpaper = wallpaper,
        };
}
