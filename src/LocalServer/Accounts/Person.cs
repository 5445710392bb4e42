using System.Security.Cryptography;

namespace Sixfold.LocalServer;

/// <summary>Somebody with an account at one of the other services: their name there, and the hash that proves their passphrase.</summary>
internal sealed class Person
{
    private const int Rounds = 100_000, Tries = 5;
    private static readonly TimeSpan Rest = TimeSpan.FromMinutes(1);

    public string Salt { get; set; } = "";
    public string Hash { get; set; } = "";
    /// <summary>The linked player; 0: none.</summary>
    public long Player { get; set; }
    public int Wrong { get; set; }
    public DateTime RestsUntil { get; set; }

    public bool IsKnown => Hash != "";

    public static string NewSalt() => RandomNumberGenerator.GetHexString(32);

    public static string HashOf(string salt, string passphrase) =>
        Convert.ToHexString(Rfc2898DeriveBytes.Pbkdf2(passphrase, Convert.FromHexString(salt), Rounds, HashAlgorithmName.SHA256, 32));

    /// <summary>Whether the passphrase is right. Null: after too many wrong attempts it isn't even checked.</summary>
    public bool? Knows(string hash, DateTime now)
    {
        if (RestsUntil > now) return null;
        if (CryptographicOperations.FixedTimeEquals(Convert.FromHexString(Hash), Convert.FromHexString(hash)))
        {
            Wrong = 0;
            return true;
        }

        if (++Wrong % Tries == 0) RestsUntil = now + Rest;
        return false;
    }
}

/// <summary>The people linked to a player, one per service.</summary>
internal sealed class Links
{
    public Dictionary<int, string> Persons { get; set; } = [];
}
