namespace Sixfold.LocalServer;

/// <summary>What is kept beside a server's store: where to reach the running one, why one couldn't start, and how far the clock is moved.</summary>
public sealed class ServerFolder(string folder)
{
    private string AddressFile => Path.Combine(folder, "server.address");
    private string FaultFile => Path.Combine(folder, "server.fault");

    internal string StoreFile => Path.Combine(Directory.CreateDirectory(folder).FullName, "server.db");

    /// <summary>The server that was started last. It may have died silently: ask it.</summary>
    public (Uri Address, Watchword? Word)? Last =>
        Uri.TryCreate(Read(AddressFile), UriKind.Absolute, out var address)
            ? (new(address, "/"), address.Fragment is ['#', .. var word] ? new(word) : null)
            : null;

    /// <summary>The last server couldn't start because the disk is full: there was room for an empty fault file, but not for a word in it.</summary>
    public bool IsFull => Read(FaultFile) is "";

    /// <summary>Why the last server couldn't start; null: no reason is known.</summary>
    public string? Fault
    {
        get => IsFull ? "there is no room on the disk" : Read(FaultFile);
        set
        {
            if (value == null) File.Delete(FaultFile);
            else Write(FaultFile, value);
        }
    }

    /// <summary>Moves the game's clock, even while a server runs. Returns its new offset from the machine's.</summary>
    public TimeSpan MoveClock(TimeSpan by)
    {
        using var store = new Store(StoreFile);
        store.ClockOffset += by;
        return store.ClockOffset;
    }

    /// <summary>Publishes a server's address for this player's windows.</summary>
    internal Watchword Announce(string address)
    {
        var word = GameServer.NewSecret();
        Write(AddressFile, $"{address}/#{word}");
        return new(word);
    }

    /// <summary>Forgets the last server: it has ended, or serves the folder that this one was copied from.</summary>
    public void Forget() => File.Delete(AddressFile);

    /// <summary>Reads a file; null: it doesn't exist, is just being replaced, or belongs to somebody else.</summary>
    private static string? Read(string file)
    {
        try { return File.ReadAllText(file); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    /// <summary>Writes a file in one step: a program that waits for it never reads half of it.</summary>
    private static void Write(string file, string text)
    {
        var unfinished = file + ".tmp";
        Store.Private(unfinished);
        try { File.WriteAllText(unfinished, text); }
        finally { File.Move(unfinished, file, true); }
    }
}
