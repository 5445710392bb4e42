using System.Security.Cryptography;
using System.Text;

namespace Sixfold.LocalServer;

/// <summary>The answers to a player's last calls, in case a call is sent again. The requests are kept as hashes: some contain passwords.</summary>
internal sealed class Repeats(Store store)
{
    private const int Kept = 20;

    /// <summary>The answer that was given; null: the call is new.</summary>
    public string? Find(long account, string id, string sent) =>
        id == "" ? null : store.One<string>("SELECT text FROM answer WHERE account = @0 AND call = @1 AND data = @2", account, id, Hash(id, sent));

    public void Keep(long account, string id, string sent, string answer)
    {
        if (id == "" || account == 0) return;
        store.Run("INSERT OR REPLACE INTO answer VALUES (@0, @1, @2, @3)", account, id, Hash(id, sent), answer);
        store.Run(
            "DELETE FROM answer WHERE account = @0 AND rowid <= (SELECT rowid FROM answer WHERE account = @0 ORDER BY rowid DESC LIMIT 1 OFFSET @1)",
            account, (long)Kept);
    }

    /// <summary>The hash of a request. It includes the call's id, so equal requests have different hashes.</summary>
    private static string Hash(string id, string sent) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{id} {sent}")));
}
