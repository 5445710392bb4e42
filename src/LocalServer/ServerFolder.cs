namespace Sixfold.LocalServer;

/// <summary>What stands beside a server's store: where the running one is reached, and how far its clock is moved.</summary>
public sealed class ServerFolder(string folder)
{
    private string AddressFile => Path.Combine(folder, "server.address");

    internal string StoreFile => Path.Combine(Directory.CreateDirectory(folder).FullName, "server.db");

    /// <summary>The address of the server that was started last. It may have ended without a word: ask it.</summary>
    public string? Address
    {
        get => File.Exists(AddressFile) ? File.ReadAllText(AddressFile) : null;
        set => File.WriteAllText(AddressFile, value);
    }

    /// <summary>Moves the game's clock, also under a running server. Returns how far it is from the machine's now.</summary>
    public TimeSpan MoveClock(TimeSpan by)
    {
        using var store = new Store(StoreFile);
        store.ClockOffset += by;
        return store.ClockOffset;
    }
}
