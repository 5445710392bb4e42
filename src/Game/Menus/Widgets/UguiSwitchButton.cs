namespace Client.Scenes.Menus;

/// <summary>What changes colour under a finger.</summary>
[Flags]
public enum ObjectTypeOnButton { None, Label, Image, LabelAndImage }

/// <summary>A button that recolours its label and picture while it is pressed.</summary>
public sealed class UguiSwitchButton : Button
{
    [Scene] public Label? ButtonLabel { get; set; }
    [Scene] public Image? ButtonImage { get; set; }
    [Scene] public UGuiToggleImage? SwitchImage;
    [Scene] public ObjectTypeOnButton ObjectTypeOnButton { get; set; } = ObjectTypeOnButton.Label;
    [Scene] public Color NormalLabelColor = Color.Black;
    [Scene] public Color PressedLabelColor = Color.White;
    /// <summary>Colours also set the alpha.</summary>
    [Scene] public bool ShouldSetAlpha;
    public bool Pressed { get; set; }

    private bool HasLabel => ObjectTypeOnButton.HasFlag(ObjectTypeOnButton.Label);
    private bool HasImage => ObjectTypeOnButton.HasFlag(ObjectTypeOnButton.Image);

    /// <summary>Reduces the button's type to the parts that exist; parts that the type leaves out are hidden.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        if (ObjectTypeOnButton == ObjectTypeOnButton.None) return;
        if (HasLabel && ButtonLabel == null) ButtonLabel = Object.All<Label>(Reach.Below, hidden: true).FirstOrDefault();
        if (HasImage && ButtonImage == null) ButtonImage = Object.All<Image>(Reach.Below, hidden: true).FirstOrDefault();
        var (label, image) = (HasLabel && ButtonLabel != null, HasImage && ButtonImage != null);
        GameHelper.SetActive(ButtonLabel, label);
        // A picture on the button's own object is its face: hiding it would hide the button.
        if (ButtonImage?.Object != Object) GameHelper.SetActive(ButtonImage, image);
        ObjectTypeOnButton = (label ? ObjectTypeOnButton.Label : 0) | (image ? ObjectTypeOnButton.Image : 0);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (HasLabel && ButtonLabel != null) ButtonLabel.Color = NormalLabelColor;
        if (HasImage && ButtonImage != null) ButtonImage.Color = NormalLabelColor;
        SetSwitchImage(true);
        Pressed = false;
    }

    public override void OnDown(PointerEvent e)
    {
        base.OnDown(e);
        if (!Interactable || Pressed) return;
        Show(pressed: true);
        Pressed = true;
    }

    public override void OnUp(PointerEvent e)
    {
        base.OnUp(e);
        if (!Interactable || !Pressed) return;
        Show(pressed: false);
        Pressed = false;
    }

    public override void OnEnter(PointerEvent e)
    {
        base.OnEnter(e);
        if (Interactable && Pressed) Show(pressed: true);
    }

    public override void OnExit(PointerEvent e)
    {
        base.OnExit(e);
        if (Interactable && Pressed) Show(pressed: false);
    }

    public void SetLabelColor(Color color) => Paint(ButtonLabel, color);
    public void SetImageColor(Color color) => Paint(ButtonImage, color);
    public void SetSwitchImage(bool value) => SwitchImage?.SetToggle(value);

    protected override void OnDestroyed()
    {
        ResourceHelper.ReleaseUGuiImage(ButtonImage);
        (SwitchImage, ButtonLabel, ButtonImage) = (null, null, null);
    }

    private void Show(bool pressed)
    {
        var color = pressed ? PressedLabelColor : NormalLabelColor;
        if (HasLabel) SetLabelColor(color);
        if (HasImage) SetImageColor(color);
        SetSwitchImage(!pressed);
    }

    private void Paint(Graphic? graphic, Color color)
    {
        if (graphic != null) graphic.Color = ShouldSetAlpha ? color : color with { A = graphic.Color.A };
    }
}
