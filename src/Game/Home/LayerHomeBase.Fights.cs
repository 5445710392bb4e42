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

    /// <param name="parcel">Names the fighter whose quests open at once; null for all.</param>
    public virtual void PushStateCharacterFight(StateStack s, CharacterFightParcel? parcel)
    {
        // A player who comes back may have unlocked the next step of the tutorial.
        s.Check = true;
        s.Push(StateCharacterFight(s, parcel ?? new()));
    }

    public virtual void PushStateShopTournamentFight(StateStack s) => s.Push(StateShopTournamentFight(s));
    public virtual void PushStateShowShopTournamentResult(StateStack s) => s.Push(StateShowShopTournamentResult(s));
    protected virtual void PushStateShopTournamentPreProcess(StateStack s) => Hush();
    protected virtual void PushStateShopTournamentPostProcess(StateStack s) => SpeakAgain();

    private IEnumerator StateCharacterFight(StateStack s, CharacterFightParcel parcel)
    {
        Hush(deaf: true);
        PushStateFadeOut(s, MoveSeconds, false);
        yield return null;
        ShowThings(false);
        Trail.Current.Event = parcel.Event;
        LayerHomeFighterList.Open(s, this, parcel);
        yield return null;
        if (parcel.Event is { } held && Model!.Parcel == null && Model.MenuTransitionData == null)
        {
            PushStateTransition(s, new(held, new(held)), TransitionCheck.All);
            yield break;
        }

        ShowThings(true);
        PushStateSeenAgain(s);
        yield return null;
        GetRecommendedQuest();
        OpenWhatWasLeft(s);
        yield return null;
        SpeakAgain(hear: true);
    }

    private IEnumerator StateShopTournamentFight(StateStack s)
    {
        PushStateShopTournamentPreProcess(s);
        var now = Director.CurrentTime;
        var isHeld = (GameData.ShopTournamentTable?.Records ?? []).Exists(row => Periods.Date(row.StartDate) <= now && now < Periods.Date(row.EndDate));
        PushStateShowShopTournamentResult(s);
        yield return null;
        if (isHeld) yield return CoEnterTournament(s);
        else SystemUI.Dialog("SHOP_TOURNAMENT_NOT_HELD");
        yield return null;
        PushStateShopTournamentPostProcess(s);
    }

    private IEnumerator CoEnterTournament(StateStack s)
    {
        GameData.SetSelectedFightMode(FightMode.ShopTournament);
        PushStateFadeOut(s, MoveSeconds, false);
        yield return null;
        Model!.MenuFooter?.SetSelectedButton(MenuScenes.FightReception);
        LookFrom(MenuScenes.FightReception, MenuScenes.CardMenu, hears: false);
        ShowThings(false);
        LayerFightReceptionShopTournament.Open(s, this);
        GameData.SetSelectedFightMode(FightMode.None);
        Model.MenuFooter?.Hide();
        yield return null;
        ShowThings(true);
        ShopTournamentToHome_(s);
    }

    /// <summary>Shows the prizes of a tournament that ended while the player was in it.</summary>
    private IEnumerator StateShowShopTournamentResult(StateStack s)
    {
        var id = gv.Instance?.My?.NowShopTournamentId ?? 0;
        if (id == 0 || GameData.Answer<GetShopTournamentListResponse>() is not { } held || held.ShopTournamentList.Any(t => t.ShopTournamentId == id))
            yield break;
        yield return MenuStateDelegates.CoRequest(s, level => SharedStateDelegates.PushStateRequestRetireShopTournamentApi(level, id));
        if (s.Error != 0 || GameData.Answer<RetireShopTournamentResponse>() is not { } retired) yield break;
        ShopTournamentResultRecord[] prizes =
        [
            .. from prize in retired.ShopTournamentRewards
               select new ShopTournamentResultRecord((gv.ItemType)prize.Type, prize.ItemId, (int)prize.Count, Model!.GetItemKit()),
        ];
        LayerFightReceptionShopTournamentResultDialog.Open(
            s, this, prizes,
            new() { Title = GameData.GetLocalizedText(DialogTitleShopTournamentEnded), Body = GameData.GetLocalizedText(DialogBodyShopTournamentEnded) },
            isTop: false);
    }

    /// <summary>Announces the new season, once. The best players get a ceremony first.</summary>
    /// <param name="s">The tab's stack.</param>
    /// <param name="madeUp">Shows developers the ceremony with this ranking, whatever their own is.</param>
    protected IEnumerator SqStateFightSeasonChange(StateStack s, GetLegendRankingListResponse? madeUp = null)
    {
        if (madeUp != null || gv.Instance?.My?.Rank == gv.Rank_Legend_Id)
        {
            LayerHomeField?.SetDoTalk(false);
            LayerHomeFightSeasonChange.Open(s, this, madeUp);
            Model!.MenuHeader?.Hide();
            Model.MenuFooter?.Hide();
            MoveThings("Out", UIAnimator);
            yield return null;
            LayerHomeField?.SetDoTalk(true);
            MusicManager.RequestPlay("bgm", MenuDefines.MusicOf(MenuScenes.Home), CueingType.Cliff, 0.25f);
            Model.MenuHeader?.Show(false);
            Model.MenuFooter?.Show(false);
            MoveThings("In", UIAnimator);
        }

        MenuStateDelegates.PushStateShowDialog(s, this, "SEASON_CHANGE_NOTICE");
        yield return null;
        GameData.SetSeasonId(SeasonHelper.GetCurrentSeasonId());
    }

    /// <summary>
    /// However the tournament was left, camera, figure and touches belong to a tab again: to the one that its parcel names or to the current one.
    /// </summary>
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
            return;
        }

        Model.MenuFooter?.SetSelectedButton(here);
        PushStateFadeIn(s, MoveSeconds);
        MoveThings("In", UIAnimator);
    }

    /// <summary>Shows or hides the tab's things over the field.</summary>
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
