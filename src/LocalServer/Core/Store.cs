using Microsoft.Data.Sqlite;

namespace Sixfold.LocalServer;

/// <summary>Everything that the server keeps, in one file. What a transaction has committed survives a crash of the process or the machine.</summary>
internal sealed class Store : IDisposable
{
    /// <summary>The steps of the schema. For a change, add a step: those that are here have already run somewhere and must never change.</summary>
    private static readonly string[] Steps =
    [
        """
        CREATE TABLE meta (name TEXT PRIMARY KEY, value) WITHOUT ROWID;
        CREATE TABLE account (id INTEGER PRIMARY KEY, uuid TEXT UNIQUE NOT NULL, friend INTEGER UNIQUE NOT NULL, session TEXT NOT NULL);
        CREATE TABLE session (id TEXT PRIMARY KEY, account INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE owned (account INTEGER, id INTEGER, kind INTEGER NOT NULL, count INTEGER NOT NULL, total INTEGER NOT NULL, PRIMARY KEY (account, id)) WITHOUT ROWID;
        CREATE TABLE doc (account INTEGER, name TEXT, stamp INTEGER NOT NULL, json TEXT NOT NULL, PRIMARY KEY (account, name)) WITHOUT ROWID;
        CREATE TABLE answer (account INTEGER, call TEXT, data TEXT NOT NULL, text TEXT NOT NULL, UNIQUE (account, call));
        """,
        // Requests used to be stored in the clear; now they are hashed.
        "DELETE FROM answer",
    ];

    /// <summary>Seconds to wait for another program's lock.</summary>
    private const int Patience = 3;
    /// <summary>SQLite's codes for a damaged file, and for one that is no longer a database.</summary>
    private const int Corrupt = 11, NoDatabase = 26;

    private readonly SqliteConnection _db;
    private readonly Dictionary<string, SqliteCommand> _commands = [];

    /// <param name="file">Null: a store that ends with the process. A damaged one fails, see <see cref="IsDamage"/>.</param>
    public Store(string? file)
    {
        if (file != null) Private(file);
        _db = new(new SqliteConnectionStringBuilder { DataSource = file ?? ":memory:", Pooling = false, DefaultTimeout = Patience }.ToString());
        try
        {
            _db.Open();
            Run("PRAGMA journal_mode = WAL");
            Run("PRAGMA synchronous = FULL");
            Check();
            Upgrade(file);
        }
        catch
        {
            _db.Dispose();
            throw;
        }
    }

    public static bool IsDamage(Exception e) => e is SqliteException { SqliteErrorCode: Corrupt or NoDatabase };

    /// <summary>Rows written since the store was opened.</summary>
    public long Changes => One<long>("SELECT total_changes()");

    private int Version => (int)One<long>("PRAGMA user_version");
    public bool HasPlayers => One<long>("SELECT EXISTS (SELECT 1 FROM account)") > 0;

    /// <summary>The game clock's offset from the machine's; read by every call, so that it can be changed while a server runs.</summary>
    public TimeSpan ClockOffset { get => TimeSpan.FromSeconds(Meta("clock")); set => SetMeta("clock", (long)value.TotalSeconds); }

    public long Meta(string name) => One<long>("SELECT value FROM meta WHERE name = @0", name);
    public void SetMeta(string name, long value) => Run("INSERT OR REPLACE INTO meta VALUES (@0, @1)", name, value);

    public void Run(string sql, params ReadOnlySpan<object> values) => Command(sql, values).ExecuteNonQuery();

    /// <summary>Undoes the open transaction. If the disk is full, SQLite may already have done so by itself.</summary>
    public void Rollback()
    {
        if (SQLitePCL.raw.sqlite3_get_autocommit(_db.Handle) == 0) Run("ROLLBACK");
    }

    /// <summary>The first column of the first row; the type's default when there is none.</summary>
    public T? One<T>(string sql, params ReadOnlySpan<object> values) => Command(sql, values).ExecuteScalar() is { } value and not DBNull ? (T)value : default;

    public List<T> All<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object> values)
    {
        using var reader = Command(sql, values).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(read(reader));
        return rows;
    }

    /// <summary>Fails when something in the file can't be read: a page, or a document.</summary>
    public void Check()
    {
        var fault = One<string>("PRAGMA quick_check(1)");
        if (fault == "ok" && Version > 0 && Version <= Steps.Length)
            fault = One<string>("SELECT 'document ' || name FROM doc WHERE NOT json_valid(json)") ?? fault;
        if (fault != "ok") throw new SqliteException(fault, Corrupt);
    }

    /// <summary>Copies the whole store into another file, which appears when it is complete.</summary>
    public void CopyTo(string file)
    {
        var unfinished = file + ".tmp";
        File.Delete(unfinished);
        Private(unfinished);
        Run("VACUUM INTO @0", unfinished);
        using (var written = new FileStream(unfinished, FileMode.Open, FileAccess.Write)) written.Flush(flushToDisk: true);
        File.Move(unfinished, file, true);
    }

    public void Dispose() => _db.Dispose();

    /// <summary>Lets only its owner read a file: the ids in it open accounts. The files that SQLite puts beside it get the same rights.</summary>
    public static void Private(string file)
    {
        if (OperatingSystem.IsWindows()) return;
        const UnixFileMode owner = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        if (File.Exists(file)) File.SetUnixFileMode(file, owner);
        else new FileStream(file, new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = owner }).Dispose();
    }

    private SqliteCommand Command(string sql, ReadOnlySpan<object> values)
    {
        if (!_commands.TryGetValue(sql, out var command))
        {
            _commands[sql] = command = _db.CreateCommand();
            command.CommandText = sql;
            for (var i = 0; i < values.Length; i++) command.Parameters.Add(new() { ParameterName = $"@{i}" });
        }
        for (var i = 0; i < values.Length; i++) command.Parameters[i].Value = values[i];
        return command;
    }

    private void Upgrade(string? file)
    {
        // Two processes may open a new file at once.
        Run("BEGIN IMMEDIATE");
        var version = Version;
        Rollback();
        if (version == Steps.Length) return;
        if (version > Steps.Length) throw new InvalidOperationException($"{file} comes from a newer version of the game");
        if (version > 0) CopyTo($"{file}.{version}");
        Run("BEGIN IMMEDIATE");
        for (var step = Version; step < Steps.Length; step++) Run(Steps[step]);
        Run($"PRAGMA user_version = {Steps.Length}");
        Run("COMMIT");
    }
}
