using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

public enum LayerFightReceptionTopButtonId
{
    None, SeasonRewardView, SeasonRankingView, RankMatching, FriendFight, ShopTournament, NextQuest, Mission, PresentBox, HomeBannerEvent, FGLocked,
    DeckSelectBack, AutoMatch, Menu,
}

/// <summary>The tab of the small theatre: one large button for the ranked fight, and below it friends and the tournament.</summary>
public sealed partial class LayerFightReceptionTop : LayerHomeTab<LayerFightReceptionTopButtonId>
{
    protected override HomeTopScene Tab => HomeTopScene.Fight;
    private protected override TutorialScene GuidedScene => TutorialScene.FightTop;

    protected override void Act(StateStack s, LayerFightReceptionTopButtonId button)
    {
        SoundManager.PlayCommon("decide_small");
        if (button == LayerFightReceptionTopButtonId.RankMatching)
        {
            s.Push(StateRankFight_);
            return;
        }

        if (button == LayerFightReceptionTopButtonId.FriendFight)
        {
            s.Push(CoFriendFight(s));
            return;
        }

        NotBuilt.Answer(member: $"{button}");
        SystemUI.Dialog("MENUS_NOT_YET");
    }
}
