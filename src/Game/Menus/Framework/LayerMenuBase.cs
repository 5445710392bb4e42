namespace Client.Scenes.Menus;

/// <summary>
/// A screen that fills the whole menu. It lies in a scene of its own, named like the screen, and takes its model from the first argument.
/// A file a subject: Touches, Motion, Hooks, Moves, SubScreens, Bars.
/// </summary>
public abstract partial class LayerMenuBase<TModel> : SceneLayer<TModel> where TModel : ModelMenuBase
{
    /// <summary>Scenes whose screens end together with this one.</summary>
    [Scene] public string[] UnloadAddSceneNames = [];
    [Scene] public Canvas? CanvasLayer;
    [Scene] public float PlaneDistance;
    [Scene] public Group? CanvasGroup;
    [Scene] public Transform? Overlay;
    /// <summary>Grows and shrinks when the screen opens by scale; the overlay where none is named.</summary>
    [Scene] public Transform? ScaleBody { get; set; }
    /// <summary>Tick with the model while the screen is bound to it.</summary>
    [Scene] private TaskNode[] _taskNodes = [];
    /// <summary>Templates that the model's pool gets.</summary>
    [Scene] public PrefabMap RegistrationPrefabs = new();
    [Scene] public Animator? Animator;
    /// <summary>On: the black cover fades the screen in and out, for pages that replace each other. Off: the animator's "Open" and "Close".</summary>
    [Scene] public bool Legacy = true;

    /// <summary>The gate for touches. Controls ask it themselves; who reads gestures has to ask it too.</summary>
    public bool Interactable
    {
        get => CanvasGroup?.Interactable == true;
        set { if (CanvasGroup != null) CanvasGroup.Interactable = value; }
    }

    public Transform? CanvasRectTransform => GameHelper.GetRectTransform(CanvasLayer);
    public Vector2 SlideStartPos { get; set; }
    public Vector2 SlideEndPos { get; set; }

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        SetModel(argv?.FirstOrDefault() as TModel);
    }

    /// <summary>Turns what was touched into what the states read. Screens call it at the beginning of their tick.</summary>
    public virtual void DoInput() { }

    /// <summary>A stack beside the main one; the main one where the screen has no other.</summary>
    public StateStack GetSubSm(int subIndex) => subIndex + 1 < Hfsm.Length ? Hfsm[subIndex + 1] : Fsm;
}
