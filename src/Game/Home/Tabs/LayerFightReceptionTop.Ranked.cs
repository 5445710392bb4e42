using Client.Scenes.Parcels;
using Plinth.Media;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A ranked fight: first the deck, then the search for an opponent. Whoever gives that up has the decks before him again.</summary>
public sealed partial class LayerFightReceptionTop
{
    private IEnumerator CoRankFight(StateStack s)
    {
        Hush();
        GameData.SetSelectedFightMode(FightMode.RankMatching);
        PushStateFadeOut(s, MoveSeconds, isPullLayer: false);
        yield return null;
        while (true)
        {
            var deck = MenuStateDelegates.PushStateShowDeckList(s, this, new(DeckMode.RankFight));
            yield return null;
            if (deck.Button != DialogButtonId.Button2) break;
            LayerFightReceptionAutoMatch.Open(s, this, deck.Choice);
            yield return null;
        }

        ShowDeck();
        Model!.MenuHeader?.Show(false);
        Model.MenuFooter?.Show(false);
        MusicManager.RequestPlay("bgm", MenuDefines.MusicOf(MenuScenes.Home), CueingType.Cliff, 0.25f);
        PushStateFadeIn(s, MoveSeconds);
        yield return null;
        SpeakAgain();
    }
}
