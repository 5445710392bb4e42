using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using static Client.Scenes.Menus.ModelMenuBase;
using ButtonId = Client.Scenes.Menus.LayerFightReceptionTopButtonId;

namespace Client.Scenes.Menus;

public enum LayerFightReceptionTopButtonId
{
    None, SeasonRewardView, SeasonRankingView, RankMatching, FriendFight, ShopTournament, NextQuest, Mission, PresentBox, HomeBannerEvent, FGLocked,
    DeckSelectBack, AutoMatch, Menu, CharacterFight,
}

/// <summary>
/// The tab of the small theatre: one large button for the ranked fight, and below it friends and the tournament.
/// One file per subject: Rank, Ranked, Friends, Seasons.
/// </summary>
public sealed partial class LayerFightReceptionTop : LayerHomeTab<LayerFightReceptionTopButtonId>
{
    /// <summary>What the tab was opened for.</summary>
    public FightTopParcel? Handle { get; private set; }

    protected override HomeTopScene Tab => HomeTopScene.Fight;
    protected override Type PlaceWithButton => typeof(CharacterFightParcel);
    private protected override TutorialScene GuidedScene => TutorialScene.FightTop;

    /// <summary>Opens the tab. If it is already open, only its purpose changes.</summary>
    public override bool PushStateFight(StateStack s, FightTopParcel? parcel = null)
    {
        if (parcel?.RankFightParcel == null && parcel?.ShopTournamentParcel == null) return false;
        Handle = parcel;
        s.Push(StateParcelTransition_);
        return true;
    }

    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        var button = parcel switch
        {
            FriendFightParcel => ButtonId.FriendFight,
            ShopTournamentParcel => ButtonId.ShopTournament,
            RankFightParcel => ButtonId.RankMatching,
            SeasonRewardParcel => ButtonId.SeasonRewardView,
            RankingParcel => ButtonId.SeasonRankingView,
            _ => ButtonId.None,
        };
        if (button == ButtonId.None) return base.PushStateTransitionSubScene(s, parcel);
        Act(s, button);
        return true;
    }

    protected override void PushStateBegin(StateStack s)
    {
        base.PushStateBegin(s);
        // The screen that the tab was opened for opens before the tab is visible.
        s.Push(StateParcelTransition_);
    }

    protected override void Act(StateStack s, LayerFightReceptionTopButtonId button)
    {
        SoundManager.PlayCommon("decide_small");
        switch (button)
        {
            case ButtonId.RankMatching: s.Push(CoRankFight(s)); break;
            case ButtonId.FriendFight: s.Push(SqStateFriendFight_(s)); break;
            case ButtonId.ShopTournament: PushStateShopTournamentFight(s); break;
            case ButtonId.SeasonRewardView when IsLockSeasonRewardButton:
                MenuStateDelegates.PushStateShowDialog(s, this, "FIGHTRECEPTION_SEASON_REWARD_LOCK");
                break;
            case ButtonId.SeasonRewardView: s.Push(SqStateSeasonRewardView_(s)); break;
            case ButtonId.CharacterFight: PushStateCharacterFight(s, null); break;
            case ButtonId.SeasonRankingView: s.Push(SqStateSeasonRankingView_(s)); break;
        }
    }

    /// <summary>Continues where the player was before a fight.</summary>
    private StateStackResult StateParcelTransition_(StateStack s)
    {
        s.Pull();
        var handle = Handle;
        Handle = null;
        if (Guide.IsStepRunning) return StateStackResult.Continue;
        if (handle?.RankFightParcel != null) s.Push(CoRankFight(s));
        else if (handle?.ShopTournamentParcel != null) PushStateShopTournamentFight(s);
        return StateStackResult.Continue;
    }
}
