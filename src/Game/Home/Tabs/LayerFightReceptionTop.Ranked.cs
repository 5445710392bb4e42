using Client.Scenes.Parcels;
using Plinth.Media;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A ranked fight, and with which deck.</summary>
public sealed partial class LayerFightReceptionTop
{
    private const float MusicFade = 0.25f;
    private static readonly DeckSelectParcel RankedFight = new(DeckMode.RankFight);

    private IEnumerator CoRankFight(StateStack s, bool choosesDeck)
    {
        Hush();
        MusicManager.RequestPlay("bgm", "bgm_fighttop", CueingType.Cliff, MusicFade);
        yield return LayerFightReceptionAutoMatch.CoFight(s, this, FightMode.RankMatching, RankedFight, choosesDeck);
        ShowDeck();
        Model!.MenuHeader?.Show(false);
        Model.MenuFooter?.Show(false);
        MusicManager.RequestPlay("bgm", MenuDefines.MusicOf(MenuScenes.Home), CueingType.Cliff, MusicFade);
        PushStateFadeIn(s, MoveSeconds);
        yield return null;
        SpeakAgain();
    }

    private void ShowDeck() => _deckLabel?.Text = UsualDeck.Tell(RankedFight);
}
