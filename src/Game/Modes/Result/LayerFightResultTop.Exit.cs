using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Menus;
using Client.Scenes.Parcels;
using Nexa;
using Server.Common;

namespace Client.Scenes.FightResult;

/// <summary>Where a fight leads to when its result has been seen.</summary>
public sealed partial class LayerFightResultTop
{
    /// <summary>The story that a friend tells at this level of bonds, once.</summary>
    public static CharacterStoryDataRecord? StoryOf(BondRow friend) =>
        GameData.CharacterStoryDataTable?.Records.Find(story => story.CharacterId == friend.CharacterId && story.BondsLevel == friend.BondsLevel);

    /// <summary>What is opened there. A story that was won goes on elsewhere.</summary>
    public static object WayOut(FightType type, bool isHome, long opponentsClan, bool isGradeOpened) => type switch
    {
        FightType.Character or FightType.ClanEvent when isHome => new HomeTopParcel(),
        FightType.Rank => new FightTopParcel((RankFightParcel?)null),
        FightType.Shop or FightType.ShopSenior => new FightTopParcel(new ShopTournamentParcel()),
        FightType.Story => new StoryParcel(),
        FightType.Character => new CharacterFightParcel(opponentsClan, isGradeOpened),
        _ => new HomeTopParcel(),
    };

    /// <summary>Runs when the flow has ended.</summary>
    private StateStackResult StateIdle_(StateStack s)
    {
        if (!s.Began) return StateStackResult.Yield;
        gv.Instance?.ModifyDisplayShp();
        var way = WayOut(Type, Model!.ClickedId == FightResultButtonId.BackHome, Settings.P2!.ClanId, OpenedGrade != 0);
        if (IsBondsLevelUp && Friend is { } friend && StoryOf(friend) is { } story && World.Has(MenuDefines.GetMenuSceneNames(MenuScenes.Adventure)))
        {
            var data = new AdventureKizunaData((int)story.Id, Settings.P2.ClanId, new(way), 0, false);
            MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, 0.05f, 0, null, new(data), true, false, TransitionCheck.AssetBundle);
            return StateStackResult.Yield;
        }

        var place = new MenuTransitionData(new Parcel(way));
        // A place that nobody has built yet is no way out.
        PushStateTransition(s, World.Has(MenuDefines.GetMenuSceneNames(place.MenuScene)) ? place : new(new Parcel(new HomeTopParcel())), TransitionCheck.All);
        return StateStackResult.Yield;
    }
}
