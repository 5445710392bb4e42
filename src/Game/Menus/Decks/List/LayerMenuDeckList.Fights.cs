using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Fights that begin here: the opponent came with the parcel.</summary>
public sealed partial class LayerMenuDeckList
{
    private static readonly DeckMode[] Fights =
    [
        DeckMode.RankFight, DeckMode.ShopTournamentFight, DeckMode.StoryFight, DeckMode.CharacterFight, DeckMode.ClanEventFight,
        DeckMode.SeasonEventFight, DeckMode.ElementalEventFight,
    ];

    [Scene] private Button? _fightButton;
    [Scene] private Label? _fightLabel, _fightDeckLabel;

    /// <summary>The button that fights at once: a player who keeps his deck needn't look at it first.</summary>
    private void ShowFight()
    {
        GameHelper.SetActive(_fightButton, Fights.Contains(Mode) && Lit != null);
        if (Lit is not { } lit) return;
        lit.Deck.SetCanUseFightDeck();
        var mayFight = lit.Deck.CanUseFightDeck;
        _fightLabel!.Text = GameData.GetLocalizedText(mayFight ? "MENUS_DECKLIST_FIGHT" : "MENUS_DECKLIST_LACKS");
        _fightDeckLabel!.Text = GameData.GetLocalizedText(mayFight ? "FIGHTRECEPTION_TOP_WITH_DECK" : "MENUS_DECKLIST_LACKS_IN", lit.Deck.DeckName);
    }

    /// <summary>A deck that may not fight opens its own screen instead: there it says why.</summary>
    private void FightAtOnce(StateStack s, DeckListRecord lit)
    {
        lit.Deck.SetCanUseFightDeck();
        if (!lit.Deck.CanUseFightDeck)
        {
            PushStateSelectDeck(s, lit);
            return;
        }

        GameData.SetAutoMode(0);
        if (Mode != DeckMode.StoryFight && MenuStateDelegates.PushStateSeasonChange(s)) return;
        SoundManager.PlayCommon("decide_big");
        Decide(s, lit.Deck);
    }
}
