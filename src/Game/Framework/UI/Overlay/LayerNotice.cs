namespace Plinth.Process;

/// <summary>The one dialog window. It shows requests one after another; while a modal one is in front, no scene ticks.</summary>
public sealed partial class LayerNotice : SceneLayerBase, IAttachableLayer
{
    /// <summary>Where buttons go, by how many there are and which one it is: X from the window's left edge, then the size.</summary>
    private static readonly (float X, float Width, float Height)[][] ButtonPositions =
    [
        [(202, 200, 80)],
        [(82, 200, 80), (322, 200, 80)],
        [(10, 190, 76), (207, 190, 76), (404, 190, 76)],
    ];

    /// <summary>The label style for each of the looks.</summary>
    private static readonly string[] LabelStyles = ["onQuiet", "onGold", "onDanger"];

    [Scene] public Transform? FrameTransform;
    [Scene] public Label? CaptionLabel;
    [Scene] public Label? DescriptionLabel;
    [Scene] public ButtonNode[] ButtonNodes = [new(), new(), new()];
    [Scene] public ButtonNode ButtonClose = new();
    [Scene] public LegacyAnimator? Animator;
    /// <summary>The looks of the way back, of going ahead, and of what can't be undone.</summary>
    [Scene] public Sprite?[] Looks = [];

    /// <summary>All requests: the front one is shown, the others wait.</summary>
    public List<Handle> Handles { get; } = [];
    /// <summary>The first button chosen for the front request; the window acts on it in its next tick.</summary>
    public ButtonSetting? SelectedButton { get; private set; }
    public Result? CloseReason { get; set; }
    public bool IsActive => Handles.Count > 0;
    public bool Closed => !IsActive;
    public bool IsModal => IsActive && Handles[0].IsModal;
    public bool IsModeless => IsActive && Handles[0].IsModeless;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        Director.AttachLayer(this);
    }

    public override void Reset()
    {
        GameHelper.SetActive(this, false);
        SelectedButton = null;
        Fsm.Init();
        Fsm.Flow(CoEnter(), CoWait(), CoLeave());
    }

    public override void OnTickFrame()
    {
        if (IsActive) ShouldDive = IsModeless;
        base.OnTickFrame();
    }

    public void Attach() { }

    /// <summary>A reset removes the window with its requests: code that is still waiting for one goes on.</summary>
    public void Detach()
    {
        foreach (var h in Handles) h.Close();
        Handles.Clear();
        HoldMask(false);
        Reset();
    }

    private void Show(Handle h)
    {
        h.SetFocus(true);
        Initialize(null);
        if (CaptionLabel != null) CaptionLabel.Text = h.Caption;
        if (DescriptionLabel != null) DescriptionLabel.Text = h.Description;
        if (FrameTransform != null)
        {
            var window = Defines.DialogWindowContextEachFormat.GetValueOrDefault(h.Format, Defines.DialogWindowContextEachFormat[DialogFormat.DefaultM]);
            FrameTransform.SizeDelta = window.Size;
            FrameTransform.LocalPosition = new(window.Position, 0);
        }

        ShowButtons(h.Buttons ?? []);
        GameHelper.SetActive(ButtonClose.Body, false);
        if (h.HasClose) Offer(new(h.CloseId, "", ""), ButtonClose);
    }

    /// <summary>A single button takes the last slot. Of two, the way back is always on the left, in whatever order they are written.</summary>
    private void ShowButtons(ButtonSetting[] buttons)
    {
        foreach (var slot in ButtonNodes)
        {
            GameHelper.SetActive(slot.Body, false);
            slot.RemoveAllListeners();
        }

        var count = Math.Min(ButtonNodes.Length, buttons.Length);
        var swaps = count == 2 && buttons[1].Id == Handles[0].BackId;
        for (var i = 0; i < count; i++)
        {
            var slot = count == 1 ? ButtonNodes[^1] : ButtonNodes[i];
            slot.Place(ButtonPositions[count - 1][swaps ? 1 - i : i]);
            slot.Text = buttons[i].Text;
            var look = buttons[i].IsFinal ? 2 : count == 1 || buttons[i].Id != Handles[0].BackId ? 1 : 0;
            slot.Show(Looks.SafeGetElementAt(look), LabelStyles[look]);
            GameHelper.SetActive(slot.Body, true);
            Offer(buttons[i], slot);
        }
    }

    private void Offer(ButtonSetting button, ButtonNode slot)
    {
        button.Node = slot;
        slot.RemoveAllListeners();
        slot.AddListener(() => SelectedButton ??= button);
    }
}
