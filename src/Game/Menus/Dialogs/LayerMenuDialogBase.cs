namespace Client.Scenes.Menus;

/// <summary>
/// A pop-up. Its first two arguments are always the record for its answer and the camera; who opened it reads the answer when it has closed.
/// A file a subject: Buttons, Motion.
/// </summary>
public abstract partial class LayerMenuDialogBase : SceneLayerBase
{
    [Scene] public Canvas? CanvasLayer;
    [Scene] public float PlaneDistance;
    [Scene] public Group? CanvasGroup;
    [Scene] public Transform? FrameTransform;
    [Scene] public Label? TitleLabel { get; set; }
    [Scene] public Label? BodyLabel { get; set; }
    [Scene] public Animator? Animator;
    /// <summary>On: the frame grows and shrinks. Off: the animator's "Open" and "Close".</summary>
    [Scene] public bool Legacy = true;

    public ResultMenuDialog? Result { get; private set; }
    public Camera? UICamera => CanvasLayer?.Camera;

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
        GameHelper.SetActive(this, true);
    }

    public void SetResult(ResultMenuDialog? result) => Result = result;
    public void SetUICamera(Camera? camera) => NotBuilt.Answer();
    public void SetFormat(DialogFormat format) => NotBuilt.Answer();

    /// <summary>The back key. Called at the beginning of each tick.</summary>
    public virtual void DoInput() { }

    protected virtual StateStackResult StateInit_(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateIdle_(StateStack s) => NotBuilt.Answer(s);
    protected virtual StateStackResult StateEnter(StateStack s) => NotBuilt.Answer(s);

    protected StateStackResult StatePullLayer(StateStack s)
    {
        PullLayer();
        return StateStackResult.Yield;
    }
}
