using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Fights that begin here: the opponent came with the parcel.</summary>
public sealed partial class LayerMenuDeckList
{
    /// <summary>Each kind of fight remembers its own deck.</summary>
    private static readonly Dictionary<DeckMode, FightType> Kinds = new()
    {
        [DeckMode.RankFight] = FightType.Rank,
        [DeckMode.ShopTournamentFight] = FightType.Shop,
        [DeckMode.StoryFight] = FightType.Story,
        [DeckMode.CharacterFight] = FightType.Character,
        [DeckMode.FriendFight] = FightType.Friend,
        [DeckMode.ClanEventFight] = FightType.ClanEvent,
        [DeckMode.SeasonEventFight] = FightType.SeasonQualifying,
        [DeckMode.ElementalEventFight] = FightType.ElementalEvent,
    };

    [Scene] private Button? _fightButton;
    [Scene] private Label? _fightLabel, _fightDeckLabel;

    /// <summary>At a friends' table the deck is only chosen; the fight begins later.</summary>
    private bool IsFight => Mode != DeckMode.FriendFight && Kinds.ContainsKey(Mode);

    /// <summary>A player who leaves for another place doesn't fight: the screens that led here don't wait for them either.</summary>
    public override void PushStateTransition(StateStack s, MenuTransitionData? data, TransitionCheck transitionCheck)
    {
        if (IsFight && data is { IgnoreMenuScene: false }) MenuStateDelegates.PushStateGo(s, this, data, transitionCheck);
        else base.PushStateTransition(s, data, transitionCheck);
    }

    /// <summary>The button that fights at once: a player who keeps their deck needn't look at it first.</summary>
    private void ShowFight()
    {
        GameHelper.SetActive(_fightButton, IsFight && Lit != null);
        if (Lit is not { } lit) return;
        lit.Deck.SetCanUseFightDeck();
        var mayFight = lit.Deck.CanUseFightDeck;
        _fightLabel!.Text = GameData.GetLocalizedText(mayFight ? "MENUS_DECKLIST_FIGHT" : "MENUS_DECKLIST_LACKS");
        _fightDeckLabel!.Text = GameData.GetLocalizedText(mayFight ? "MENUS_DECKLIST_FIGHT_WITH" : "MENUS_DECKLIST_LACKS_IN", lit.Deck.DeckName);
    }

    /// <summary>While the player looks at the decks, the ground loads, with the cards that will most likely be on it.</summary>
    private StateStackResult StateLoadAhead(StateStack s)
    {
        s.Pull();
        var (own, computer) = (new SettingData.Player(), new SettingData.Player());
        if (Lit is { } lit) own.Setup(gv.GetDeckAtDeckId(lit.DeckId)!);
        if (ComputerFight.Of(Handle) is { } fight) computer.Setup(fight.DeckId, overrideUserName: false);
        SceneFight.LoadAhead(own, computer);
        return StateStackResult.Continue;
    }

    /// <summary>A deck that isn't allowed to fight opens its own screen instead, which says why.</summary>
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
