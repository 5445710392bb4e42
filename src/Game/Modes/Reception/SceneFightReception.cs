using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Where players fight people again: back at the friends' table, or in the search for another ranked opponent. The parcel says which.</summary>
public sealed class SceneFightReception : SceneMenuBase
{
    protected override StateStackResult StateInit(StateStack s)
    {
        GameData.SetRetryFightParcel(Model!.Parcel);
        return base.StateInit(s);
    }

    protected override StateStackResult StateIdle(StateStack s)
    {
        if (Model!.Take<RetryFightParcel>() is not { } retry) return base.StateIdle(s);
        Model.MenuFooter?.Hide();
        if (retry.FightType == FightType.Friend)
        {
            MusicManager.RequestPlay("bgm", "bgm_freebattle", CueingType.Cliff, 0.25f);
            Model.MenuHeader?.Show(isSimple: false);
            LayerFriendFightTop.Open(s, this);
        }
        else if (retry.FightType == FightType.Rank)
        {
            MusicManager.RequestPlay("bgm", "bgm_fighttop", CueingType.Cliff, 0.25f);
            GameData.SetSelectedFightMode(FightMode.RankMatching);
            if (retry.IsChangeDeck) s.Push(StateDeckSelect_(s));
            else LayerFightReceptionAutoMatch.Open(s, this, (int)retry.UsedDeckId);
        }

        return StateStackResult.Yield;
    }

    private IEnumerator StateDeckSelect_(StateStack s)
    {
        var answer = MenuStateDelegates.PushStateShowDeckList(s, this, new(DeckMode.RankFight));
        yield return null;
        if (answer.Button == DialogButtonId.Button2) LayerFightReceptionAutoMatch.Open(s, this, answer.Choice);
        else MenuStateDelegates.PushStateTransition(s, MenuDefines.GetMenuSceneNames(MenuScenes.Home), new(new FightTopParcel((RankFightParcel?)null)));
    }
}
