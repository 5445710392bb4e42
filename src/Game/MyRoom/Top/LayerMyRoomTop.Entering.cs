using Client.Scenes.Parcels;
using Nexa;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The way from the dark to a usable room. Only one call is waited for; everything else arrives alongside.</summary>
public sealed partial class LayerMyRoomTop
{
    private IEnumerator CoEnter(StateStack s)
    {
        CueManager.Register(Sounds, Sounds + ".acb", null);
        _talk!.PushStateLoadDataTable(GetSubSm(0), ModelMenuBase.HomeTopScene.None);
        // A friend's room was asked for before the scene began.
        if (GameData.Answer<VisitMyRoomResponse>() != null)
        {
            _icons!.IsFromFriends = !Trail.Current.IsEmpty;
            Visit(s, new(IsRandom: false, IsFromMyRoom: false, IsFriend: true));
            yield return null;
            if (Model!.ResFromLayer.CurrentType == ResponseFromLayer.Type.Visit) yield break;
        }

        yield return CoBuildOwn(s);
        CheckTutorial(s);
    }

    /// <summary>Shows the player's room as the server has it: fetched, furnished and lit.</summary>
    private IEnumerator CoBuildOwn(StateStack s)
    {
        Model!.SetPossessionContents();
        Containers.Placement.Receive(s);
        yield return null;
        Containers.LoadPlacementAssets(s);
        yield return null;
        BuildShell();
        Model.BuildAndPlacementFieldObjects(_objectRoot!);
        SetSpeakers();
        _icons!.SetMyGoodCount(gv.Instance?.My?.GoodCount ?? 0);
        SetPresentIcon();
        _icons.OpenTopGroup();
        PushStateFadeIn(s, Fade);
        yield return null;
    }

    /// <summary>Builds floor and walls, which stay for all rooms that are shown.</summary>
    private void BuildShell()
    {
        ShowHour();
        if (Model!.ObjManager.Room == null) Model.BuildRoom(_objectRoot!);
    }

    /// <summary>Carries out the parcel that the scene was given, as if its button had been tapped. From a visit the player goes home first.</summary>
    private bool TakeParcel(StateStack s)
    {
        if (Model!.Parcel == null) return false;
        if (_icons!.IsVisitMode && Model.Parcel.IsType(typeof(MyRoomParcel)))
        {
            s.Push(CoGoHome(s));
            return true;
        }

        var parcel = Model.Take<MyRoomParcel>();
        Model.Parcel = null;
        if (parcel == null) return false;
        if (parcel.ButtonId != ButtonId.None) OnButtonAction(s, parcel.ButtonId);
        return true;
    }

    private void CheckTutorial(StateStack s)
    {
        Guide.SetupStep(TutorialScene.MyRoom);
        if (Guide.IsStepRunning) s.Push(Guide.CoRunStep(s, this));
    }
}
