using Microsoft.Data.Sqlite;

namespace Sixfold.LocalServer;

/// <summary>What a damaged file has cost.</summary>
/// <param name="Since">All that came after it is lost; null: there was no copy, and everything began anew.</param>
public sealed record StoreLoss(DateTime? Since);

/// <summary>Looks after the store's file: it is copied now and then, and when it is damaged the last good copy takes its place. Else nobody could ever play again.</summary>
/// <param name="file">Null: a store that ends with the process.</param>
/// <param name="clock">The machine's.</param>
/// <param name="tell">Hears what was done.</param>
internal sealed class StoreKeeper(string? file, Func<DateTime> clock, Action<string> tell) : IDisposable
{
    private DateTime _copied;

    public Store Store { get; private set; } = null!;
    /// <summary>Null: all is well.</summary>
    public StoreLoss? Loss { get; private set; }

    public void Open()
    {
        try { Store = new(file); }
        catch (Exception e) when (Store.IsDamage(e)) { Replace(e.Message); }
    }

    /// <summary>Sets the damaged file aside and goes on from the copy.</summary>
    public void Replace(string fault)
    {
        Store?.Dispose();
        foreach (var part in new[] { "", "-wal", "-shm" })
            if (File.Exists(file + part)) File.Move(file + part, $"{file}.damaged{part}", true);
        Loss = new(File.Exists(CopyFile) ? File.GetLastWriteTime(CopyFile) : null);
        try
        {
            if (Loss.Since != null) File.Copy(CopyFile, file!);
            Store = new(file);
        }
        catch (Exception e) when (Store.IsDamage(e))
        {
            File.Delete(file!);
            (Store, Loss) = (new(file), new(null));
        }
        tell($"{file} is damaged ({fault}) and stays beside the new one as {file}.damaged. " + (Loss.Since is { } since ? $"The game goes on from {since:yyyy/MM/dd HH:mm}; what came after is lost" : "There is no good copy: the game begins anew"));
    }

    /// <summary>At each start and then once a day, when the store is sound.</summary>
    public void KeepCopy()
    {
        var now = clock();
        if (file == null || now.Date == _copied.Date) return;
        _copied = now;
        try
        {
            Store.Check();
            Store.CopyTo(CopyFile);
            File.SetLastWriteTime(CopyFile, now);
        }
        catch (Exception e) when (!Store.IsDamage(e) && e is SqliteException or IOException or UnauthorizedAccessException)
        {
            tell($"Today's copy of {file} fails: {e.Message}");
        }
    }

    public void Dispose() => Store.Dispose();

    private string CopyFile => file + ".copy";
}
