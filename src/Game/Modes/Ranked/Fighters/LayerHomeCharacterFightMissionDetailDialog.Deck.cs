using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The deck that was chosen last fights at once. The list is for whoever wants another one.</summary>
public sealed partial class LayerHomeCharacterFightMissionDetailDialog
{
    [Scene] private Label? _deckLabel;

    private DeckSelectParcel Purpose => new(CpuDeck, BondsLevel, BondsPoint, FightersGradeData);

    /// <summary>Null when the player has to choose, or the deck has to say what it lacks.</summary>
    private static gv.UserDeck? UsualDeck
    {
        get
        {
            var (all, last) = (gv.Instance?.UserDeckList ?? [], GameData.GetLastSelectedDeckId(FightType.None));
            if ((all.Find(deck => deck.DeckId == last) ?? (all is [var only] ? only : null)) is not { } usual) return null;
            var model = new ModelDeck(usual);
            model.SetCanUseFightDeck();
            return model.CanUseFightDeck ? usual : null;
        }
    }

    private void ShowDeck() =>
        _deckLabel?.Text = UsualDeck is { } usual ? GameData.GetLocalizedText("FIGHTRECEPTION_TOP_WITH_DECK", usual.DeckName) : GameData.GetLocalizedText("MENUS_DECKLIST_TITLE_DECKSELECTION");

    private void ChooseDeck(StateStack s)
    {
        SoundManager.PlayCommon("select");
        MenuStateDelegates.PushStateFadeToDeckList(s, this, Purpose);
    }

    private void FightWith(StateStack s, gv.UserDeck deck)
    {
        GameData.SetAutoMode(0);
        if (MenuStateDelegates.PushStateSeasonChange(s)) return;
        SoundManager.PlayCommon("decide_big");
        s.Push(CoFight(s, deck.DeckId));
    }

    private IEnumerator CoFight(StateStack s, long deckId)
    {
        yield return ComputerFight.Of(Purpose)!.CoBegin(s, deckId);
        Explain(s, (ErrorCode)s.Error);
        yield return null;
        ShowPrices();
    }
}
