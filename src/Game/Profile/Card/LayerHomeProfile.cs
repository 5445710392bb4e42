using Client.Scenes.Parcels;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

public enum LayerHomeProfileButtonId
{
    None, Back, ChangeName, ChangeComment, IdCopy, ChangeHonours, ChangeEmblem, PastAchievements, CardViewerSelectEntity,
}

/// <summary>
/// The player's own card, and what can be changed on it. Whatever the editors change is on the card when they have closed.
/// One file per subject: Card, Editors.
/// </summary>
public sealed partial class LayerHomeProfile : LayerMenuButtons<ModelMenuBase, LayerHomeProfileButtonId>
{
    [Scene] public CircularViewerMenu? ClanWinViewer;

    /// <summary>Emblems that were earned since the last visit are shown once.</summary>
    private bool _releasesEmblems;

    protected override (CircularViewerScroll? List, LayerHomeProfileButtonId Row) Rows => (ClanWinViewer, LayerHomeProfileButtonId.CardViewerSelectEntity);

    public static Answer Open(StateStack s, IOpener from) => WayIn.Screen<LayerHomeProfile>(s, from, "Home_Profile", true);

    /// <param name="argv">The model.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _releasesEmblems = gv.Instance?.My?.EmblemCount > 0;
        ShowSeasonLock();
        ShowCard();
        ShowRank();
        ShowClans();
        Fsm.Init(StateIdle_);
        Fsm.Push(CoReleaseSeasons());
        Fsm.Push(MenuStateDelegates.CoStateGetQuestList(Fsm));
        PushStateShow(Fsm);
        Fsm.Push(CoShowFigure(Fsm));
    }

    // A tab, friends or anything else that is requested opens after the card has closed.
    public override bool PushStateHome(StateStack s, HomeTopParcel? parcel = null) => Leave(s);
    public override bool PushStateFight(StateStack s, FightTopParcel? parcel = null) => Leave(s);
    public override bool PushStateCard(StateStack s, CardTopParcel? parcel = null) => Leave(s);
    public override bool PushStateShop(StateStack s, ShopTopParcel? parcel = null) => Leave(s);
    public override bool PushStateMyRoom(StateStack s, MyRoomParcel? parcel = null) => Leave(s);
    public override bool PushStateFriend(StateStack s) => Leave(s);
    public override bool PushStateProfile(StateStack s) => false;

    public override bool PushStateTransitionSubScene(StateStack s, object? parcel)
    {
        if (parcel is null or ProfileParcel) return false;
        Model!.Parcel = new(parcel);
        Leave(s);
        return true;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        var clicked = Clicked.Id;
        if (Model!.Parcel != null || clicked == LayerHomeProfileButtonId.Back)
        {
            SoundManager.PlayCommon("cancel");
            Leave(s);
        }
        else if (clicked != LayerHomeProfileButtonId.None)
        {
            SoundManager.PlayCommon("decide_small");
            Act(s, clicked);
        }
        else if (_releasesEmblems)
        {
            _releasesEmblems = false;
            LayerHomeProfileEmblemRelease.Open(s, this);
        }
        else
        {
            PushStateClickedBars(s);
        }

        return StateStackResult.Yield;
    }

    private bool Leave(StateStack s)
    {
        PushStateClose(s);
        return false;
    }
}
