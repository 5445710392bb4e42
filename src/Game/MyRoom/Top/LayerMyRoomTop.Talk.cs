using Client.Scripts;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>Figures talk by themselves, alone or with their neighbours, and once a day somebody holds up a present.</summary>
public sealed partial class LayerMyRoomTop
{
    private const int TalkEventLimit = 1;

    [Scene] private PresentIcon? _present;
    /// <summary>The day's present waits: there is nobody who could hold it.</summary>
    private bool _presentWaits;
    private readonly Timer _talkTimer = new();

    private IEnumerator CoTakePresent(StateStack s)
    {
        GameData.RemoveApiResponse(GameData.ApiKeyOfReceiveMyRoomPresent);
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestReceiveMyRoomPresent);
        if (GameData.Answer<ReceiveMyRoomPresentResponse>()?.ItemTradeList?.FirstOrDefault() is { } gift)
        {
            Play("get_present_myroom");
            _present!.Get(Model!.SpritePool.GetItemIconSprite(gift.ObjectId), gift.Count);
        }
        else
        {
            SetPresentIcon(false);
            if (GameData.Answer<ReceiveMyRoomPresentResponse>() != null) MenuStateDelegates.PushStateShowDialog(s, this, "MYROOM_PRESENT_LATER");
        }
    }

    /// <summary>Gives the day's present to a random figure, if the server has one.</summary>
    private void SetPresentIcon(bool offer = true)
    {
        var figures = Model!.ObjManager.CharaList;
        var isThere = offer && GameData.Answer<GetMyRoomResponse>() is { IsReceive: false } room && room.AvailableDate <= Director.CurrentTime;
        _presentWaits = isThere && figures.Count == 0;
        _present?.Initialize(isThere && !_presentWaits ? Chance.Show.Pick(figures) : null, Model);
    }

    /// <summary>Lets only the figures talk that are here now: those that left wait in the pool and keep their numbers.</summary>
    private void SetSpeakers()
    {
        _talk!.Clear();
        foreach (var figure in Model!.ObjManager.CharaList) _talk.AddSpeaker(figure.Speaker);
    }

    /// <summary>Hands the present on when the figure that holds it leaves, if need be to the next one who comes in.</summary>
    private void UpdatePresent()
    {
        var figures = Model!.ObjManager.CharaList;
        if (_present?.IsLeftBehind(figures) == true || (_presentWaits && figures.Count > 0)) SetPresentIcon();
        _present?.Tick();
    }

    private void UpdateTalk()
    {
        var figures = Model!.ObjManager.CharaList;
        // Nobody talks in the dark: when the player leaves, the voices have already been given back.
        if (figures.Count == 0 || !_talk!.IsPrepared || TransitionController.IsCovered) return;
        _talk.UpdateTalk();
        if (_talk.IsTalking || !_talk.IsEnableAddGroup || Model.IsSelecting || (_talkTimer.IsRun && _talkTimer.Update() < 1)) return;
        BeginTalk([.. figures.Where(f => f.IsIdle && f.Speaker?.IsStop == true && !_present!.IsHeldBy(f)).OrderBy(_ => Chance.Show.Int(0, 1000))]);
        _talkTimer.On(_talk.IntervalSec.X, _talk.IntervalSec.Y);
    }

    private void BeginTalk(Character[] idle)
    {
        var home = !_icons!.IsVisitMode;
        foreach (var one in idle)
        {
            if (one.Speaker?.IsStop != true) continue;
            switch (Chance.Show.Int(0, 10))
            {
                case >= 4 when home && _talk!.GroupInfoListCount < TalkEventLimit:
                    if (idle.Any(other => other != one && IsNear(one, other) && AreBothSeen(one, other)
                        && _talk.AddGroup([one.Speaker.Id, other.Speaker!.Id], false))) return;
                    break;
                case 2 or 3 when home && _talk!.GroupInfoListCount == 0:
                    _talk.AddGroup([one.Speaker.Id], false);
                    return;
                case 0 or 1:
                    StartTalk(one);
                    return;
            }
        }
    }

    private static bool IsNear(Character a, Character b)
    {
        var (one, other) = (PlacementInfo.PlacementIdToBlock(a.RootPlacementId), PlacementInfo.PlacementIdToBlock(b.RootPlacementId));
        return Math.Abs(one.X - other.X) <= 1 && Math.Abs(one.Z - other.Z) <= 1;
    }

    /// <summary>Whether both figures of a talk can be seen. The camera comes close to them: neither may stand behind the other.</summary>
    private bool AreBothSeen(Character a, Character b)
    {
        var apart = Model!.WorldToMainCameraScreenPosition(a.Transform.Position) - Model.WorldToMainCameraScreenPosition(b.Transform.Position);
        return MathF.Abs(apart.X) > MathF.Abs(apart.Y);
    }

    private void StartTalk(Character? figure)
    {
        var speaker = figure?.Speaker;
        if (speaker == null) return;
        if (speaker.IsStop) _talk!.AddGroup([speaker.Id], true);
        speaker.SetStarter();
    }

    /// <summary>Handles a tap on the icon over figures who want to be heard.</summary>
    [SceneCall]
    private void OnClickedTalkIcon(int index)
    {
        if (!Interactable || _talk!.IsTargetTalking || Model!.IsSelecting) return;
        _talk.StartTalkFromIconClick(index);
    }
}
