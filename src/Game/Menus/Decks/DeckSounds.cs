using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>The sounds of cards that are put into decks and taken out.</summary>
public static class DeckSounds
{
    private const string Sheet = "card";

    /// <summary>Loads the sounds. Called by screens where cards are put into decks.</summary>
    public static void Prepare() => CueManager.AddCueSheetWithCueSheetName(Sheet);

    /// <param name="copies">The new number of copies with the card's name: each sounds a step higher.</param>
    public static void In(int copies = 1) => SoundManager.Play(Sheet, copies is > 1 and <= DeckRules.Copies ? $"deck_in{copies}" : "deck_in");

    public static void Out() => SoundManager.Play(Sheet, "deck_out");
    public static void Lift() => SoundManager.Play(Sheet, "lift");
    public static void Craft() => SoundManager.Play(Sheet, "craft");
    public static void Refuse() => SoundManager.Play(Sheet, "refuse");
}
