using Client.DataModel.Tables;
using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>
/// A pop-up. Its first two arguments are always the record for its answer and the camera; its opener reads the answer once it has closed.
/// One file per subject: Buttons, Sounds, Motion.
/// </summary>
public abstract partial class LayerMenuDialogBase : SceneLayerBase, IOpener
{
    [Scene] public Canvas? CanvasLayer;
    [Scene] public Group? CanvasGroup;
    [Scene] public Transform? FrameTransform;
    [Scene] public Label? TitleLabel { get; set; }
    [Scene] public Label? BodyLabel { get; set; }
    [Scene] public Animator? Animator;
    /// <summary>On: the frame grows and shrinks. Off: the animator's "Open" and "Close".</summary>
    [Scene] public bool Legacy = true;

    private bool _wasCovered;
    private float _openFor;

    public ResultMenuDialog? Result { get; private set; }
    public Camera? UICamera => CanvasLayer?.Camera;
    /// <summary>The layer that opened the dialog.</summary>
    internal Opener? From { get; set; }
    Opener IOpener.Opener => From! with { Layer = this };

    public bool Interactable
    {
        get => CanvasGroup?.Interactable == true;
        set { if (CanvasGroup != null) CanvasGroup.Interactable = value; }
    }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        SetResult(argv.SafeGetElementAt(0) as ResultMenuDialog);
        SetUICamera(argv.SafeGetElementAt(1) as Camera);
        if (Legacy) KeepShade();
        GameHelper.SetActive(this, true);
        GameHelper.SetActive(ButtonClose, false);
    }

    public override void Reset()
    {
        base.Reset();
        Interactable = IsSingleButton = _wasCovered = false;
        SetResult(null);
    }

    public override void OnTickFrame()
    {
        _openFor = Interactable ? _openFor + Clock.Delta : 0;
        ButtonClose?.Transform.LocalScale = Vector3.One;
        DoInput();
        base.OnTickFrame();
        ForgetOthersAnswer();
    }

    public override void PushLayer(SceneLayerBase? layer)
    {
        base.PushLayer(layer);
        // Of two windows only the upper one has a cross: the lower one's would stick out beside it.
        ButtonClose?.Transform.LocalScale = Vector3.Zero;
        (_wasCovered, _openFor) = (true, 0);
    }

    public void SetResult(ResultMenuDialog? result) => Result = result;

    /// <summary>Sets the camera of all canvases: one without a camera would be drawn over everything else.</summary>
    public void SetUICamera(Camera? camera)
    {
        foreach (var canvas in Object.All<Canvas>(Reach.Below, hidden: true)) canvas.Camera = CameraOf(canvas, camera);
    }

    protected virtual Camera? CameraOf(Canvas canvas, Camera? camera) => camera;

    public void SetFormat(DialogFormat format)
    {
        if (FrameTransform == null || !Defines.DialogWindowContextEachFormat.TryGetValue(format, out var window)) return;
        FrameTransform.SizeDelta = window.Size;
        FrameTransform.LocalPosition = new(window.Position, 0);
    }

    /// <summary>Sets texts, buttons and ways out from the table of dialogs. Null if the name isn't there.</summary>
    /// <param name="name">The dialog's name.</param>
    /// <param name="values">The values for {0}, {1} … in the body.</param>
    protected DialogPresetRecord? ShowPreset(string name, params object[] values)
    {
        if (GameData.DialogPresetTable?[name] is not { } preset) return null;
        TitleLabel?.Text = preset.Caption;
        BodyLabel?.Text = GameData.Counted(string.Format(preset.Description, values));
        (BackKeyId, CloseId) = ((DialogButtonId)preset.BackId, (DialogButtonId)preset.CloseId);
        SetButton(preset.ShownButtons);
        return preset;
    }

    /// <summary>The back key acts like a tap on the way back. It never reaches the screens below.</summary>
    public virtual void DoInput()
    {
        if (!Interactable || ClickedId != DialogButtonId.None || !TouchDispatcher.BackButtonTouched) return;
        TouchDispatcher.AcceptBackButton();
        GoBack();
    }

    /// <summary>
    /// All dialogs write their answers into one record. What a dialog over this one has written there is no longer valid
    /// once this one waits again: call this before reading <see cref="ClickedId"/>.
    /// </summary>
    protected void ForgetOthersAnswer()
    {
        const int Idle = 2;
        if (!_wasCovered || Fsm.Sp > Idle) return;
        _wasCovered = false;
        Result?.ResetResult();
    }

    /// <summary>Runs first, while nothing is visible yet.</summary>
    protected virtual StateStackResult StateInit_(StateStack s)
    {
        Result?.ResetResult();
        IsClickedClose = false;
        PlayPopupSE();
        s.Pull();
        return StateStackResult.Yield;
    }

    /// <summary>Waits for an answer, and closes.</summary>
    protected virtual StateStackResult StateIdle_(StateStack s)
    {
        ForgetOthersAnswer();
        if (ClickedId == DialogButtonId.None) return StateStackResult.Yield;
        PlayClickedSE(ClickedId);
        Close(s);
        return StateStackResult.Yield;
    }
}
