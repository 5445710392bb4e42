using Client.Scenes.Parcels;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Ways to other places of the game.</summary>
public abstract partial class LayerMenuBase<TModel>
{
    private const float ScreenFade = 0.15f;

    /// <summary>
    /// Goes where the data leads: to another scene, or to a screen over this one. Does nothing without data, or for a place that has no scene.
    /// </summary>
    public virtual void PushStateTransition(StateStack s, MenuTransitionData? data, TransitionCheck transitionCheck)
    {
        if (data == null || Model == null) return;
        if (Model.MenuTransitionData == data) Model.MenuTransitionData = null;
        if (data.IgnoreMenuScene || data.MenuScene == Model.CurrentMenuScene)
        {
            var (level, cycle, place) = (s.Top, s.Top.CycleCount, data.Parcel?.Contents);
            if (PushStateTransitionSubScene(s, place) || data.IgnoreMenuScene || place == null || this is LayerHomeBase) return;
            // Tabs know the places of their scene. Most screens over them don't, and would stay open in the way.
            if (s.Top == level && level.CycleCount == cycle) MenuStateDelegates.PushStateGo(s, this, data, transitionCheck);
        }
        else
        {
            MenuStateDelegates.PushStateGo(s, this, data, transitionCheck);
        }
    }

    /// <summary>Opens the screen for a parcel's contents. False if they belong to no screen that opens over any other.</summary>
    public virtual bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        switch (parcel)
        {
            case TrainingParcel training:
                training.Setup(Model!);
                return PushStateTraining(s, training);
            case ChallengeParcel challenge:
                challenge.Setup(Model!);
                return PushStateChallenge(s, challenge);
            case ProfileParcel: return PushStateProfile(s);
            case FriendParcel: return PushStateFriend(s);
            case DrawersParcel: PushStateMenu(s); break;
            case QuestParcel: PushStateShowQuest(s); break;
            case InformationParcel information: return PushStateInformation(s, information);
            case ItemListParcel: PushStateItemList(s); break;
            case GemDialogParcel gems: PushStateGemDialog(s, gems); break;
            case ShpRewardParcel rewards: PushStateShpReward(s, rewards); break;
            case HelpParcel help: MenuStateDelegates.PushStateShowHelpDialog(s, this, help); break;
            case MaterialListParcel: LayerHomeMaterialList.Open(s, this); break;
            case OptionParcel: LayerHomeOptions.Open(s, this); break;
            case DataLinkParcel: LayerDataLink.Open(s, this, isFromTitle: false); break;
            case MenuListStoryAlbumParcel album: LayerHomeStoryAlbum.Open(s, this, album); break;
            default: return false;
        }

        return true;
    }

    /// <summary>Closes a screen that was opened over another one. Its opener then goes where the parcel leads.</summary>
    private protected bool CloseFor(StateStack s, object? parcel)
    {
        Model!.MenuTransitionData = new(parcel == null ? null : new Parcel(parcel));
        PushStateClose(s);
        return true;
    }

    // The footer's tabs.
    public virtual bool PushStateHome(StateStack s, HomeTopParcel? parcel = null) => GoToTab(s, MenuScenes.Home, parcel ?? new());
    public virtual bool PushStateFight(StateStack s, FightTopParcel? parcel = null) =>
        GoToTab(s, MenuScenes.FightReception, parcel ?? new((RankFightParcel?)null));
    public virtual bool PushStateCard(StateStack s, CardTopParcel? parcel = null) => GoToTab(s, MenuScenes.CardMenu, parcel ?? new());
    public virtual bool PushStateShop(StateStack s, ShopTopParcel? parcel = null) => GoToTab(s, MenuScenes.OpenPack, parcel ?? new());
    public virtual bool PushStateMyRoom(StateStack s, MyRoomParcel? parcel = null) => GoToTab(s, MenuScenes.MyRoom, parcel ?? new());

    public virtual bool PushStateStory(StateStack s) => GoTo(s, new StoryParcel());
    public virtual bool PushStateOpenPack(StateStack s) => GoTo(s, new OpenPackParcel());

    // The current event, once its banner is open to the player.
    public virtual bool PushStateElementalEvent(StateStack s) =>
        IsEventOpen(s) && PushStateElementalEvent(s, new(EventHelper.GetCurrentHoldElementalEventId()));
    public virtual bool PushStateElementalEvent(StateStack s, ElementalEventParcel parcel) => GoTo(s, parcel);
    public virtual bool PushStateSeasonEvent(StateStack s) => IsEventOpen(s) && PushStateSeasonEvent(s, new(EventHelper.GetCurrentHoldSeasonEventId(), null));
    public virtual bool PushStateSeasonEvent(StateStack s, SeasonEventParcel parcel) => GoTo(s, parcel);
    public virtual bool PushStateClanEvent(StateStack s) => IsEventOpen(s) && GoTo(s, new ClanEventParcel(EventHelper.GetCurrentHoldClanEventId(), null));

    /// <param name="s">The caller's stack.</param>
    /// <param name="loginBonusList">What the server gave on the way home.</param>
    public static void PushStateTransitionLoginBonusIfExistLoginBonus(StateStack s, SyncHomeResponse.UserLoginBonusListParam[]? loginBonusList)
    {
        if (loginBonusList is { Length: > 0 }) ModelLoginBonus.setUserLoginBonusList(loginBonusList.Select(ModelLoginBonus.ConvertToUserLoginBonus));
        if (ModelLoginBonus.ShouldTransitionLoginBonus())
            MenuStateDelegates.PushStateTransition(s, MenuDefines.GetMenuSceneNames(MenuScenes.LoginBonus), waiting: true, duration: ScreenFade);
    }

    /// <summary>Returns to the screen of home that led here; if none did, to the given tab, or home.</summary>
    protected void PushStateGoBack(StateStack s, MenuTransitionData? tab) =>
        PushStateTransition(
            s, Trail.Current.IsEmpty ? tab ?? new(MenuScenes.Home, new(MenuScenes.Home)) : new(new Parcel(new WayBackParcel())), TransitionCheck.All);

    private bool GoTo(StateStack s, object parcel)
    {
        PushStateTransition(s, new(new Parcel(parcel)), TransitionCheck.All);
        return true;
    }

    private bool GoToTab(StateStack s, MenuScenes tab, object parcel)
    {
        Model?.MenuFooter?.SetSelectedButton(tab);
        return GoTo(s, parcel);
    }

    /// <summary>Whether events are open to the player. If not, a dialog names the grade that opens them and leads to the quests.</summary>
    private protected bool IsEventOpen(StateStack s)
    {
        if (TutorialConditions.IsSceneOpend(TutorialScene.EventBanner)) return true;
        PushStateLocked(s, TutorialScene.EventBanner);
        return false;
    }
}
