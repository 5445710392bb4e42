using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Fights that begin on a tab and lead back to it: fighters, tournaments, a new season.</summary>
public abstract partial class LayerHomeBase
{
    protected const string DialogTitleShopTournamentEnded = "FIGHTRECEPTION_SHOP_TOURNAMENT_DIALOG_TITLE_ENTRY_TOURNAMENT_ENDED";
    protected const string DialogBodyShopTournamentEnded = "FIGHTRECEPTION_SHOP_TOURNAMENT_DIALOG_BODY_ENTRY_TOURNAMENT_ENDED";
    private const string Receptions = "scenes/fightreception", Tournament = "FightReception_ShopTournament";
    private const float Fade = 0.15f;

    /// <param name="parcel">Whose quests are opened at once; null for all.</param>
    public virtual void PushStateCharacterFight(StateStack s, CharacterFightParcel? parcel)
    {
        // Whoever comes back may have earned the next step of the tutorial.
        s.Check = true;
        s.Push(StateCharacterFight, level => level.Array = [parcel]);
    }

    public virtual void PushStateShopTournamentFight(StateStack s) => s.Push(StateShopTournamentFight);
    public virtual void PushStateShowShopTournamentResult(StateStack s) => s.Push(StateShowShopTournamentResult);
    protected virtual void PushStateShopTournamentPreProcess(StateStack s) => Hush();
    protected virtual void PushStateShopTournamentPostProcess(StateStack s) => SpeakAgain();

    protected virtual StateStackResult StateCharacterFight(StateStack s)
    {
        switch (s.Phase++)
        {
            case 0:
                Hush(deaf: true);
                PushStateFadeOut(s, Fade, false);
                break;
            case 1:
                ShowThings(false);
                MenuStateDelegates.PushStateAddSceneLayerSequence(
                    s, this, Model!.LoadedLayerMap, HomeBundle, "Home_FighterList", true, false, Model, s.Array?[0] as CharacterFightParcel ?? new());
                break;
            case 2:
                ShowThings(true);
                PushStateFadeIn(s, Fade);
                break;
            case 3:
                GetRecommendedQuest();
                OpenWhatWasLeft(s);
                break;
            default:
                SpeakAgain(hear: true);
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    protected virtual StateStackResult StateShopTournamentFight(StateStack s)
    {
        const int Enter = 1, Look = 2, Closed = 3, None = 4, End = 5;
        switch (s.Phase)
        {
            case 0:
                PushStateShopTournamentPreProcess(s);
                var now = Director.CurrentTime;
                var isHeld = (GameData.ShopTournamentTable?.Records ?? []).Exists(row => Periods.Date(row.StartDate) <= now && now < Periods.Date(row.EndDate));
                s.Phase = isHeld ? Enter : None;
                PushStateShowShopTournamentResult(s);
                break;
            case Enter:
                s.Phase = Look;
                GameData.SetSelectedFightMode(FightMode.ShopTournament);
                PushStateFadeOut(s, Fade, false);
                break;
            case Look:
                s.Phase = Closed;
                Model!.MenuFooter?.SetSelectedButton(MenuScenes.FightReception);
                LookFrom(MenuScenes.FightReception, MenuScenes.CardMenu, hears: false);
                ShowThings(false);
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model.LoadedLayerMap, Receptions, Tournament, true, false, Model, 0);
                GameData.SetSelectedFightMode(FightMode.None);
                Model.MenuFooter?.Hide();
                break;
            case Closed:
                s.Phase = End;
                ShowThings(true);
                ShopTournamentToHome_(s);
                break;
            case None:
                s.Phase = End;
                SystemUI.Dialog("SHOP_TOURNAMENT_NOT_HELD");
                break;
            default:
                PushStateShopTournamentPostProcess(s);
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>A tournament that ended while the player was in it: its prizes.</summary>
    protected virtual StateStackResult StateShowShopTournamentResult(StateStack s)
    {
        var id = gv.Instance?.My?.NowShopTournamentId ?? 0;
        switch (s.Phase)
        {
            case 0 when id != 0 && GameData.Answer<GetShopTournamentListResponse>() is { } held && held.ShopTournamentList.All(t => t.ShopTournamentId != id):
                s.Phase = 1;
                SharedStateDelegates.PushStateRequestRetireShopTournamentApi(s, id);
                break;
            case 1:
                s.Phase = s.Error == 0 ? 2 : 9;
                MenuStateDelegates.PushStateSoftwareResetByRebootError(s, s.Reply);
                break;
            case 2 when GameData.Answer<RetireShopTournamentResponse>() is { } retired:
                s.Phase = 9;
                ShopTournamentResultRecord[] prizes = [.. retired.ShopTournamentRewards.Select(prize => new ShopTournamentResultRecord((gv.ItemType)prize.Type, prize.ItemId, (int)prize.Count, Model!.GetItemKit()))];
                MenuStateDelegates.PushStateAddSceneLayerSequence(
                    s, this, Model!.LoadedLayerMap, Receptions, "FightReception_ShopTournamentResult", true, true,
                    Model.ResultDialog, Model.UICamera, Model, prizes, GameData.GetLocalizedText(DialogTitleShopTournamentEnded), GameData.GetLocalizedText(DialogBodyShopTournamentEnded));
                break;
            default:
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>Tells of the new season, once. For the best there is a ceremony before.</summary>
    protected StateStackResult SqStateFightSeasonChange(StateStack s)
    {
        if (s.Began && gv.Instance?.My?.Rank != gv.Rank_Legend_Id) s.Phase = 2;
        switch (s.Phase++)
        {
            case 0:
                LayerHomeField?.SetDoTalk(false);
                MenuStateDelegates.PushStateAddSceneLayerSequence(s, this, Model!, HomeBundle, "Home_FightSeasonChange", true);
                Model!.MenuHeader?.Hide();
                Model.MenuFooter?.Hide();
                MoveThings("Out", UIAnimator);
                break;
            case 1:
                LayerHomeField?.SetDoTalk(true);
                MusicManager.RequestPlay("bgm", MenuDefines.MusicOf(MenuScenes.Home), CueingType.Cliff, 0.25f);
                Model!.MenuHeader?.Show(false);
                Model.MenuFooter?.Show(false);
                MoveThings("In", UIAnimator);
                break;
            case 2:
                MenuStateDelegates.PushStateShowDialog(s, this, Model!, "SEASON_CHANGE_NOTICE");
                break;
            default:
                GameData.SetSeasonId(SeasonHelper.GetCurrentSeasonId());
                s.Pull();
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>However the tournament was left: camera, figure and touches belong to a tab again, to the one that its parcel names or to the present one.</summary>
    private void ShopTournamentToHome_(StateStack s)
    {
        var (parcel, here) = (Model!.Parcel?.Contents, ModelHome.SceneOf(Model.CurrentTopScene));
        var tab = ModelHome.SceneOf(parcel);
        if (tab != null) Model.Parcel = null;
        LookFrom(MenuScenes.CardMenu, tab ?? here, hears: true);
        Model.MenuFooter?.Show(true);
        if (tab != null && tab != here)
        {
            PushStateTransitionSubScene(s, parcel);
            // Tabs lower the cover themselves; to the room's door the camera flies in the light.
            if (tab == MenuScenes.MyRoom) PushStateFadeIn(s, Fade);
            return;
        }

        Model.MenuFooter?.SetSelectedButton(here);
        PushStateFadeIn(s, Fade);
        MoveThings("In", UIAnimator);
    }

    /// <summary>The tab's things over the field.</summary>
    private void ShowThings(bool value)
    {
        if (CanvasGroup != null) CanvasGroup.Alpha = value ? 1 : 0;
    }

    private void LookFrom(MenuScenes from, MenuScenes to, bool hears)
    {
        LayerHomeField?.MoveCamera(from, to, false);
        LayerHomeField?.SetDoTalk(hears);
        HomeCharacterManager?.HideAllCharacter();
        HomeCharacterManager?.ShowCharacter(to);
        HomeCharacterManager?.SkipTalk();
    }
}
