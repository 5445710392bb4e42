namespace Sixfold.LocalServer;

/// <summary>What rooms may hold, who lives in those of the invented players, and who likes whose.</summary>
internal static class MyRooms
{
    private const long FirstRoom = 1;
    private const int MostLikesADay = 3, Curious = 3;

    /// <summary>The first room and all that stands in it, for new players and for those who played before there were rooms.</summary>
    public static void MoveIn(Call c)
    {
        var own = c.Doc<OwnRoom>();
        if (own.Now != null || c.Master.Get<DefaultMyRoomDataTable>()[FirstRoom] is not { } first) return;
        own.Now = RoomLayout.Of(first);
        own.LookedInUntil = GameDay.Of(c.Now);
        foreach (var thing in Things(own.Now).GroupBy(id => id)) c.Give(thing.Key, Math.Max(0, thing.Count() - c.Owned(thing.Key)));
        // The login tells all that one owns: it is no news of its own.
        c.Booked.Clear();
    }

    /// <summary>Invented players look in every day; whoever redecorates has more visitors.</summary>
    public static int Likes(Call c)
    {
        var (own, today) = (c.Doc<OwnRoom>(), GameDay.Of(c.Now));
        for (; own.LookedInUntil < today; own.LookedInUntil++) own.Likes += 1 + (int)((own.LookedInUntil * 7 + c.Account) % MostLikesADay);
        if (own.IsChanged && own.LookedInUntil > 0 && own.Likes % 2 == 0) own.Likes += Curious;
        own.IsChanged = false;
        return own.Likes;
    }

    /// <summary>Likes of anybody's room.</summary>
    public static int LikesOf(Call c, long friendId)
    {
        if (c.Server.Neighbours[friendId] is { } one) return one.Number * 37 % 400 + 12 + (c.Doc<OwnRoom>().Liked.Contains(friendId) ? 1 : 0);
        return c.Find(friendId)?.Doc<OwnRoom>().Likes ?? 0;
    }

    /// <summary>Null: nobody has this number.</summary>
    public static RoomLayout? Of(Call c, long friendId) => c.Server.Neighbours[friendId] is { } one ? Of(c.Master, one) : c.Find(friendId)?.Doc<OwnRoom>().Now;

    /// <summary>What he really owns, and not more of it, each thing on its own layer.</summary>
    public static RoomLayout Kept(Call c, RoomLayout wanted)
    {
        var left = new Dictionary<long, long>();
        var pieces = c.Master.Get<FurnitureTable>();
        long Take(long id, int kind)
        {
            if (id == 0 || (kind != 0 && pieces[id]?.ObtainItemType != kind)) return 0;
            if (!left.TryGetValue(id, out var count)) count = c.Owned(id);
            left[id] = count - 1;
            return count > 0 ? id : 0;
        }

        static T[] Fit<T>(T[] values, int length) => [.. values.Take(length).Concat(Enumerable.Repeat(default(T)!, Math.Max(0, length - values.Length)))];
        static int[] Ways(int[] values) => [.. Fit(values, 100).Select(way => (way % 4 + 4) % 4)];
        return new()
        {
            Furniture = [.. Fit(wanted.Furniture, 100).Select(id => Take(id, 1))],
            FurnitureDirs = Ways(wanted.FurnitureDirs),
            Rugs = [.. Fit(wanted.Rugs, 100).Select(id => Take(id, 2))],
            RugDirs = Ways(wanted.RugDirs),
            Walls = [.. Fit(wanted.Walls, 90).Select(id => Take(id, 3))],
            Floor = Take(wanted.Floor, 4),
            Wallpaper = Take(wanted.Wallpaper, 5),
            Figures = Fit([.. wanted.Figures.Distinct().Select(id => ItemKinds.Of(c.Master, id) == ItemType.MyRoomCharacter ? Take(id, 0) : 0).Where(id => id != 0)], 5),
        };
    }

    private static IEnumerable<long> Things(RoomLayout room) => [.. room.Furniture.Concat(room.Rugs).Concat(room.Walls).Concat(room.Figures).Append(room.Floor).Append(room.Wallpaper).Where(id => id != 0)];

    /// <summary>One of the prepared rooms, with papers and figures of his own.</summary>
    private static RoomLayout? Of(MasterData data, Neighbour one)
    {
        var rooms = data.Get<DefaultMyRoomDataTable>().Records.Where(room => room.Id != FirstRoom).ToArray();
        if (rooms.Length == 0) return null;
        var room = RoomLayout.Of(rooms[one.Number % rooms.Length]);
        long Paper(int kind, long own) => data.Get<FurnitureTable>().Records.Where(piece => piece.ObtainItemType == kind).ToArray() is { Length: > 0 } papers && one.Number > rooms.Length ? papers[one.Number * 5 % papers.Length].Id : own;
        (room.Floor, room.Wallpaper) = (Paper(4, room.Floor), Paper(5, room.Wallpaper));
        var figures = data.Get<MyRoomCharacterTable>().Records.DistinctBy(figure => figure.IndividualId).ToArray();
        var lives = room.Figures.Count(id => id != 0);
        if (one.Number > rooms.Length && figures.Length > 0)
            for (var i = 0; i < Math.Min(lives, figures.Length); i++) room.Figures[i] = figures[(one.Number + i) % figures.Length].Id;
        return room;
    }
}
