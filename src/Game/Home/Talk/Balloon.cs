namespace Client.Scenes.Menus;

/// <summary>What somebody says. On a screen its frame grows upwards with the text, in the room it floats over the speaker.</summary>
public sealed class Balloon : Component
{
    [Scene] public Label? Balloon3DLabel;
    [Scene] public Label? Balloon2DLabel;
    /// <summary>Its size without a text, and the text's greatest width.</summary>
    [Scene] public Vector2 Padding = new(44, 36);
    [Scene] public float MaxWidth = 300;
    [Scene] public Transform? Frame;
    [Scene] public Button? Button;
    [Scene] public Label? ButtonText;
    [Scene] public Animator? BalloonAnimator;

    private Transform? _tail;

    public bool Is3D => Balloon3DLabel != null;
    /// <summary>The button was pressed since the balloon last opened or closed.</summary>
    public bool ClickedButton { get; private set; }

    public void SetText(string text)
    {
        if (Balloon3DLabel != null) Balloon3DLabel.Text = text;
        if (Balloon2DLabel == null) return;
        Balloon2DLabel.Text = text;
        Fit(Balloon2DLabel);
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
        BalloonAnimator?.Trigger(shown ? "In" : "Out");
    }

    /// <summary>Near an edge the frame moves aside, and its tail stays with the speaker.</summary>
    public void KeepOnScreen()
    {
        const float margin = 8;
        if (Frame == null) return;
        if (_tail == null) _tail = Frame.FirstOrDefault(t => t.Name == "Tail");
        var (at, most) = (Transform.AnchoredPosition.X, (Screen.Width - Frame.Box.Size.X) / 2 - margin);
        var aside = Math.Clamp(at, -most, most) - at;
        Frame.AnchoredPosition = Frame.AnchoredPosition with { X = aside };
        if (_tail != null) _tail.AnchoredPosition = _tail.AnchoredPosition with { X = Math.Clamp(-aside, -Frame.Box.Size.X / 2 + 40, Frame.Box.Size.X / 2 - 40) };
    }

    [SceneCall]
    public void ClickButton() => ClickedButton = true;

    /// <summary>No wider than its longest line, and lines of about one length: a last word alone looks lost.</summary>
    private void Fit(Label label)
    {
        if (Frame == null) return;
        var (width, height) = (MathF.Min(MaxWidth, label.PreferredSize.X), label.HeightAt(MaxWidth));
        while (width > 8 && label.HeightAt(width - 8) <= height) width -= 8;
        Frame.Resize(width + Padding.X, height + Padding.Y);
    }
}
