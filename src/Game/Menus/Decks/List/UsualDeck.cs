using Client.Scenes.Parcels;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The deck that fights unless the player wants another one: the one that he chose last, or the only one that may. Nobody is asked about it.</summary>
public static class UsualDeck
{
    /// <summary>Null when there is a choice to make, or when the decks have to say what they lack.</summary>
    public static gv.UserDeck? For(DeckSelectParcel fight)
    {
        var last = GameData.GetLastSelectedDeckId(FightType.None);
        gv.UserDeck[] ready =
            [.. (gv.Instance?.UserDeckList ?? []).Where(deck => (fight.ClanId == 0 || deck.ClanId == fight.ClanId) && ModelDeck.MayFight(deck))];
        return Array.Find(ready, deck => deck.DeckId == last) ?? (ready is [var only] ? only : null);
    }

    /// <summary>"with First Lights", for wherever a fight begins.</summary>
    public static string Tell(DeckSelectParcel fight)
    {
        if (For(fight) is not { } deck) return GameData.GetLocalizedText("MENUS_DECKLIST_TITLE_DECKSELECTION");
        var isAutomatic = GameData.AutoMode != 0 && LayerMenuDeckOperationDialog.Automatic.Contains(fight.DeckMode);
        return GameData.GetLocalizedText(isAutomatic ? "FIGHTRECEPTION_TOP_WITH_DECK_AUTO" : "FIGHTRECEPTION_TOP_WITH_DECK", deck.DeckName);
    }
}

/// <summary>Tells the usual deck where a fight begins. A tap leads to the others.</summary>
public sealed class DeckLine : Component
{
    [Scene] private Label? _label;

    public void Show(DeckSelectParcel fight) => _label?.Text = UsualDeck.Tell(fight);
}
