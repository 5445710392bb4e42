namespace Client.Scenes.Menus;

/// <summary>What somebody says. On a screen its frame grows upwards with the text, in the room it floats over the speaker.</summary>
public sealed class Balloon : Component
{
    [Scene] public Label? Balloon3DLabel;
    [Scene] public Label? Balloon2DLabel;
    /// <summary>The balloon's size without a text, and the text's greatest width.</summary>
    [Scene] public Vector2 Padding = new(44, 36);
    [Scene] public float MaxWidth = 300;
    [Scene] public Transform? Frame;
    [Scene] public Button? Button;
    [Scene] public Label? ButtonText;
    [Scene] public Animator? BalloonAnimator;
    /// <summary>The tail that points to a speaker at the balloon's left, not above it.</summary>
    [Scene] private SceneObject? _leftTail;
    /// <summary>How much room the frame makes for the button that hangs below it.</summary>
    [Scene] private float _buttonRoom;

    private const float TwoLines = 98;

    private Transform? _tail;

    private Transform? Tail => _tail != null ? _tail : _tail = Frame?.FirstOrDefault(t => t.Name == "Tail");
    public bool Is3D => Balloon3DLabel != null;
    /// <summary>The button was pressed since the balloon last opened or closed.</summary>
    public bool ClickedButton { get; private set; }

    public void SetText(string text)
    {
        foreach (var label in new[] { Balloon3DLabel, Balloon2DLabel })
        {
            if (label == null) continue;
            label.Text = text;
            Fit(label);
        }
    }

    public void SetButton(bool shown, string label)
    {
        if (Button == null || ButtonText == null) return;
        ButtonText.Text = label;
        GameHelper.SetActive(Button, shown);
    }

    public void SetDisplay(bool shown)
    {
        SetButton(false, "");
        ClickedButton = false;
        GameHelper.SetActive(this, shown);
        // Whoever closed it had already switched the animator off: that would still be obeyed first.
        if (shown) BalloonAnimator?.ResetTrigger("Out");
        BalloonAnimator?.Trigger(shown ? "In" : "Out");
    }

    /// <param name="left">Where its left edge stands beside somebody, from the screen's; 0 = below him, in the middle.</param>
    /// <param name="foot">How high above the screen's foot it ends; 0 = where it is.</param>
    public void StandBeside(float left, float foot)
    {
        if (Frame == null || _leftTail == null) return;
        _leftTail.Active = left > 0;
        Tail?.Object.Active = left <= 0;
        var at = Frame.AnchoredPosition;
        if (foot > 0 && Button?.Object.Active == true) foot += _buttonRoom;
        // Beside a head a single line hangs as high as two: what stands below it reaches up to there.
        if (foot > 0 && left > 0) foot += MathF.Max(0, TwoLines - Frame.Size.Y);
        Frame.AnchoredPosition = at with { X = left > 0 ? left + (Frame.Size.X - Screen.Width) / 2 : 0, Y = foot > 0 ? foot : at.Y };
    }

    /// <summary>Near an edge the frame moves aside, and its tail stays with the speaker.</summary>
    public void KeepOnScreen()
    {
        const float margin = 8;
        if (Frame == null) return;
        var (at, most) = (Transform.AnchoredPosition.X, (Screen.Width - Frame.Box.Size.X) / 2 - margin);
        var aside = Math.Clamp(at, -most, most) - at;
        Frame.AnchoredPosition = Frame.AnchoredPosition with { X = aside };
        Tail?.AnchoredPosition = Tail.AnchoredPosition with { X = Math.Clamp(-aside, -Frame.Box.Size.X / 2 + 40, Frame.Box.Size.X / 2 - 40) };
    }

    [SceneCall]
    public void ClickButton() => ClickedButton = true;

    /// <summary>Fits the frame to its text: no wider than the longest line, and lines of about one length, as a last word alone looks lost.</summary>
    private void Fit(Label label)
    {
        if (Frame == null) return;
        var (width, height) = (MathF.Min(MaxWidth, label.PreferredSize.X), label.HeightAt(MaxWidth));
        while (width > 8 && label.HeightAt(width - 8) <= height) width -= 8;
        Frame.Resize(width + Padding.X, height + Padding.Y);
    }
}
