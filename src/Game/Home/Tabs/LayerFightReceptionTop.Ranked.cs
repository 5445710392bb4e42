using Client.Scenes.Parcels;
using Plinth.Media;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A ranked fight, and with which deck.</summary>
public sealed partial class LayerFightReceptionTop
{
    private const float MusicFade = 0.25f;
    private static readonly DeckSelectParcel RankedFight = new(DeckMode.RankFight);

    [Scene] private MenuCard? _leadCard, _bestCard;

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

    /// <summary>Shows the deck on the button: its first card, and before that the rarest.</summary>
    private void ShowDeck()
    {
        _deckLabel?.Text = UsualDeck.Tell(RankedFight);
        var deck = UsualDeck.For(RankedFight) is { } usual ? new ModelDeck(usual) : null;
        Show(_leadCard, deck?.FsCard);
        Show(_bestCard, deck == null ? null : DeckFaces.Of(deck));

        void Show(MenuCard? place, ModelCard? card)
        {
            GameHelper.SetActive(place, card != null);
            if (card != null) place?.Setup(card, Model!.GetItemKit().IllustKit);
        }
    }
}
