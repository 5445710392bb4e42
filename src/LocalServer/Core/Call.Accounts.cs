namespace Sixfold.LocalServer;

/// <summary>Who the caller is.</summary>
internal sealed partial class Call
{
    private const int FriendIdFrom = 100_000_000, FriendIdBelow = 1_000_000_000;

    /// <summary>The number by which others find the player.</summary>
    public long FriendId => store.One<long>("SELECT friend FROM account WHERE id = @0", Account);

    /// <summary>The real player with this friend id; null: there is none.</summary>
    public Call? Find(long friendId) => server.Neighbours[friendId] != null ? null : FindFighter(friendId);

    /// <summary>The player with this friend id, or an invented one who has come to fight.</summary>
    public Call? FindFighter(long friendId) =>
        store.One<long>("SELECT id FROM account WHERE friend = @0", friendId) is var account and not 0 ? Of(account) : null;

    /// <summary>Switches to the account of an invented player who has come to fight before, and returns its machine's id; null: there is none.</summary>
    public string? Known(long friendId)
    {
        Account = store.One<long>("SELECT id FROM account WHERE friend = @0", friendId);
        return store.One<string>("SELECT uuid FROM account WHERE friend = @0", friendId);
    }

    /// <summary>The friend ids of players whose names contain this text.</summary>
    public IEnumerable<long> FindByName(string part)
    {
        const string query = @"SELECT friend FROM doc JOIN account ON account.id = doc.account
            WHERE doc.name = 'Player' AND json_extract(json, '$.Name') LIKE @0 ESCAPE '\' ORDER BY account.id";
        var letters = part.Replace(@"\", @"\\").Replace("%", @"\%").Replace("_", @"\_");
        return store.All(query, row => row.GetInt64(0), $"%{letters}%").Where(friend => server.Neighbours[friend] == null);
    }

    /// <summary>Opens an account for a machine that has none.</summary>
    public void Register(string uuid)
    {
        long friend;
        do friend = Random.Shared.Next(FriendIdFrom, FriendIdBelow); while (server.Neighbours[friend] != null
            || store.One<long>("SELECT id FROM account WHERE friend = @0", friend) != 0);
        Register(uuid, friend);
    }

    public void Register(string uuid, long friend)
    {
        store.Run("INSERT INTO account (uuid, friend, session) VALUES (@0, @1, '')", uuid, friend);
        Account = store.One<long>("SELECT last_insert_rowid()");
    }

    /// <summary>Moves the player to this machine. The old machine's session ends, and the player who was on this one is left without a machine.</summary>
    public void MoveTo(string uuid)
    {
        store.Run("UPDATE account SET uuid = @0 WHERE uuid = @1 AND id <> @2", GameServer.NewSecret(), uuid, Account);
        store.Run("UPDATE account SET uuid = @0, session = '' WHERE id = @1", uuid, Account);
    }

    /// <summary>Starts a new session; the client with the previous one learns that it is over.</summary>
    public void Enter()
    {
        Session = GameServer.NewSecret();
        store.Run("INSERT INTO session VALUES (@0, @1)", Session, Account);
        store.Run("UPDATE account SET session = @0 WHERE id = @1", Session, Account);
    }
}
