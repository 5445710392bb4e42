using Client.DataModel;

namespace Plinth.Process;

/// <summary>The one dialog window. It shows requests one after the other; while a modal one is in front, no scene ticks.</summary>
public sealed partial class LayerNotice : SceneLayerBase, IAttachableLayer
{
    [Scene] public Transform? FrameTransform;
    [Scene] public Label? CaptionLabel;
    [Scene] public Label? DescriptionLabel;
    [Scene] public ButtonNode[] ButtonNodes = [new(), new(), new()];
    [Scene] public ButtonNode ButtonClose = new();
    [Scene] public LegacyAnimator? Animator;

    public List<Handle> Handles { get; } = [];
    public Result? CloseReason { get; set; }
    public bool IsActive => Handles.Count > 0;
    public bool Closed => !IsActive;
    public bool IsModal => IsActive && Handles[0].IsModal;
    public bool IsModeless => IsActive && Handles[0].IsModeless;

    public void Attach() { }
    public void Detach() => NotBuilt.Answer();

    public Handle Dialog(string caption, string description, DialogFormat format, string[]? buttonNames, Action<Result>? onSelected = null) => NotBuilt.Answer(new Handle());
    public Handle Dialog(string caption, string description, DialogFormat format, ButtonSetting[]? buttons, Action<Result>? onSelected = null) => NotBuilt.Answer(new Handle());
    public Handle Alert(string caption, string description, Action<Result>? onSelected = null) => Dialog(caption, description, DialogFormat.DefaultM, ["I agree."], onSelected);
}
