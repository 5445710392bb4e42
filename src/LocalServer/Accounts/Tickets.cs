using System.Security.Cryptography;
using System.Text;

namespace Sixfold.LocalServer;

/// <summary>
/// What a ticket proves: that its holder is this person, or plays as this player.
/// A newcomer has no account at the service yet: their first link opens it.
/// </summary>
internal sealed class Ticket
{
    public DateTime Until { get; set; }
    public long Player { get; set; }
    public int Service { get; set; }
    public string Person { get; set; } = "";
    public string Salt { get; set; } = "";
    public string Hash { get; set; } = "";
}

/// <summary>Only a ticket opens an account, never a number or a name. Tickets are kept as hashes, for ten minutes or one transfer.</summary>
internal sealed class Tickets
{
    private const int CodeLetters = 12;
    /// <summary>The characters of typed codes, without those that look alike on paper.</summary>
    private const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    private static readonly TimeSpan Life = TimeSpan.FromMinutes(10);

    public Dictionary<string, Ticket> Open { get; set; } = [];

    /// <param name="c">The call that asks.</param>
    /// <param name="ticket">What the ticket will prove.</param>
    /// <param name="isTyped">The ticket is short enough to be read from one screen and typed into another.</param>
    public static string Give(Call c, Ticket ticket, bool isTyped = false)
    {
        var code = isTyped ? RandomNumberGenerator.GetString(Letters, CodeLetters) : GameServer.NewSecret();
        ticket.Until = c.Now + Life;
        Valid(c)[KeyOf(code)] = ticket;
        return code;
    }

    public static Ticket? Find(Call c, string code) => Valid(c).GetValueOrDefault(KeyOf(code));

    public static void Tear(Call c, string code) => Valid(c).Remove(KeyOf(code));

    private static Dictionary<string, Ticket> Valid(Call c)
    {
        var open = c.Shared<Tickets>("").Open;
        foreach (var key in open.Where(pair => pair.Value.Until < c.Now).Select(pair => pair.Key).ToArray()) open.Remove(key);
        return open;
    }

    private static string KeyOf(string code) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(code.Trim().ToUpperInvariant())));
}
