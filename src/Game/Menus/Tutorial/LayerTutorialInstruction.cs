using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>Words of the guide over the whole screen. A tap anywhere continues.</summary>
public sealed class LayerTutorialInstruction : LayerMenuDialogBase
{
    public enum ButtonId { None, OK }

    [Scene] public TutorialInstruction? Instruction;
    private Gesture? _gesture;

    public long DataId { get; private set; }

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="row">The sub-step's.</param>
    public static Answer Open(StateStack s, IOpener from, long row) =>
        WayIn.Dialog<LayerTutorialInstruction>(s, from, "Tutorial_Instruction", row, from.Opener.Screens);

    /// <param name="argv">Answer, camera, the sub-step's row and the scene's screens.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        DataId = (long)argv![2]!;
        CanvasGroup?.Alpha = 1;
        Interactable = true;
        Fsm.Init(StateIdle_);
        Instruction!.Set(DataId);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        _gesture ??= TouchDispatcher.CaptureGesture();
        if (_gesture?.Mode == GestureMode.Tap)
        {
            Instruction!.Reset();
            TutorialManager.Instance.LastTap = new(_gesture.P1.X, _gesture.P1.Y);
            ReleaseGesture();
            PullLayer();
        }
        else if (_gesture?.Enabled == false)
        {
            ReleaseGesture();
        }

        return StateStackResult.Yield;
    }

    private void ReleaseGesture()
    {
        TouchDispatcher.ReleaseGesture(_gesture);
        _gesture = null;
    }
}
