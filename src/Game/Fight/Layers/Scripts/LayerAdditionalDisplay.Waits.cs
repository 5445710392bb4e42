using System.Globalization;
using Client.Scripts;
using Plinth.Devices;

namespace Client.Scenes.Fight;

/// <summary>What ends a sub-step.</summary>
public sealed partial class LayerAdditionalDisplay
{
    /// <summary>A finger that was still tapping the board skips nothing; in auto mode nobody has to tap.</summary>
    private const float DeafSeconds = 0.2f, AutoSeconds = 1.5f, ReadSeconds = 2;

    private readonly Timer _timer = new();
    private (int Turn, FightPhase Phase) _since;

    public AdditionalDisplayStep.WaitType CurrentWaitType { get; private set; }
    public string WaitArg { get; private set; } = "";
    public Gesture? Gesture { get; private set; }
    public bool Tapped => Gesture?.Tapped == true;
    /// <summary>The fight must go on, or what the script waits for never comes.</summary>
    public bool AwaitsFight => IsRunning && CurrentWaitType is AdditionalDisplayStep.WaitType.ProgressNext or AdditionalDisplayStep.WaitType.Programmable;
    /// <summary>The player has ended the phase without doing what they were shown.</summary>
    private bool IsTooLate => _since != (Context!.TurnCount, Context.FightPhase);

    private StateStackDelegate StateOf(AdditionalDisplayStep.WaitType type) => type switch
    {
        AdditionalDisplayStep.WaitType.TimeAdvance => SqStateWaitForTime,
        AdditionalDisplayStep.WaitType.ProgressNext => SqStateWaitForProgress,
        AdditionalDisplayStep.WaitType.ButtonPushed => SqStateWaitForButton,
        AdditionalDisplayStep.WaitType.Programmable => SqStateWaitForEvent,
        _ => SqStateWaitForTap,
    };

    private StateStackResult SqStateWaitForTap(StateStack s)
    {
        Follow();
        if (Gesture == null) Gesture = TouchDispatcher.CaptureGesture();
        _timer.Update();
        var isOver = false;
        if (s.Phase == 0) Start(s, DeafSeconds);
        else if (s.Phase == 1 && !_timer.IsRun) Start(s, AutoSeconds);
        else if (s.Phase == 2) isOver = Tapped || Model!.AutoModeRequested && !_timer.IsRun;
        if (isOver || Gesture is { Done: true } or { Captured: false }) ReleaseGesture();
        if (!isOver) return StateStackResult.Yield;
        if (Shown?.TextWindow.Type == WindowType.Clear) Context!.SetJudgement(0, JudgeReason.Default);
        return Next(s, showPanel: true);
    }

    private StateStackResult SqStateWaitForTime(StateStack s)
    {
        Follow();
        var makesWay = MakeWay();
        if (!makesWay) _timer.Update();
        if (s.Phase == 0 && int.TryParse(WaitArg, CultureInfo.InvariantCulture, out var seconds)) Start(s, seconds);
        var wasRead = makesWay && _timer.TotalTime > ReadSeconds;
        return _timer.IsRun && !IsTalkDue && !wasRead ? StateStackResult.Yield : Next(s, showPanel: true);
    }

    private StateStackResult SqStateWaitForProgress(StateStack s)
    {
        Follow();
        if (IsTooLate || _turn.IsLatest(WaitArg) || _check.IsLatest(WaitArg) || _ability.IsLatest(WaitArg)) return Next(s, showPanel: false);
        KeepToScript();
        return StateStackResult.Yield;
    }

    private StateStackResult SqStateWaitForButton(StateStack s)
    {
        Follow();
        if (!IsTooLate && (!Enum.TryParse(WaitArg, out MenuButtonId button) || Model!.SelectedMenuButtonId != button))
        {
            CancelButton();
            return StateStackResult.Yield;
        }

        Model!.TickEnabled = true;
        return Next(s, showPanel: true);
    }

    private StateStackResult SqStateWaitForEvent(StateStack s)
    {
        Follow();
        if (IsTooLate || ProgrammableCondition != "" && ProgrammableCondition == WaitArg)
        {
            ProgrammableCondition = "";
            return Next(s, showPanel: false);
        }

        KeepToScript();
        return StateStackResult.Yield;
    }

    private void Start(StateStack s, float seconds)
    {
        s.Phase++;
        _timer.On(seconds);
    }

    private StateStackResult Next(StateStack s, bool showPanel)
    {
        _timer.Cancel();
        s.Swap(SqStateSetDisplay);
        if (showPanel) Model!.ShowZonePanel();
        return StateStackResult.Yield;
    }

    private void Follow()
    {
        UpdateFieldButtonActive();
        EnableArrowCursor();
    }

    /// <summary>The player can do what the script shows, and nothing else.</summary>
    private void KeepToScript()
    {
        if (Shown is not { SelectRayCast: true, SelectRayCastLocate: var only }) return;
        if (only.Arg2 > 0 && Model!.SelectedCard is var card && card != null && card.Unit?.UniqueId != only.Arg2) Model.SelectCard(null);
        if (only.Arg1 > 0 && Model!.DroppedCircle is var circle && circle != null && (int)circle.Id != only.Arg1) Model.DropCircle(null);
        CancelButton();
        KeepHandOpen(only.Arg2);
        ShineOnly(only);
    }

    /// <summary>Only what works may glow. The next phase lights up its own.</summary>
    private void ShineOnly(AdditionalDisplayStep.SelectRayCastLocate only)
    {
        var player = Context!.P1;
        if (only.Arg1 > 0) player.SetCircleGlow(circle => (int)circle == only.Arg1);
        if (only.Arg2 <= 0) return;
        foreach (var card in player.HandCards)
            if (card.Unit?.UniqueId != only.Arg2) card.GlowOff();
    }

    /// <summary>Opens the hand again if a tap beside it has folded it up: in a fan, beginners would lose sight of the card they need.</summary>
    private void KeepHandOpen(int uniqueId)
    {
        var player = Context!.P1;
        if (player.HandsLayoutMode == HandsLayoutMode.Arc && !TouchDispatcher.InTouch && player.HandUnits.Exists(unit => unit.UniqueId == uniqueId))
            player.ToggleHandsLayoutMode();
    }

    /// <summary>Buttons that close a screen still work, and so does the menu: players who already know the game give up there.</summary>
    private void CancelButton()
    {
        if (Model!.SelectedMenuButtonId is MenuButtonId.None or MenuButtonId.Exit or MenuButtonId.OpenMenu or MenuButtonId.ExitMenu or MenuButtonId.Settings or MenuButtonId.GiveUp or MenuButtonId.LogViewer or MenuButtonId.LogInfo)
            return;
        Model.ResetMenuButtonId();
        Model.RequestInstantMessage(InstantMessageId.OnlyAsShown, false);
    }

    /// <summary>From the ride phase on, the player's own buttons work as they do without a script.</summary>
    private void UpdateFieldButtonActive()
    {
        if (CurrentProggressId >= TurnProgressId.RidePhase_Start && Context!.IsPlayerRole && Context.TurnPlayer is { IsOwner: true, IsManualOperation: true })
            Model!.SetFieldButtonActive(true);
    }

    private void ReleaseGesture()
    {
        TouchDispatcher.ReleaseGesture(Gesture);
        Gesture = null;
    }
}
