using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>What is heard when cards go into decks and out of them.</summary>
public static class DeckSounds
{
    private const string Sheet = "card";

    /// <summary>Loads the sounds, before a screen where cards go into decks.</summary>
    public static void Prepare() => CueManager.AddCueSheetWithCueSheetName(Sheet);

    /// <param name="copies">How many copies of the card's name there are then: each sounds a step higher.</param>
    public static void In(int copies = 1) => SoundManager.Play(Sheet, copies is > 1 and <= DeckRules.Copies ? $"deck_in{copies}" : "deck_in");

    public static void Out() => SoundManager.Play(Sheet, "deck_out");
    public static void Lift() => SoundManager.Play(Sheet, "lift");
    public static void Craft() => SoundManager.Play(Sheet, "craft");
    public static void Refuse() => SoundManager.Play(Sheet, "refuse");
}
