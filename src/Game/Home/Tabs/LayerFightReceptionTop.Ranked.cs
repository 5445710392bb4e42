using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A ranked fight. The theatre's own music plays until the player comes back.</summary>
public sealed partial class LayerFightReceptionTop
{
    private const float MusicFade = 0.25f;

    private IEnumerator CoRankFight(StateStack s)
    {
        Hush();
        yield return LayerFightReceptionAutoMatch.CoFight(s, this, FightMode.RankMatching, DeckMode.RankFight);
        Model!.MenuHeader?.Show(false);
        Model.MenuFooter?.Show(false);
        MusicManager.RequestPlay("bgm", MenuDefines.MusicOf(MenuScenes.Home), CueingType.Cliff, MusicFade);
        PushStateFadeIn(s, MoveSeconds);
        yield return null;
        SpeakAgain();
    }
}
