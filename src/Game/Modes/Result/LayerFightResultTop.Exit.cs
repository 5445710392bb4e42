using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Menus;
using Client.Scenes.Parcels;
using Nexa;
using Server.Common;

namespace Client.Scenes.FightResult;

/// <summary>Where the player goes after the result.</summary>
public sealed partial class LayerFightResultTop
{
    /// <summary>The story that a friend tells once at this level of bonds.</summary>
    public static CharacterStoryDataRecord? StoryOf(BondRow friend) =>
        GameData.CharacterStoryDataTable?.Records.Find(story => story.CharacterId == friend.CharacterId && story.BondsLevel == friend.BondsLevel);

    /// <summary>Where a fight leads. A won story and some events have more to consider: see below.</summary>
    public static object WayOut(FightType type, bool isHome, long opponentsClan, bool isGradeOpened) => type switch
    {
        FightType.Character or FightType.ClanEvent or FightType.ElementalEvent when isHome => new HomeTopParcel(),
        FightType.Rank => new FightTopParcel((RankFightParcel?)null),
        FightType.Shop or FightType.ShopSenior => new FightTopParcel(new ShopTournamentParcel()),
        FightType.Story => new StoryParcel(),
        FightType.Character => new CharacterFightParcel(opponentsClan, isBondsUp: isGradeOpened) { Event = Trail.Current.Event },
        FightType.ElementalEvent => new ElementalEventParcel(EventHelper.GetCurrentHoldElementalEventId()),
        _ => new HomeTopParcel(),
    };

    /// <summary>Runs when the flow has ended.</summary>
    private StateStackResult StateIdle_(StateStack s)
    {
        if (!s.Began) return StateStackResult.Yield;
        ForgetResult();
        gv.Instance?.ModifyDisplayShp();
        // Lessons open over any menu, and here is none.
        if (Model!.ClickedId == FightResultButtonId.Lessons) MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home, new(new TrainingParcel()));
        else if (Type == FightType.Story && Record.isWin && ModelAdventure.MainStoryData != null) GoOnWithStory(s);
        else if (IsBondsLevelUp) PushStateBondsStory(s);
        else GoTo(s, Way);
        return StateStackResult.Yield;
    }

    /// <summary>The whole result has been seen. A lost episode ends here, since its second half is only for winners; another try saves it again.</summary>
    private void ForgetResult()
    {
        KeptResult.Forget();
        if (Type == FightType.Story && !Record.isWin) ModelAdventure.ResetInterruptedData();
    }

    /// <summary>After a risen bond: to the fighter's new story, if there is one, otherwise to the usual place.</summary>
    private void PushStateBondsStory(StateStack s)
    {
        if (Friend is { } friend && StoryOf(friend) is { } story && World.Has(MenuDefines.GetMenuSceneNames(MenuScenes.Adventure)))
            GoToStory(s, new AdventureKizunaData((int)story.Id, Settings.P2!.ClanId, new(Way), 0, false));
        else GoTo(s, Way);
    }

    /// <summary>The player has chosen to go home instead of where the fight leads.</summary>
    public bool IsBackHome => Model!.ClickedId == FightResultButtonId.BackHome;

    private long ClanEventId => Answer.ClanEventGradeList is [var stage, ..] ? stage.ClanEventId : 0;

    private object Way => Type switch
    {
        FightType.SeasonQualifying or FightType.SeasonFinalGame => SeasonEvent(),
        FightType.ClanEvent when !IsBackHome => new ClanEventParcel(ClanEventId, null),
        _ => WayOut(Type, IsBackHome, Settings.P2!.ClanId, OpenedGrade != 0),
    };

    /// <summary>Goes there, or home if that place hasn't been built yet.</summary>
    private void GoTo(StateStack s, object way)
    {
        var place = new MenuTransitionData(new Parcel(way));
        PushStateTransition(s, World.Has(MenuDefines.GetMenuSceneNames(place.MenuScene)) ? place : new(new Parcel(new HomeTopParcel())), TransitionCheck.All);
        // The event's scene reads from the answer what this fight has changed.
        if (way is ClanEventParcel) SharedStateDelegates.PushStateRequestGetClanEventListApi(s);
    }

    /// <summary>Continues with the second half of the episode, which also shows the reward for winning it the first time.</summary>
    private void GoOnWithStory(StateStack s)
    {
        if (Answer.IsFirstClear && ModelAdventure.HasInterruptedData && ModelAdventure.MainStoryData is { } story)
        {
            var group = story.MainStoryDataRecord?.RewordGroupId;
            var reward = GameData.MainStoryRewardGroupTable?.Records.Find(row => row.RewordGroupId == group && row.Type != (int)gv.ItemType.HomeSkin);
            if (reward != null) story.ModelFirstClearReward = new(reward.Type, reward.ItemId, reward.Count);
            ModelAdventure.SetInterruptedData();
        }

        GoToStory(s, null);
    }

    private static void GoToStory(StateStack s, AdventureKizunaData? data) =>
        MenuStateDelegates.PushStateMenuScenesTransition(
            s, MenuScenes.Adventure, data == null ? null : new(data), TransitionCheck.AssetBundle, showUnitLoading: false);

    /// <summary>The way back to the season's board, with the tokens that this fight has won.</summary>
    private SeasonEventParcel SeasonEvent()
    {
        var way = Handle ?? new(Settings.SeasonEventId, null);
        var token = GameData.SeasonEventTable?[way.SeasonEventId]?.TokenId ?? 0;
        // Not from the trades: an answer that the server repeats after another login has none.
        way.SetTokenCount((Answer.DropItemList ?? []).Where(drop => drop.ItemId == token).Sum(drop => drop.Count));
        way.SetFinalGame(Type == FightType.SeasonFinalGame);
        return way;
    }
}
