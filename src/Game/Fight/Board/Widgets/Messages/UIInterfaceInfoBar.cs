namespace Client.Scenes.Fight;

/// <summary>How to ride, call or attack with a card. Then explanations of what happens by itself.</summary>
public enum InterfaceInfo
{
    None = 0, Ride_Flick = 601, Ride_Drag = 602, Call_Flick = 701, Call_Drag = 702, Battle_Pull = 801,
    Told_Shield = 901, Told_NoHeal = 902, Told_NoDamage = 903, Told_Asleep = 904, Told_EnemyAsleep = 905, Told_NoSign = 906, Told_FewLights = 907,
    Told_NoBattle = 908, Told_Piles = 909, Told_Flip = 910, Told_Spend = 911, Told_Guard = 912, Told_Keep = 913, Told_Hurry = 914,
    Told_Alone = 915, Told_Abilities = 916, Told_Overlook = 917, Told_Follow = 918, Told_Together = 919, Told_TogetherNext = 920,
}

/// <summary>A line that says what the finger can do now, or explains what has just happened.</summary>
public sealed class UIInterfaceInfoBar : FightWidget
{
    private static readonly Dictionary<InterfaceInfo, string> LocalizeKeys = new()
    {
        [InterfaceInfo.Ride_Flick] = "FIGHT-CAPTION-RIDE_FLICK",
        [InterfaceInfo.Ride_Drag] = "FIGHT-CAPTION-RIDE_DRAG",
        [InterfaceInfo.Call_Flick] = "FIGHT-CAPTION-CALL_FLICK",
        [InterfaceInfo.Call_Drag] = "FIGHT-CAPTION-CALL_DRAG",
        [InterfaceInfo.Battle_Pull] = "FIGHT-CAPTION-BATTLE_PULL",
        [InterfaceInfo.Told_Shield] = "FIGHT-TOLD-SHIELD",
        [InterfaceInfo.Told_NoHeal] = "FIGHT-TOLD-NO_HEAL",
        [InterfaceInfo.Told_NoDamage] = "FIGHT-TOLD-NO_DAMAGE",
        [InterfaceInfo.Told_Asleep] = "FIGHT-TOLD-ASLEEP",
        [InterfaceInfo.Told_EnemyAsleep] = "FIGHT-TOLD-ENEMY_ASLEEP",
        [InterfaceInfo.Told_NoSign] = "FIGHT-TOLD-NO_SIGN",
        [InterfaceInfo.Told_FewLights] = "FIGHT-TOLD-FEW_LIGHTS",
        [InterfaceInfo.Told_NoBattle] = "FIGHT-TOLD-NO_BATTLE",
        [InterfaceInfo.Told_Piles] = "FIGHT-TOLD-PILES",
        [InterfaceInfo.Told_Flip] = "FIGHT-TOLD-FLIP",
        [InterfaceInfo.Told_Spend] = "FIGHT-TOLD-SPEND",
        [InterfaceInfo.Told_Guard] = "FIGHT-TOLD-GUARD",
        [InterfaceInfo.Told_Keep] = "FIGHT-TOLD-KEEP",
        [InterfaceInfo.Told_Hurry] = "FIGHT-TOLD-HURRY",
        [InterfaceInfo.Told_Alone] = "FIGHT-TOLD-ALONE",
        [InterfaceInfo.Told_Abilities] = "FIGHT-TOLD-ABILITIES",
        [InterfaceInfo.Told_Overlook] = "FIGHT-TOLD-OVERLOOK",
        [InterfaceInfo.Told_Follow] = "FIGHT-TOLD-FOLLOW",
        [InterfaceInfo.Told_Together] = "FIGHT-TOLD-TOGETHER",
        [InterfaceInfo.Told_TogetherNext] = "FIGHT-TOLD-TOGETHER_NEXT",
    };

    /// <summary>Between the local player's two rows, where there are no cards.</summary>
    private const float BetweenRows = 192;
    /// <summary>During an attack: between the units and the hand, where no card is turned up; or above an ability's text there.</summary>
    private const float Below = 520, OverAbility = 326;
    private const float ReadSeconds = 1.5f, LetterSeconds = 0.05f, FadeSeconds = 0.1f;

    [Scene] public Label? Label;
    [Scene] public ClipPlayer? Animation;

    private InterfaceInfo _asked, _told;
    private object[] _about = [];
    /// <summary>Whose turn it was then.</summary>
    private PlayerContext? _toldIn;
    private float _left;

    /// <summary>The explanation stays until there was time to read it, whatever happens meanwhile.</summary>
    public bool IsExplaining => _left > 0;
    public InterfaceInfo RequestId => IsExplaining ? _told : _asked;
    public InterfaceInfo CurrentId { get; private set; }
    /// <summary>The advice can no longer be followed, or is no longer true.</summary>
    private bool IsTooLate => _told switch
    {
        InterfaceInfo.Told_Shield => Context!.TurnPlayer != _toldIn,
        InterfaceInfo.Told_Together => Context!.InBattle || !Context.TurnPlayer.IsOwner,
        InterfaceInfo.Told_FewLights => !Context!.InMainProgress || Context.TurnPlayer.HasIntercept,
        InterfaceInfo.Told_Abilities => Model!.MainLayerContext?.ActivableMenuButton?.Activatable == false,
        InterfaceInfo.Told_Hurry => Context!.TurnPlayer.IsOwner,
        _ => false,
    };

    protected override StateStackDelegate First => SqStateIdle;

    public void SetUp(InterfaceInfo requestId) => _asked = requestId;
    public void Explain(InterfaceInfo what, params object[] about) =>
        (_told, _about, _toldIn, _left) = (what, about, Context?.TurnPlayer, ReadSeconds + LetterSeconds * GetText(what, about).Length);

    public void Forget(InterfaceInfo what)
    {
        if (_told == what) _left = 0;
    }

    public static string GetText(InterfaceInfo type, params object[] about) =>
        LocalizeKeys.TryGetValue(type, out var key) ? GameData.GetLocalizedTextWithFormat(key, about) : "";

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        Say(Label, "");
    }

    protected override void Follow(float dt)
    {
        // Shown cards need the room; the line can be read before and after.
        var makesRoom = Model!.ShowsCard || Context!.Players.Any(player => player.DisplayingCardCount > 0);
        if (!makesRoom) _left -= dt;
        if (IsExplaining && IsTooLate) _left = 0;
        var group = Object.GetOrAdd<Group>();
        group.Alpha = Math.Clamp(group.Alpha + (makesRoom ? -dt : dt) / FadeSeconds, 0, 1);
        if (CurrentId != InterfaceInfo.None)
            Transform.AnchoredPosition =
                Transform.AnchoredPosition with { Y = !Context!.InBattle ? -BetweenRows : Model!.AbilityInfo?.IsBelow == true ? -OverAbility : -Below };
        base.Follow(dt);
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
        Say(Label, GetText(CurrentId, _about));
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
