namespace Client.Scenes.Fight;

/// <summary>How a card is ridden or called, or attacks.</summary>
public enum InterfaceInfo
{
    None = 0, Ride_Flick = 601, Ride_Drag = 602, Call_Flick = 701, Call_Drag = 702, Battle_Pull = 801,
}

/// <summary>A line that tells what the finger can do now.</summary>
public sealed class UIInterfaceInfoBar : FightWidget
{
    private static readonly Dictionary<InterfaceInfo, string> LocalizeKeys = new()
    {
        [InterfaceInfo.Ride_Flick] = "FIGHT-CAPTION-RIDE_FLICK",
        [InterfaceInfo.Ride_Drag] = "FIGHT-CAPTION-RIDE_DRAG",
        [InterfaceInfo.Call_Flick] = "FIGHT-CAPTION-CALL_FLICK",
        [InterfaceInfo.Call_Drag] = "FIGHT-CAPTION-CALL_DRAG",
        [InterfaceInfo.Battle_Pull] = "FIGHT-CAPTION-BATTLE_PULL",
    };

    [Scene] public Label? Label;
    [Scene] public ClipPlayer? Animation;

    public InterfaceInfo RequestId { get; private set; }
    public InterfaceInfo CurrentId { get; private set; }

    protected override StateStackDelegate First => SqStateIdle;

    public void SetUp(InterfaceInfo requestId) => RequestId = requestId;
    public static string GetText(InterfaceInfo type) => LocalizeKeys.TryGetValue(type, out var key) ? GameData.GetLocalizedText(key) : "";

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        Say(Label, "");
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (RequestId == CurrentId) return StateStackResult.Yield;
        if (RequestId == InterfaceInfo.None) s.Push(CoHide());
        else
        {
            if (CurrentId == InterfaceInfo.None) s.Push(CoShow());
            Take();
        }

        return StateStackResult.Yield;
    }

    private void Take()
    {
        CurrentId = RequestId;
        Say(Label, GetText(CurrentId));
    }

    private IEnumerator CoShow()
    {
        Animation?.Play("interfaceInfo@show");
        while (Animation?.IsPlaying("interfaceInfo@show") == true)
        {
            yield return null;
            if (RequestId != InterfaceInfo.None && RequestId != CurrentId) Take();
        }
    }

    private IEnumerator CoHide()
    {
        Animation?.Play("interfaceInfo@hide");
        while (Animation?.IsPlaying("interfaceInfo@hide") == true) yield return null;
        CurrentId = InterfaceInfo.None;
    }
}
