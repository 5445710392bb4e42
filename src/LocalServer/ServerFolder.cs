namespace Sixfold.LocalServer;

/// <summary>What stands beside a server's store: where the running one is reached, why it couldn't start, and how far its clock is moved.</summary>
public sealed class ServerFolder(string folder)
{
    private string AddressFile => Path.Combine(folder, "server.address");
    private string FaultFile => Path.Combine(folder, "server.fault");

    internal string StoreFile => Path.Combine(Directory.CreateDirectory(folder).FullName, "server.db");

    /// <summary>The server that was started last. It may have ended without a word: ask it.</summary>
    public (Uri Address, Watchword? Word)? Last =>
        File.Exists(AddressFile) && Uri.TryCreate(File.ReadAllText(AddressFile), UriKind.Absolute, out var address)
            ? (new(address, "/"), address.Fragment is ['#', .. var word] ? new(word) : null)
            : null;

    /// <summary>Why the last one couldn't start; null: nothing is known against it.</summary>
    public string? Fault
    {
        // A full disk takes the file, but not a word in it.
        get => !File.Exists(FaultFile) ? null : File.ReadAllText(FaultFile) is { Length: > 0 } text ? text : "there is no room on the disk";
        set
        {
            if (value == null) File.Delete(FaultFile);
            else File.WriteAllText(FaultFile, value);
        }
    }

    /// <summary>Moves the game's clock, also under a running server. Returns how far it is from the machine's now.</summary>
    public TimeSpan MoveClock(TimeSpan by)
    {
        using var store = new Store(StoreFile);
        store.ClockOffset += by;
        return store.ClockOffset;
    }

    /// <summary>Tells this player's windows of a server. The word stays the same, so that they know a new one on the old port, too.</summary>
    internal Watchword Announce(string address)
    {
        var word = File.Exists(AddressFile) && File.ReadAllText(AddressFile).Split('#') is [_, { Length: > 0 } old] ? old : GameServer.NewSecret();
        var unfinished = AddressFile + ".tmp";
        Store.Private(unfinished);
        File.WriteAllText(unfinished, $"{address}/#{word}");
        File.Move(unfinished, AddressFile, true);
        return new(word);
    }
}
