using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Decks out of the game's own content, for fights with its cards.</summary>
public static class LabDecks
{
    /// <summary>Replaces the lab's cards and decks. The first number is P1's.</summary>
    public static SettingData Take(SettingData settings, long[] decks)
    {
        LabContent.Load();
        for (var i = 0; i < 2; i++)
        {
            if (GameData.DeckTable?[decks[i]] == null) throw new FormatException($"--decks takes two of {string.Join(' ', GameData.DeckTable!.Records.Select(deck => deck.Id))}, like 1100,1101");
            settings.Players[i].Setup(decks[i], overrideUserName: false);
        }
        return settings;
    }
}
