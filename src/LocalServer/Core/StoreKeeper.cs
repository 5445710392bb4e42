using Microsoft.Data.Sqlite;

namespace Sixfold.LocalServer;

/// <summary>What a damaged file has cost.</summary>
/// <param name="Since">The time of the copy: everything after it is lost. Null: there was no copy, and everything started from the beginning.</param>
public sealed record StoreLoss(DateTime? Since);

/// <summary>
/// Looks after the store's file: it is copied now and then, and if it is damaged, the last good
/// copy replaces it. Otherwise nobody could ever play again.
/// </summary>
/// <param name="file">Null: a store that ends with the process.</param>
/// <param name="clock">The machine's clock.</param>
/// <param name="tell">Receives messages about what was done.</param>
internal sealed class StoreKeeper(string? file, Func<DateTime> clock, Action<string> tell) : IDisposable
{
    private const string Writer = "writer";
    private static readonly string[] Parts = ["", "-wal", "-shm"];
    /// <summary>This version of the game.</summary>
    private static readonly long Self = BitConverter.ToInt64(typeof(StoreKeeper).Module.ModuleVersionId.ToByteArray());

    private Store? _store;
    private DateTime _copied;

    /// <summary>The store, opened when first needed; after a failure, by the next call.</summary>
    public Store Store => _store ??= Open();
    /// <summary>What a damaged file has cost; null: all is well.</summary>
    public StoreLoss? Loss { get; private set; }

    /// <summary>Sets the damaged file aside and continues from the copy. While the disk is full, everything stays as it is.</summary>
    public void Replace(string fault)
    {
        try
        {
            var hasCopy = TryPrepareCopy();
            _store?.Dispose();
            _store = null;
            foreach (var part in Parts)
                if (File.Exists(file + part)) File.Move(file + part, $"{file}.damaged{part}", true);
            _store = hasCopy ? GoOn() : new(file);
            if (!hasCopy) Loss = new(null);
            tell($"{file} is damaged ({fault}) and stays beside the new one as {file}.damaged. {Cost}");
        }
        catch (Exception e) when (IsTrouble(e))
        {
            tell($"{file} is damaged ({fault}) and can't be replaced yet: {e.Message}");
            throw;
        }
    }

    /// <summary>Copies the store, if it is sound, at each start and then once a day.</summary>
    public void KeepCopy()
    {
        var now = clock();
        if (file == null || now.Date == _copied.Date) return;
        _copied = now;
        try
        {
            Store.Check();
            if (!Store.HasPlayers) return;
            if (Call.FindUnreadable(Store) is { } document)
            {
                // If the copy can't be read either, it is this version of the game that has forgotten how: then nothing is thrown away.
                if (IsCopyReadable()) Replace($"document {document}");
                else tell($"Today's copy of {file} fails: the document {document} can't be read");
                return;
            }

            Store.CopyTo(CopyFile);
            File.SetLastWriteTime(CopyFile, now);
        }
        catch (Exception e) when (IsTrouble(e))
        {
            tell($"Today's copy of {file} fails: {e.Message}");
        }
    }

    public void Dispose() => _store?.Dispose();

    private string CopyFile => file + ".copy";
    /// <summary>The file in which the copy becomes the next store: if that is interrupted, the next start does it again.</summary>
    private string NextFile => file + ".next";
    private string Cost =>
        Loss?.Since is { } since ? $"The game goes on from {since:yyyy/MM/dd HH:mm}; what came after is lost" : "There is no good copy: the game begins anew";

    private Store Open()
    {
        try
        {
            if (!IsLost() || !TryPrepareCopy()) return Claim(new(file));
        }
        catch (Exception e) when (Store.IsDamage(e))
        {
            Replace(e.Message);
            return _store!;
        }

        var next = GoOn();
        tell($"{file} was empty or gone. {Cost}");
        return next;
    }

    /// <summary>
    /// Continues with a store that another version of the game may have written. What only that version can read isn't damaged:
    /// if the copy replaced it, everything newer would be lost.
    /// </summary>
    private Store Claim(Store store)
    {
        var writer = store.Meta(Writer);
        if (writer == Self) return store;
        if (writer != 0 && Call.FindUnreadable(store) is { } document && IsCopyReadable())
        {
            store.Dispose();
            throw new InvalidOperationException(
                $"another version of the game has written what this one can't read ({document}). Play with that one, or remove {file} to go on from its last copy");
        }

        store.SetMeta(Writer, Self);
        return store;
    }

    /// <summary>Whether the store has lost all its players, though there is a copy.</summary>
    private bool IsLost()
    {
        if (file == null || !File.Exists(CopyFile)) return false;
        using var store = new Store(file);
        return !store.HasPlayers;
    }

    private Store GoOn()
    {
        File.Move(NextFile, file!, true);
        Loss = new(File.GetLastWriteTime(CopyFile));
        return new(file);
    }

    /// <summary>Makes the copy ready. False: there is none from which anybody could continue.</summary>
    private bool TryPrepareCopy()
    {
        if (!File.Exists(CopyFile)) return false;
        var isGood = false;
        Clear();
        try
        {
            File.Copy(CopyFile, NextFile);
            using var next = new Store(NextFile);
            return isGood = next.HasPlayers;
        }
        catch (Exception e) when (Store.IsDamage(e))
        {
            return false;
        }
        finally
        {
            if (!isGood) Clear();
        }

        void Clear()
        {
            foreach (var part in Parts) File.Delete(NextFile + part);
        }
    }

    private bool IsCopyReadable()
    {
        if (!TryPrepareCopy()) return false;
        using var next = new Store(NextFile);
        return Call.FindUnreadable(next) == null;
    }

    private static bool IsTrouble(Exception e) => !Store.IsDamage(e) && e is SqliteException or IOException or UnauthorizedAccessException;
}
