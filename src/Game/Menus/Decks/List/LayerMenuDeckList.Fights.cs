using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Fights that begin here: the opponent came with the parcel.</summary>
public sealed partial class LayerMenuDeckList
{
    private static readonly DeckMode[] Fights =
    [
        DeckMode.RankFight, DeckMode.ShopTournamentFight, DeckMode.StoryFight, DeckMode.CharacterFight, DeckMode.ClanEventFight, DeckMode.SeasonEventFight, DeckMode.ElementalEventFight,
    ];

    [Scene] private Button? _fightButton;
    [Scene] private Label? _fightDeckLabel;

    /// <summary>Who keeps his deck needn't look at it first.</summary>
    private void ShowFight()
    {
        GameHelper.SetActive(_fightButton, Fights.Contains(Mode) && Lit != null);
        _fightDeckLabel!.Text = GameData.GetLocalizedText("FIGHTRECEPTION_TOP_WITH_DECK", Lit?.Deck.DeckName);
    }

    /// <summary>With a deck that may not fight its own screen opens: there it says why.</summary>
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

    private void PushStateStartFight(StateStack s, ModelDeck deck)
    {
        if (ComputerFight.Of(Handle) is { } fight) s.Push(CoStartFight(s, deck.DeckId, fight));
        else MenuStateDelegates.PushStateShowDialog(s, this, "MENUS_EVENT_END");
    }

    private IEnumerator CoStartFight(StateStack s, long deckId, ComputerFight fight)
    {
        if (StaminaHelper.GetStamina() < fight.Stamina)
        {
            MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, isShowStaminaShortageLabel: true);
            yield return null;
            if (StaminaHelper.GetStamina() < fight.Stamina) yield break;
        }

        yield return fight.CoBegin(s, deckId);
        Explain(s, (ErrorCode)s.Error);
    }

    /// <summary>Other refusals have told themselves.</summary>
    private void Explain(StateStack s, ErrorCode error)
    {
        if (error == ErrorCode.Not_Enough_Stamina)
        {
            MenuStateDelegates.PushStateRecoveryStaminaSequence(s, this, isShowStaminaShortageLabel: true);
        }
        else if (error is ErrorCode.Already_Finished_Season or ErrorCode.Already_Finished_Clan_Event)
        {
            MenuStateDelegates.PushStateTransition(s, MenuDefines.GetMenuSceneNames(MenuScenes.Home), new(MenuScenes.Home));
            if (error == ErrorCode.Already_Finished_Clan_Event) MenuStateDelegates.PushStateShowDialog(s, this, "MENUS_EVENT_END");
        }
    }
}
