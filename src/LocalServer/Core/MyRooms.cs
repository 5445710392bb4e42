namespace Sixfold.LocalServer;

/// <summary>What rooms may hold, the rooms of invented players, and how many likes a room has.</summary>
internal static class MyRooms
{
    /// <summary>The present of the day. It is no furniture: somebody holds it up.</summary>
    private const long DaysPresent = 7109900001;
    private const long FirstRoom = 1;
    private const int MostLikesADay = 3, Curious = 3;

    /// <summary>Gives the first room and everything in it, to new players and to those who began before there were rooms.</summary>
    public static void MoveIn(Call c)
    {
        var own = c.Doc<OwnRoom>();
        if (own.Now != null || c.Master.Get<DefaultMyRoomDataTable>()[FirstRoom] is not { } first) return;
        own.Now = RoomLayout.Of(first);
        own.LookedInUntil = GameDay.Of(c.Now);
        foreach (var thing in Things(own.Now).GroupBy(id => id)) c.Give(thing.Key, Math.Max(0, thing.Count() - c.Owned(thing.Key)));
        // The login's answer lists everything that the player owns: these things needn't be reported separately.
        c.Booked.Clear();
    }

    /// <summary>The likes of the player's room. Invented players look in every day; a redecorated room has more visitors.</summary>
    public static int Likes(Call c)
    {
        var (own, today) = (c.Doc<OwnRoom>(), GameDay.Of(c.Now));
        // If the clock was ahead, visitors would stay away until it got there again.
        own.LookedInUntil = Math.Min(own.LookedInUntil, today);
        for (; own.LookedInUntil < today; own.LookedInUntil++) own.Likes += 1 + Draws.Mixed(c.Account, own.LookedInUntil) % MostLikesADay;
        if (own.IsChanged && own.LookedInUntil > 0 && own.Likes % 2 == 0) own.Likes += Curious;
        own.IsChanged = false;
        return own.Likes;
    }

    /// <summary>The likes of any player's room.</summary>
    public static int LikesOf(Call c, long friendId)
    {
        if (c.Server.Neighbours[friendId] is { } one) return one.Number * 37 % 400 + 12 + (c.Doc<OwnRoom>().Liked.Contains(friendId) ? 1 : 0);
        return c.Find(friendId)?.Doc<OwnRoom>().Likes ?? 0;
    }

    /// <summary>A player's room; null: there is none.</summary>
    public static RoomLayout? Of(Call c, long friendId)
    {
        var room = c.Server.Neighbours[friendId] is { } one ? Of(c.Master, one) : c.Find(friendId)?.Doc<OwnRoom>().Now;
        return room != null && c.Doc<OwnRoom>().IsStreetTorn ? Torn(room) : room;
    }

    /// <summary>Removes from a layout what the player doesn't own, or owns fewer of, and whatever is on the wrong layer.</summary>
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

        bool IsFigure(long id) => ItemKinds.Of(c.Master, id) == ItemType.MyRoomCharacter;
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
            Figures = Fit([.. wanted.Figures.Distinct().Where(IsFigure).Select(id => Take(id, 0)).Where(id => id != 0)], 5),
        };
    }

    private static IEnumerable<long> Things(RoomLayout room) =>
        [.. room.Furniture.Concat(room.Rugs).Concat(room.Walls).Concat(room.Figures).Append(room.Floor).Append(room.Wallpaper).Where(id => id != 0)];

    /// <summary>An invented player's room: a prepared one with other papers, furniture and figures.</summary>
    private static RoomLayout? Of(MasterData data, Neighbour one)
    {
        var rooms = data.Get<DefaultMyRoomDataTable>().Records.Where(room => room.Id != FirstRoom).ToArray();
        if (rooms.Length == 0) return null;
        var room = RoomLayout.Of(rooms[one.Number % rooms.Length]);
        // Floor and walls come from the same prepared room, so they match. Neighbours with the same plan take them from different ones.
        var papers = rooms[(one.Number + one.Number / rooms.Length + one.Number / (rooms.Length * rooms.Length)) % rooms.Length];
        (room.Floor, room.Wallpaper) = (papers.FloorPatternId, papers.WallPatternId);
        Rearrange(data, room, one.Number);
        var figures = data.Get<MyRoomCharacterTable>().Records.DistinctBy(figure => figure.IndividualId).ToArray();
        var lives = room.Figures.Count(id => id != 0);
        // Every plan is there twice, and only the first keeps its own fighter.
        if (one.Number * 2 > rooms.Length && figures.Length > 0)
            for (var i = 0; i < Math.Min(lives, figures.Length); i++) room.Figures[i] = figures[(one.Number + i) % figures.Length].Id;
        return room;
    }

    /// <summary>Swaps two out of three things for others of their kind and size, so that no neighbours' rooms are the same.</summary>
    private static void Rearrange(MasterData data, RoomLayout room, int number)
    {
        var pieces = data.Get<FurnitureTable>();
        var kinds = pieces.Records.Where(piece => piece.Id != DaysPresent).ToLookup(Kind, piece => piece.Id);
        static (int, int, int, int) Kind(FurnitureRecord piece) => (piece.ObtainItemType, piece.Category, piece.SizeX, piece.SizeY);
        foreach (var layer in (long[][])[room.Furniture, room.Rugs, room.Walls])
            for (var cell = 0; cell < layer.Length; cell++)
            {
                // Identical things in a room stay identical: four chairs around a table.
                var chance = Draws.Mixed(number, layer[cell]);
                if (layer[cell] == 0 || chance % 3 == 0 || pieces[layer[cell]] is not { } piece) continue;
                var others = kinds[Kind(piece)].ToArray();
                layer[cell] = others[chance / 3 % others.Length];
            }
    }

    /// <summary>Damages a room as an old save might be: unknown things, several in one cell, and directions that don't exist.</summary>
    private static RoomLayout Torn(RoomLayout room)
    {
        const long unknown = 7199999999;
        var most = room.Furniture.Max();
        for (var i = 0; i < 100; i += 9) (room.Furniture[i], room.FurnitureDirs[i]) = (i % 2 == 0 ? most : unknown, 7);
        for (var i = 0; i < 90; i += 11) room.Walls[i] = i % 2 == 0 ? most : unknown;
        (room.Rugs[55], room.RugDirs[55], room.Floor, room.Figures[1]) = (unknown, -3, unknown, unknown);
        return room;
    }

    /// <summary>Puts a prepared room among the saved layouts.</summary>
    [AccountWord]
    private static void Layout(Call c, long room, string name)
    {
        var own = c.Doc<OwnRoom>();
        if (c.Master.Get<DefaultMyRoomDataTable>()[room] is { } plan)
            own.Saved.Add(new() { Id = ++own.LastSaved, Index = own.Saved.Count, Name = name, Layout = Kept(c, RoomLayout.Of(plan)) });
    }

    /// <summary>Makes this many shop articles look new, some of each kind, as if they had been added since the player's last visit.</summary>
    [AccountWord]
    private static void NewOffers(Call c, long count)
    {
        var all = c.Master.Get<MyRoomShopTable>().Records;
        var came = Enumerable.Range(0, (int)count).Select(i => all[(int)(i * all.Count / count)].Id).ToHashSet();
        c.Doc<OwnRoom>().Offered = all.Where(offer => !came.Contains(offer.Id)).ToDictionary(offer => offer.Id, _ => 0L);
    }

    [AccountWord] private static void Likes(Call c, long count) => c.Doc<OwnRoom>().Likes = (int)count;
    [AccountWord] private static void TornStreet(Call c, long torn) => c.Doc<OwnRoom>().IsStreetTorn = torn > 0;
}
