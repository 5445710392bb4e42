using Microsoft.Data.Sqlite;

namespace Sixfold.LocalServer.Tests;

/// <summary>What can happen to the file that stores the players.</summary>
public sealed class StoreTests : IDisposable
{
    private const int Page = 4096;
    private readonly string _folder = Directory.CreateTempSubdirectory("sixfold-store-").FullName;

    private static readonly Dictionary<string, Action<string>> Damages = new()
    {
        ["another file"] = file => File.WriteAllText(file, "no database at all, but long enough to look like one"),
        ["an empty first page"] = file => Overwrite(file, 0, 1),
        ["a page of nothing"] = file => Overwrite(file, 3, 1),
        ["many pages of nothing"] = file => Overwrite(file, 2, 8),
        ["cut off"] = file =>
        {
            using var stream = File.OpenWrite(file);
            stream.SetLength(stream.Length / 2);
        },
        ["an unreadable document"] = file =>
        {
            using var store = new Store(file);
            store.Run("UPDATE doc SET json = '{\"Name\":\"Fe' WHERE name = 'Player'");
        },
        ["a document with a wrong letter"] = file =>
        {
            using var store = new Store(file);
            store.Run("UPDATE doc SET json = replace(json, '\"Grade\":', '\"Grade\":-0.') WHERE name = 'Player'");
        },
    };

    /// <summary>There is nothing left that could be set aside.</summary>
    private static readonly Dictionary<string, Action<string>> Gaps = new()
    {
        ["emptied"] = file => File.WriteAllBytes(file, []),
        ["gone"] = File.Delete,
        ["never filled"] = file =>
        {
            File.Delete(file);
            new Store(file).Dispose();
        },
    };

    public static TheoryData<string> Ways => [.. Damages.Keys];

    private string StoreFile => Path.Combine(_folder, "server.db");

    public void Dispose() => Directory.Delete(_folder, true);

    [Theory, MemberData(nameof(Ways))]
    public void A_damaged_store_goes_on_from_its_last_copy(string damage)
    {
        // Each start keeps a copy of the state that it found.
        using (var player = new Caller(_folder, [])) Rename(player, "Fern");
        using (var player = new Caller(_folder, [])) Rename(player, "Moss");
        Damages[damage](StoreFile);

        using var later = new Caller(_folder, []);
        Assert.Equal("Fern", later.Login().UserData!.Name);
        Assert.Equal(later.Now, later.Server.Loss!.Since);
        Assert.Contains("2026/06/01 12:00", Assert.Single(later.Said));
        Assert.True(File.Exists(StoreFile + ".damaged"));
    }

    [Theory]
    [InlineData("emptied")]
    [InlineData("gone")]
    [InlineData("never filled")]
    public void A_store_without_players_goes_on_from_its_copy_as_soon_as_there_is_room_for_it(string gap)
    {
        using (var player = new Caller(_folder, [])) Rename(player, "Fern");
        using (var player = new Caller(_folder, [])) Rename(player, "Moss");
        Gaps[gap](StoreFile);
        var obstacle = Directory.CreateDirectory(StoreFile + ".next");
        Assert.ThrowsAny<Exception>(() => new Caller(_folder, []));
        obstacle.Delete();

        for (var start = 0; start < 2; start++)
        {
            using var later = new Caller(_folder, []);
            Assert.Equal("Fern", later.Login().UserData!.Name);
            Assert.Equal(start == 0 ? later.Now : null, later.Server.Loss?.Since);
        }
    }

    /// <summary>After an older version was started once, the newer one finds everything again.</summary>
    [Fact]
    public void What_another_version_has_written_is_never_replaced_by_the_copy()
    {
        using (var player = new Caller(_folder, [])) Rename(player, "Fern");
        using (var player = new Caller(_folder, [])) Rename(player, "Moss");
        using (var store = new Store(StoreFile))
        {
            store.SetMeta("writer", 1);
            // Another version may have a document of that name. Here it is the name of a class that isn't a document.
            store.Run("INSERT INTO doc VALUES (1, 'Progress', 0, '{}')");
        }

        using (var player = new Caller(_folder, [])) Assert.Equal("Moss", player.Login().UserData!.Name);
        using (var store = new Store(StoreFile)) store.SetMeta("writer", 1);
        Damages["a document with a wrong letter"](StoreFile);
        var before = File.ReadAllBytes(StoreFile);
        Assert.Contains("another version", Assert.Throws<InvalidOperationException>(() => new Caller(_folder, [])).Message);
        Assert.Equal(before, File.ReadAllBytes(StoreFile));

        // The player decides to delete the file.
        File.Delete(StoreFile);
        using (var player = new Caller(_folder, [])) Assert.Equal("Moss", player.Login().UserData!.Name);
    }

    [Fact]
    public void Without_a_good_copy_it_starts_over()
    {
        using (var player = new Caller(_folder, [])) Rename(player, "Fern");
        Damages["a page of nothing"](StoreFile);
        Damages["cut off"](StoreFile + ".copy");
        using var later = new Caller(_folder, []);
        Assert.Equal(("Juniper", null), (later.Login().UserData!.Name, later.Server.Loss!.Since));
    }

    [Fact]
    public void A_locked_store_refuses_calls_until_it_is_free_again()
    {
        using var player = new Caller(_folder, []);
        using (var other = new Store(StoreFile))
        {
            other.Run("BEGIN IMMEDIATE");
            Assert.Equal(ErrorCode.Already_Executed_Other_API, player.Ask<GetQuestListResponse>().ResultCode);
        }
        Assert.Equal(ErrorCode.None, player.Ask<GetQuestListResponse>().ResultCode);
    }

    [Fact]
    public void Nobody_else_can_read_it()
    {
        File.WriteAllBytes(StoreFile, []);
        using var player = new Caller(_folder, []);
        foreach (var file in Directory.GetFiles(_folder, "server.db*"))
            if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    private static void Rename(Caller player, string name) => Assert.Equal(name, player.Ask<ChangeStringResponse>(("ConfigKind", 3), ("ConfigString", name)).ConfigString);

    private static void Overwrite(string file, int page, int count)
    {
        // The log beside the file would otherwise repair the pages.
        using (var store = new SqliteConnection($"Data Source={file};Pooling=False"))
        {
            store.Open();
            using var command = store.CreateCommand();
            command.CommandText = "PRAGMA wal_checkpoint(TRUNCATE)";
            command.ExecuteNonQuery();
        }
        using var stream = File.OpenWrite(file);
        stream.Position = page * Page;
        stream.Write(new byte[count * Page]);
    }
}
