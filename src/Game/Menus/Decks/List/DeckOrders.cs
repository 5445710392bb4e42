using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The order in which the player wants to see their decks. It stays on this machine.</summary>
public static class DeckOrders
{
    /// <summary>The ids of all decks. New ones are at the end.</summary>
    public static long[] All
    {
        get
        {
            var decks = gv.Instance?.UserDeckList?.Select(deck => deck.DeckId).ToArray() ?? [];
            return [.. (GameData.GetUserDeckOrders() ?? []).Intersect(decks).Union(decks)];
        }
    }

    /// <summary>Reorders the listed decks among themselves; decks that aren't listed stay where they are.</summary>
    public static void Arrange(IReadOnlyList<long> listed)
    {
        var next = 0;
        GameData.SetUserDeckOrders([.. All.Select(id => listed.Contains(id) ? listed[next++] : id)]);
    }
}
