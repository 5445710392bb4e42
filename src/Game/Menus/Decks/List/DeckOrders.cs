using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The order in which the player wants to see his decks. It stays on this machine.</summary>
public static class DeckOrders
{
    /// <summary>Every deck's id. New ones stand at the end.</summary>
    public static long[] All
    {
        get
        {
            var decks = gv.Instance?.UserDeckList?.Select(deck => deck.DeckId).ToArray() ?? [];
            return [.. (GameData.GetUserDeckOrders() ?? []).Intersect(decks).Union(decks)];
        }
    }

    /// <summary>The listed decks change places among themselves; decks that weren't listed stay where they are.</summary>
    public static void Arrange(IReadOnlyList<long> listed)
    {
        var next = 0;
        GameData.SetUserDeckOrders([.. All.Select(id => listed.Contains(id) ? listed[next++] : id)]);
    }
}
