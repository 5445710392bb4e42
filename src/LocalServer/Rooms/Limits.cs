using Sixfold.Shared.Rooms;

namespace Sixfold.LocalServer.Rooms;

/// <summary>How much one player may demand of the service, and so of everybody else. Anyone who exceeds it loses the line.</summary>
internal static class Limits
{
    public const int MostMembers = 32, LongestName = 128;
    /// <summary>The characters of a filter. It is parsed again for each room, while everybody else waits.</summary>
    public const int LongestFilter = 500;
    /// <summary>The bytes of a player's own properties, and of those that the player has set in the room. Those of a full room fit into one message.</summary>
    public const int OwnBytes = 12_000, FighterBytes = 150_000, OtherBytes = 8_000;
    /// <summary>The bytes of the first message: until then nobody knows whose line it is.</summary>
    public const int LongestHello = OwnBytes + 1000;
    /// <summary>The bytes of a message. The others receive it a little longer than it was sent.</summary>
    public const int LongestMessage = RoomMessage.MaxLength - 1000;
    /// <summary>The bytes of the list of rooms, which everybody in the lobby receives.</summary>
    public const int ListBytes = 500_000, MostShown = 16;
    private const int MostProperties = 64, LongestKey = 64, LongestShownText = 64;

    /// <exception cref="InvalidDataException">These are more properties than anybody may have.</exception>
    public static void Check(IEnumerable<KeyValuePair<string, object?>> had, IReadOnlyDictionary<string, object?> changed, int bytes)
    {
        var all = had.Where(p => !changed.ContainsKey(p.Key)).Concat(changed.Where(p => p.Value != null)).ToDictionary();
        // The others receive properties inside lists: a value that is nested itself could be too deep for them.
        if (changed.Values.Any(value => value is Dictionary<string, object?> or object?[])) throw new InvalidDataException("a property is one value");
        if (all.Count > MostProperties || changed.Keys.Any(key => key.Length > LongestKey) || RoomMessage.Write(RoomWord.SetOwn, all).Length > bytes)
            throw new InvalidDataException("too many properties");
    }

    /// <summary>What the lobby shows of a value. Of a long one it shows only that it exists: friends' decks and seeds are nobody else's business.</summary>
    public static object? Shown(object? value) =>
        value is bool or int or long or float or string { Length: <= LongestShownText } or long[] { Length: <= MostMembers } ? value : Array.Empty<byte>();
}

/// <summary>What a visitor sends. Each message has its price, and the credit is restored over time.</summary>
internal sealed class Talk(double now)
{
    private const double MessagePrice = 1000, BytesPerSecond = 1_000_000, Credit = 4_000_000;

    private double _spent, _at = now;

    /// <summary>Whether a message is accepted. False: the visitor has sent more than any client needs to.</summary>
    public bool Allows(int bytes, double now)
    {
        _spent = Math.Max(_spent - (now - _at) * BytesPerSecond, 0) + MessagePrice + bytes;
        _at = now;
        return _spent <= Credit;
    }
}
