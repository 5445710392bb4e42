using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Plinth.Media;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>Where fights between people begin again: the friends' table, or the search for another ranked opponent. The parcel says which.</summary>
public sealed class SceneFightReception : SceneMenuBase
{
    private const string Receptions = "scenes/fightreception";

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
            MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model, Receptions, "FightReception_FriendFightTop", isDialog: false);
        }
        else if (retry.FightType == FightType.Rank)
        {
            MusicManager.RequestPlay("bgm", "bgm_fighttop", CueingType.Cliff, 0.25f);
            GameData.SetSelectedFightMode(FightMode.RankMatching);
            Model.ResultDialog.ResetResult();
            Model.ResultDialog.ResultDialogSelectId = (int)retry.UsedDeckId;
            if (retry.IsChangeDeck) s.Push(StateDeckSelect_);
            else PushStateAutoMatch(s);
        }

        return StateStackResult.Yield;
    }

    private void PushStateAutoMatch(StateStack s) => LayerFightReceptionAutoMatch.PushStateOpen(s, this, Model!);

    private StateStackResult StateDeckSelect_(StateStack s)
    {
        if (s.Phase++ == 0)
        {
            MenuStateDelegates.PushStateShowDeckList(s, this, Model!, new(DeckMode.RankFight));
            return StateStackResult.Yield;
        }

        s.Pull();
        if (Model!.ResultDialogButtonId == DialogButtonId.Button2) PushStateAutoMatch(s);
        else MenuStateDelegates.PushStateTransition(s, MenuDefines.GetMenuSceneNames(MenuScenes.Home), new(new FightTopParcel((RankFightParcel?)null)));
        return StateStackResult.Yield;
    }
}
