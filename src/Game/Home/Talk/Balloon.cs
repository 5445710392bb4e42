namespace Client.Scenes.Menus;

/// <summary>A speech balloon. On a screen its frame grows upwards with the text, in the room it floats over the speaker.</summary>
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
    /// <summary>The tail that points to a speaker on the balloon's left, not above it.</summary>
    [Scene] private SceneObject? _leftTail;
    /// <summary>The space that the frame leaves for the button that hangs below it.</summary>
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
        // The call that closed it has already set the animator's "Out" trigger, which would still be obeyed first.
        if (shown) BalloonAnimator?.ResetTrigger("Out");
        BalloonAnimator?.Trigger(shown ? "In" : "Out");
    }

    /// <param name="left">The left edge of a balloon beside the speaker, from the screen's; 0 = below the speaker, in the middle.</param>
    /// <param name="foot">The height of its lower edge above the bottom of the screen; 0 = unchanged.</param>
    public void StandBeside(float left, float foot)
    {
        if (Frame == null || _leftTail == null) return;
        _leftTail.Active = left > 0;
        Tail?.Object.Active = left <= 0;
        var at = Frame.AnchoredPosition;
        if (foot > 0 && Button?.Object.Active == true) foot += _buttonRoom;
        // Beside a head, a single line hangs as high as two lines: whatever is below the balloon reaches up to there.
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

    /// <summary>Fits the frame to its text: no wider than the longest line, and with lines of similar length, since a single last word looks lost.</summary>
    private void Fit(Label label)
    {
        if (Frame == null) return;
        var (width, height) = (MathF.Min(MaxWidth, label.PreferredSize.X), label.HeightAt(MaxWidth));
        while (width > 8 && label.HeightAt(width - 8) <= height) width -= 8;
        Frame.Resize(width + Padding.X, height + Padding.Y);
    }
}
