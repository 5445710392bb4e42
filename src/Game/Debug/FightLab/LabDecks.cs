using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Decks from the game's own content, for fights with its cards.</summary>
public static class LabDecks
{
    public static long[] Ids
    {
        get
        {
            Load();
            return [.. GameData.DeckTable!.Records.Select(deck => deck.Id)];
        }
    }

    /// <summary>The ids in a list like "1100,1101". A running game keeps its own tables.</summary>
    public static long[] Read(string words)
    {
        var known = GameData.DeckTable?.Records.Select(deck => deck.Id).ToArray() ?? Ids;
        return [.. words.Split(',').Select(word => long.TryParse(word, out var id) && known.Contains(id)
            ? id
            : throw new FormatException($"there is no deck '{word}'; there are {string.Join(", ", known)}"))];
    }

    /// <summary>
    /// Replaces the lab's cards and decks by two of the game's, written like "1100,1101", or by wild or random ones; null keeps the lab's.
    /// </summary>
    public static SettingData Take(SettingData settings, string? words)
    {
        if (words == null) return settings;
        if (WildCards.Has(words))
        {
            LabContent.Load();
            foreach (var player in settings.Players) player.DeckItems = WildCards.Deck(words, player.RandSeed);
            return settings;
        }

        long[] decks = [.. words.Split(',').Select(word => long.TryParse(word, out var id) ? id : 0), 0];
        Load();
        for (var i = 0; i < 2; i++)
        {
            if (GameData.DeckTable?[decks[i]] == null)
                throw new FormatException($"--decks takes two of {string.Join(' ', GameData.DeckTable!.Records.Select(deck => deck.Id))}, like 1100,1101");
            settings.Players[i].Setup(decks[i], overrideUserName: false);
            LabMinds.Provide(settings.Players[i]);
        }
        return settings;
    }

    /// <summary>The content is loaded once for all fights of a run.</summary>
    private static void Load()
    {
        if (GameData.AbilityEffectTable is not { Records.Count: > 0 }) LabContent.Load();
    }
}
